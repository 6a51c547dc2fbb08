/*
 * Draws grey bars where the homeowner's name and contact links will be, in a layout close to that
 * of the contact panel.
 */
import { Skeleton } from '@bwk/kit';
import { createTessalStyles, createTestIds } from '@bwk/style';
import { View } from 'react-native';
import { ContentSegment } from '@/components';

/** Holds the place of the contact details until they have come. */
export const HomeOwnerContactDetailsSkeleton = () => (
  <ContentSegment style={styles.section} testID={HomeOwnerContactDetailsSkeleton.testIds.ROOT}>
    <Skeleton width={93} height={24} innerStyle={styles.bar} />
    <View style={styles.box}>
      <Skeleton width={93} height={16} innerStyle={styles.bar} />
      <Skeleton width={93} height={16} innerStyle={styles.bar} />
    </View>
  </ContentSegment>
);

// Attached after the component is defined, which is early enough because the component reads its
// ids only when it renders.
HomeOwnerContactDetailsSkeleton.testIds = createTestIds('contact-details-skeleton', {});

/**
 * The box has the same border, radius and colour as the links in ContactPanel; a change to one
 * should be made to the other, or the frame will jump when the details come.
 */
const styles = createTessalStyles(({ palette, spacing }) => ({
  section: { alignItems: 'center', gap: spacing(2) },
  bar: { borderRadius: spacing(2) },
  box: {
    alignSelf: 'stretch',
    alignItems: 'center',
    gap: spacing(4),
    paddingVertical: spacing(2),
    borderWidth: 1,
    borderRadius: spacing(1),
    borderColor: palette.tessal.tokenColorLighterGrey,
  },
}));
