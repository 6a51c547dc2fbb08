/*
 * Lays out the profile page in one of two layouts, chosen by a feature flag. The information box,
 * the header and the flagged cover photo belong to both; the older layout adds the promise banner
 * and the cards, the newer one the description's editor. The scroll view and the wrapper around
 * that editor are tied to one hook, which needs both to scroll when the keyboard opens.
 */
import { View } from 'react-native';
import { ContentSegment, DroppableProvider, useLogShown, WebStyledScrollView } from '@/components';
import { useSettled } from '@/navigation';
import { ANALYTICS_ACTION_TYPE } from '@/services/telemetry';
import { FeatureFlag, useFeatureFlag } from '@/state';
import { InlineDescription } from '../Description/InlineDescription';
import { useScrollAboveKeyboard } from '../Description/useScrollAboveKeyboard';
import { ProfileCoverPhotoSection } from '../Images/ProfileCoverPhotoSection';
import { PROFILE_SCREEN_NAME } from '../texts';
import { MemberPromiseBanner } from './MemberPromiseBanner';
import { ProfileCards } from './ProfileCards';
import { ProfileDropInfoBox } from './ProfileDropInfoBox';
import { ProfileHeader } from './ProfileHeader';

/** What homeowners see of the business: as a list of cards or, in the newer layout, edited in place. */
export function Profile() {
  // A change of this value unmounts the cards or the editor, along with any state they hold.
  const isNewLayout = useSettled(useFeatureFlag('enable_new_profile_v1'));
  // The segment's padding may scroll out of sight.
  const [page, onDescriptionLayout] = useScrollAboveKeyboard(-24);

  useLogShown(`${PROFILE_SCREEN_NAME}_${ANALYTICS_ACTION_TYPE.VIEWED}`);

  // A layout's y is measured from the direct parent, so the wrapper with onLayout must not be
  // nested deeper, or its y would no longer be a scroll position. The gap of -24 is subtracted, so
  // a wrapper at 700 scrolls to 724.
  return (
    <DroppableProvider>
      <WebStyledScrollView ref={page} testID="profile">
        <ProfileDropInfoBox />
        <ProfileHeader />
        {!isNewLayout && (
          <FeatureFlag remoteConfigKey="enable_member_promise_v1">
            <MemberPromiseBanner />
          </FeatureFlag>
        )}
        <FeatureFlag remoteConfigKey="enable_banner_image_upload">
          <ContentSegment>
            <ProfileCoverPhotoSection />
          </ContentSegment>
        </FeatureFlag>
        {isNewLayout ? (
          <View onLayout={onDescriptionLayout}>
            <ContentSegment>
              <InlineDescription />
            </ContentSegment>
          </View>
        ) : (
          <ProfileCards />
        )}
      </WebStyledScrollView>
    </DroppableProvider>
  );
}
