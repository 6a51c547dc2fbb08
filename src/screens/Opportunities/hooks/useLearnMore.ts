import { useNavigation } from '@react-navigation/native';
import { JOBS_BOARD_HELP_SCREEN } from '@/config';
import { EVENT_TYPE, logEvent } from '@/services/telemetry';

/** Opens the help page, and tells the analytics from where. */
export function useLearnMore() {
  const navigation = useNavigation();
  return (detail: 'jb_page' | 'leads_info_modal') => {
    logEvent(EVENT_TYPE.JOBS_BOARD_LEARN_MORE_OPEN, { detail });
    navigation.navigate(JOBS_BOARD_HELP_SCREEN);
  };
}
