import { type DimensionToken, dimension } from './dimension';

const weights = { Bold: '700', SemiBold: '600', Regular: '400' } as const;

const headings = {
  HeadingLg: [32, 42],
  HeadingMd: [24, 32],
  HeadingSm: [20, 28],
} as const;

const texts = {
  SubHeading: [18, 24],
  Body: [16, 24],
  BodySm: [14, 24],
  Label: [12, 18],
  LabelSm: [10, 18],
  TextLink: [16, 24],
  TextLinkUnderline: [16, 24],
  TextLinkUnderlineSm: [14, 24],
  TextLinkSm: [14, 24],
} as const;

const HEADING_LETTER_SPACING = -0.64;

type Weight = keyof typeof weights;
type Heading = `${keyof typeof headings}${Weight}`;
type Style = Heading | `${keyof typeof texts}${Weight}`;

export type TypographyV2Tokens = { readonly tokenFontFamily: 'Open Sans' } & {
  readonly [S in Style as `tokenTypography${S}${'Size' | 'LineHeight'}`]: DimensionToken;
} & { readonly [S in Heading as `tokenTypography${S}LetterSpacing`]: DimensionToken } & {
  readonly [S in Style as `tokenTypography${S}Weight`]: (typeof weights)[Weight];
};

/** The second set of text styles: each size group in three weights. */
export const typographyV2 = Object.fromEntries([
  ['tokenFontFamily', 'Open Sans'],
  ...Object.entries({ ...headings, ...texts }).flatMap(([group, [size, lineHeight]]) =>
    Object.entries(weights).flatMap(([weightName, weight]) => {
      const token = `tokenTypography${group}${weightName}`;
      return [
        [`${token}Size`, dimension(size)],
        [`${token}LineHeight`, dimension(lineHeight)],
        [`${token}Weight`, weight],
        ...(group in headings
          ? [[`${token}LetterSpacing`, dimension(HEADING_LETTER_SPACING)]]
          : []),
      ];
    }),
  ),
]) as TypographyV2Tokens;
