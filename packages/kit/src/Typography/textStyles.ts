/*
 * Builds the table from style names to text styles that Typography looks up. Each family is
 * combined with each weight, the pair is turned into a token name, and the theme's tokens under
 * that name give font, size and line height. The older names are then added as further keys that
 * point to styles built here.
 */
import { createTessalStyles } from '@bwk/style';
import type { TextStyle } from 'react-native';

/**
 * Each weight is a font family of its own, so the weight token selects a family and no
 * `fontWeight` is set.
 */
const fontFaces: Record<string, string> = {
  '400': 'openSans_regular',
  '600': 'openSans_semi-bold',
  '700': 'openSans_bold',
};

/**
 * These words end both the style names and the token names, so they must be spelled as the tokens
 * are.
 */
const weights = ['Bold', 'SemiBold', 'Regular'] as const;

/** Each family of text styles with the name that its tokens carry. */
const families = {
  headingLG: 'HeadingLg',
  headingMD: 'HeadingMd',
  headingSM: 'HeadingSm',
  subHeading: 'SubHeading',
  body: 'Body',
  bodySM: 'BodySm',
  label: 'Label',
  labelSM: 'LabelSm',
  textLink: 'TextLink',
  textLinkSM: 'TextLinkSm',
  textLinkUnderline: 'TextLinkUnderline',
  textLinkUnderlineSM: 'TextLinkUnderlineSm',
} as const;

type Family = keyof typeof families;
type Weight = (typeof weights)[number];
export type OpenSansStyleName = `${Family}${Weight}`;

/**
 * Twelve families with three weights give 36 styles.
 */
const openSansStyles = createTessalStyles(({ typographyV2 }) => {
  const textStyle = (family: Family, weight: Weight): TextStyle => {
    // For `headingLG` and `Bold` this is `tokenTypographyHeadingLgBold`, to which `Weight`, `Size`
    // and `LineHeight` are added below.
    const token = `tokenTypography${families[family]}${weight}` as const;
    // Not every style has this token, so it is looked for first; without it the style gets no
    // `letterSpacing` key at all.
    const letterSpacing = `${token}LetterSpacing`;
    return {
      fontFamily: fontFaces[typographyV2[`${token}Weight`]] ?? fontFaces['400'],
      fontSize: typographyV2[`${token}Size`].number,
      lineHeight: typographyV2[`${token}LineHeight`].number,
      ...(letterSpacing in typographyV2 && {
        letterSpacing:
          typographyV2[letterSpacing as keyof typeof typographyV2 & `${string}LetterSpacing`]
            .number,
      }),
    };
  };
  // `Object.fromEntries` forgets the exact keys, so the cast restores them. It holds because the
  // same two lists make up both the type and the entries.
  return Object.fromEntries(
    (Object.keys(families) as Family[]).flatMap(family =>
      weights.map(weight => [`${family}${weight}`, textStyle(family, weight)]),
    ),
  ) as Record<OpenSansStyleName, TextStyle>;
});

/** The first generation's names and the styles that they stand for. */
export const mapOldStyles = {
  header: openSansStyles.headingMDSemiBold,
  subHeader: openSansStyles.headingSMSemiBold,
  title: openSansStyles.subHeadingSemiBold,
  pageHeader: openSansStyles.bodySemiBold,
  bodyMedium: openSansStyles.bodySemiBold,
  bodySmall: openSansStyles.bodySMRegular,
  button: openSansStyles.bodySemiBold,
  textLink: openSansStyles.textLinkSemiBold,
  textLinkSmall: openSansStyles.textLinkSMRegular,
  textLinkSmallBold: openSansStyles.textLinkSMSemiBold,
  labelMedium: openSansStyles.labelSemiBold,
  caption: openSansStyles.labelSemiBold,
  captionSmall: openSansStyles.labelSMRegular,
  numberSmall: openSansStyles.labelSMSemiBold,
} satisfies Record<string, TextStyle>;

export type TypographyStyleName = OpenSansStyleName | keyof typeof mapOldStyles;

export const textStyles: Record<TypographyStyleName, TextStyle> = {
  ...openSansStyles,
  ...mapOldStyles,
};
