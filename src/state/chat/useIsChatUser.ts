import { IS_WEB } from '@/config';
import { useIsBetaTester } from '../flags/useIsBetaTester';

/** Whether the member chats with homeowners in the app. */
export function useIsChatUser(): boolean {
  const isTester = useIsBetaTester('chat_test_companies');
  return isTester && !IS_WEB;
}
