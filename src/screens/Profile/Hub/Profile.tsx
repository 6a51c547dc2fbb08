import { useEffect, useRef } from 'react';
import { Keyboard, type ScrollView } from 'react-native';
import { ContentSegment, DroppableProvider, WebStyledScrollView } from '@/components';
import { ANALYTICS_ACTION_TYPE, logEvent } from '@/services/telemetry';
import { FeatureFlag, useFeatureFlag } from '@/state';
import { InlineDescription } from '../Description/InlineDescription';
import { ProfileCoverPhotoSection } from '../Images/ProfileCoverPhotoSection';
import { PROFILE_SCREEN_NAME } from '../texts';
import { MemberPromiseBanner } from './MemberPromiseBanner';
import { ProfileCards } from './ProfileCards';
import { ProfileDropInfoBox } from './ProfileDropInfoBox';
import { ProfileHeader } from './ProfileHeader';

/** What homeowners see of the business: as a list of cards or, in the newer layout, edited in place. */
export function Profile() {
  const isNewLayout = useFeatureFlag('enable_new_profile_v1');
  const page = useRef<ScrollView>(null);

  useEffect(() => {
    logEvent(`${PROFILE_SCREEN_NAME}_${ANALYTICS_ACTION_TYPE.VIEWED}`);
  }, []);

  // The page can't tell that its only field has the focus, as that lies in a web view.
  useEffect(() => {
    if (!isNewLayout) return;
    const subscription = Keyboard.addListener('keyboardDidShow', () => page.current?.scrollToEnd());
    return () => subscription.remove();
  }, [isNewLayout]);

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
          <ContentSegment>
            <InlineDescription />
          </ContentSegment>
        ) : (
          <ProfileCards />
        )}
      </WebStyledScrollView>
    </DroppableProvider>
  );
}
