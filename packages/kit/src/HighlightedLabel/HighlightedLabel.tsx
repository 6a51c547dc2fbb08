/*
 * Shows a short text in a tinted box whose colour follows its type. HighlightedLabel puts the type
 * in a context, and the text parts and HighlightedLabelIcon read it back to pick the same colour,
 * so none is passed by hand. TokenisedText gets one component for the whole text and one for its
 * bold parts.
 */
import { alpha, createTessalStyles, createTestIds, palette } from '@bwk/style';
import { createContext, type ReactNode, useContext } from 'react';
import { View } from 'react-native';
import { Icon, type IconName } from '../Icon/Icon';
import { TokenisedText } from '../TokenisedText';
import { Typography } from '../Typography/Typography';

/**
 * A new key in colors becomes a valid type, and styles then needs an entry of the same name.
 */
type HighlightedLabelType = keyof typeof colors;

type HighlightedLabelProps = {
  type: HighlightedLabelType;
  /** Bold parts stand between "**". */
  label: string;
  /** Stretches across the parent in place of hugging the text. */
  fullWidth?: boolean;
  /**
   * The elements it returns sit inside the provider, so a HighlightedLabelIcon among them gets the
   * label's colour.
   */
  leftAdornment?: () => ReactNode;
  rightAdornment?: () => ReactNode;
};

const colors = {
  error: palette.tessal.tokenColorPrimaryRed,
  warning: palette.tessal.tokenColorSystemOrange,
  info: palette.tessal.tokenColorSystemLinkBlue,
};

/**
 * Outside a label the default applies, so a lone HighlightedLabelIcon comes out red.
 */
const HighlightedLabelContext = createContext<HighlightedLabelType>('error');

export function HighlightedLabel({
  type,
  label,
  fullWidth = false,
  leftAdornment,
  rightAdornment,
}: HighlightedLabelProps) {
  return (
    <HighlightedLabelContext value={type}>
      <View
        style={[styles.box, styles[type], fullWidth && styles.fullWidth]}
        testID={HighlightedLabel.testIds.ROOT}
      >
        {leftAdornment?.()}
        <View style={fullWidth ? styles.fullWidthText : styles.text}>
          <TokenisedText value={label} components={textComponents} />
        </View>
        {rightAdornment?.()}
      </View>
    </HighlightedLabelContext>
  );
}

HighlightedLabel.testIds = createTestIds('highlighted-label', { TEXT: 'text', ICON: 'icon' });

/** An icon in the colour of the label around it. */
export function HighlightedLabelIcon({ name }: { name: IconName }) {
  const color = colors[useContext(HighlightedLabelContext)];
  if (!color) throw new Error('Invalid type!');
  return <Icon name={name} size={18} color={color} testID={HighlightedLabel.testIds.ICON} />;
}

function LabelText({ children }: { children?: ReactNode }) {
  const color = colors[useContext(HighlightedLabelContext)];
  return (
    <Typography
      useVariant="labelSemiBold"
      style={[styles.label, !!color && { color }]}
      testID={HighlightedLabel.testIds.TEXT}
    >
      {children}
    </Typography>
  );
}

function BoldText({ children }: { children?: ReactNode }) {
  const color = colors[useContext(HighlightedLabelContext)];
  return (
    <Typography useVariant="labelBold" style={[styles.label, !!color && { color }]}>
      {children}
    </Typography>
  );
}

/**
 * Built once at module level, so the components stay the same between renders and the text is not
 * mounted anew.
 */
const textComponents = {
  container: LabelText,
  bold: BoldText,
};

/**
 * The box carries the error tint itself, which is why error is empty; warning and info override it
 * by coming later in the style array. At full width the text takes the spare room and pushes a
 * right adornment to the far edge.
 */
const styles = createTessalStyles(({ spacing }) => ({
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'flex-start',
    gap: spacing(1),
    paddingHorizontal: spacing(1),
    paddingVertical: spacing(0.5),
    borderRadius: spacing(0.5),
    backgroundColor: alpha(colors.error, 0.08),
  },
  error: {},
  warning: { backgroundColor: alpha(colors.warning, 0.08) },
  info: { backgroundColor: alpha(colors.info, 0.08) },
  fullWidth: { alignSelf: 'stretch', flexGrow: 1 },
  text: { flexShrink: 1 },
  fullWidthText: { flex: 1 },
  label: { fontSize: spacing(1.5) },
}));
