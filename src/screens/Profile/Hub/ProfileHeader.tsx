import { Typography } from '@bwk/kit';
import { Pressable } from '@bwk/kit/Pressable';
import { createTessalStyles, useDesktopMediaQuery } from '@bwk/style';
import { useNavigation } from '@react-navigation/native';
import { ContentSegment, getMembershipTitle, MembershipTickIcon } from '@/components';
import { IS_IOS, IS_WEB, MY_MEMBERSHIP_SCREEN } from '@/config';
import { useNavigationLinks } from '@/navigation';
import { ANALYTICS_ACTION_TYPE, logEvent } from '@/services/telemetry';
import { useCompanyContext } from '@/session';
import { ProfileLogoSection } from '../Images/ProfileLogoSection';
import { PROFILE_SCREEN_NAME } from '../texts';

export function ProfileHeader() {
  const { company } = useCompanyContext();
  const isFramed = useDesktopMediaQuery() && IS_WEB;

  return (
    <ContentSegment style={[styles.header, !isFramed && styles.belowBar]}>
      <ProfileLogoSection />
      {company?.name ? (
        <Typography use="subHeader" isCentred>
          {company.name}
        </Typography>
      ) : null}
      <ProfileMembershipLink title={getMembershipTitle(company?.membershipType)} />
    </ContentSegment>
  );
}

function ProfileMembershipLink({ title }: { title: string | null }) {
  const navigation = useNavigation();
  // Members who pay per lead have no membership page.
  const { isPayPerLeadMember } = useNavigationLinks();
  if (IS_IOS || isPayPerLeadMember || !title) return null;

  function openMembership() {
    logEvent(`${PROFILE_SCREEN_NAME}_member_type_${ANALYTICS_ACTION_TYPE.CLICKED}`);
    navigation.navigate(MY_MEMBERSHIP_SCREEN);
  }

  return (
    <Pressable
      role="link"
      hitSlop={12}
      onPress={openMembership}
      style={styles.link}
      testID="profile-membership-link"
    >
      <MembershipTickIcon width={22} height={22} />
      <Typography use="bodyRegular" isBranded style={styles.linkText}>
        {title} Membership
      </Typography>
    </Pressable>
  );
}

const styles = createTessalStyles(({ spacing }) => ({
  header: { paddingVertical: spacing(4), gap: spacing(2) },
  belowBar: { borderTopWidth: 0 },
  link: { flexDirection: 'row', alignItems: 'center', alignSelf: 'center', gap: spacing(1) },
  linkText: { fontSize: 14 },
}));
