import type { NavigationFlags } from '@/navigation';
import { useCompanyContext } from '@/session';
import {
  useFeatureFlag,
  useFeatureFlagWithBetaTesters,
  useIsChatUser,
  useIsTestUser,
} from '@/state';

const betaTesterPoolName = 'campaigns_beta_companies';

export function useNavigationFlags(): NavigationFlags {
  const { companyV2 } = useCompanyContext();
  const canViewPrices = !!companyV2?.details?.canViewJobsBoardPrices;
  const hasOpportunities = useFeatureFlag('enable_opportunities_experience');
  const hasPPLExperience = useFeatureFlagWithBetaTesters({
    featureFlagName: 'enable_ppl_experience_v1',
    betaTesterPoolName,
  });

  return {
    enableJobsBoard: !!companyV2?.details?.canAccessJobsBoard && hasOpportunities,
    enableJobsBoardSpending: canViewPrices,
    enableJobsBoardPullPPL: canViewPrices && hasOpportunities,
    enableChatExperience: useIsChatUser(),
    enableQuotes: useFeatureFlag('enable_quotes_and_invoices_v2'),
    enableSubcontracting: useFeatureFlag('enable_subcontracting_availability_v1'),
    enablePPLExperience: hasPPLExperience && !!companyV2?.isPayPerLead,
    enableCampaigns: useFeatureFlagWithBetaTesters({
      featureFlagName: 'enable_campaigns_v1',
      betaTesterPoolName,
    }),
    enableLabs: useFeatureFlag('enable_labs'),
    enableOverrideFeatureFlag: useIsTestUser(),
  };
}
