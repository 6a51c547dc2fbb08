import { type DimensionToken, dimension } from './dimension';

type Weight = '400' | '600' | '700';

const styles = {
  Header: [24, 32, '600'],
  Title: [18, 24, '600'],
  SubHeader: [20, 28, '600'],
  PageHeader: [16, 24, '600'],
  BodyBold: [16, 24, '700'],
  BodyMedium: [16, 24, '600'],
  BodyRegular: [16, 24, '400'],
  BodySmall: [14, 24, '400'],
  Button: [16, 24, '600'],
  TextLink: [16, 24, '600'],
  TextLinkSmall: [14, 24, '600'],
  TextLinkSmallBold: [14, 24, '600'],
  LabelMedium: [14, 24, '600'],
  LabelRegular: [14, 22, '400'],
  Caption: [12, 24, '600'],
  CaptionSmall: [10, 18, '400'],
  NumberSmall: [10, 10, '600'],
} as const satisfies Record<string, readonly [size: number, lineHeight: number, weight: Weight]>;

type Style = keyof typeof styles;

export type TypographyTokens = { readonly tokenFontFamily: 'Inter' } & {
  readonly [S in Style as `tokenTypography${S}${'Size' | 'LineHeight'}`]: DimensionToken;
} & { readonly [S in Style as `tokenTypography${S}Weight`]: Weight };

/** The first set of text styles. */
export const typography = Object.fromEntries([
  ['tokenFontFamily', 'Inter'],
  ...Object.entries(styles).flatMap(([style, [size, lineHeight, weight]]) => [
    [`tokenTypography${style}Size`, dimension(size)],
    [`tokenTypography${style}LineHeight`, dimension(lineHeight)],
    [`tokenTypography${style}Weight`, weight],
  ]),
]) as TypographyTokens;
