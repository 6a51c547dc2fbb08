import { Icon, Typography } from '@bwk/kit';
import { Pressable } from '@bwk/kit/Pressable';
import { createTessalStyles, palette } from '@bwk/style';
import { View } from 'react-native';
import { ImageTag } from '@/schemas';

const TAGS = [ImageTag.BEFORE, ImageTag.DURING, ImageTag.AFTER];

const Tag = ({ tag, isSelected }: { tag: ImageTag; isSelected?: boolean }) => (
  <View style={[styles.chip, isSelected && styles.selectedChip]}>
    <Typography use="bodySmall" isInverse={isSelected} style={styles.text}>
      {tag.charAt(0) + tag.slice(1).toLowerCase()}
    </Typography>
    {isSelected && <Icon name="cross" size={16} color={palette.tessal.tokenColorPrimaryWhite} />}
  </View>
);

/** The chip over the picture. */
export function ImageViewTag({ tag }: { tag?: ImageTag }) {
  if (!tag || tag === ImageTag.NONE) return null;
  return (
    <View style={styles.overPicture} testID="image-view-tag">
      <Tag tag={tag} />
    </View>
  );
}

interface ImageTagSelectionPanelProps {
  activeTag?: ImageTag;
  /** Pressing the chosen tag again takes it off. */
  onSelect: (tag: ImageTag) => void;
}

export const ImageTagSelectionPanel = ({ activeTag, onSelect }: ImageTagSelectionPanelProps) => (
  <View style={styles.panel} testID="tag-selection-panel">
    {TAGS.map(tag => (
      <Pressable
        key={tag}
        role="checkbox"
        aria-checked={tag === activeTag}
        hitSlop={6}
        onPress={() => onSelect(tag === activeTag ? ImageTag.NONE : tag)}
        testID={`tag-selection-panel-tag-${tag.toLowerCase()}`}
      >
        <Tag tag={tag} isSelected={tag === activeTag} />
      </Pressable>
    ))}
  </View>
);

const styles = createTessalStyles(({ palette: { tessal }, spacing }) => ({
  chip: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing(0.5),
    paddingHorizontal: spacing(2),
    paddingVertical: spacing(0.75),
    borderWidth: 1,
    borderRadius: 100,
    borderColor: tessal.tokenColorLightGrey,
    backgroundColor: tessal.tokenColorPrimaryWhite,
  },
  selectedChip: {
    borderColor: tessal.tokenColorPrimaryBlue,
    backgroundColor: tessal.tokenColorPrimaryBlue,
  },
  text: { lineHeight: 20, color: tessal.tokenColorBlueGrey },
  overPicture: { alignSelf: 'center', marginTop: spacing(2), pointerEvents: 'none' },
  panel: {
    flexDirection: 'row',
    justifyContent: 'center',
    gap: spacing(1.5),
    padding: spacing(1.5),
  },
}));
