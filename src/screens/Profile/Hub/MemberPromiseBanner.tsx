/*
 * Shows a warning about the promised leads if the member data has a status for the company, and
 * nothing otherwise.
 */
import { Typography } from '@bwk/kit';
import { createTessalStyles } from '@bwk/style';
import { useQuery } from '@tanstack/react-query';
import Animated, { FadeInUp, FadeOutUp } from 'react-native-reanimated';
import { memberDataApi } from '@/api';
import { PromptMessage } from '@/components';
import { useCompanyId } from '@/session';
import { PROFILE_MEMBER_PROMISE } from '../texts';

function useMemberPromise() {
  const companyId = useCompanyId('useMemberPromise: companyId is undefined');
  // With the company in the key, each company has its own cached answer, and a change of company
  // fetches anew.
  const { data } = useQuery({
    queryKey: ['query-key-member-data-member-promise', companyId],
    queryFn: async () => (await memberDataApi.getMemberPromise(companyId)).data,
  });
  return { memberPromiseData: data };
}

/** Tells a member who gets fewer leads than promised that the directory is looking after it. */
export function MemberPromiseBanner() {
  const { memberPromiseData } = useMemberPromise();
  // While the first load runs, or if it fails, there is no data, so the banner stays away without
  // a word. Only the presence of a status counts: whatever its value, the text is the same.
  if (!memberPromiseData?.status) return null;

  return (
    <Animated.View entering={FadeInUp} exiting={FadeOutUp} style={styles.banner}>
      <PromptMessage
        type="warning"
        title={PROFILE_MEMBER_PROMISE.HEADER}
        testID="member_promise-banner-title"
      >
        <Typography use="labelRegular" style={styles.text}>
          {PROFILE_MEMBER_PROMISE.DESCRIPTION}
        </Typography>
      </PromptMessage>
    </Animated.View>
  );
}

const styles = createTessalStyles(({ spacing }) => ({
  banner: { marginBottom: spacing(2) },
  text: { paddingHorizontal: spacing(2) },
}));
