import type { ComponentProps } from 'react';
import { config } from '@/config';
import { useUserContext } from '@/session';
import { WebScreen } from '../WebScreen/WebScreen';

interface MemberWebPageProps
  extends Pick<
    ComponentProps<typeof WebScreen>,
    'allowExternalLinks' | 'onShouldStartLoadWithRequest'
  > {
  /** The page's path in the member web app, such as "/offers". */
  path: string;
}

/** A page of the member web app under the stack's header, opened as the signed-in member. */
export function MemberWebPage({ path, ...rules }: MemberWebPageProps) {
  const { user } = useUserContext();
  if (!user) return null;

  return (
    <WebScreen
      // Holds the member's token: it must never reach a log, a report or an event.
      uri={`${config.memberAppBaseUrl}${path}?viewapp=true&tok=${user.idServerAuthToken}`}
      safeAreaEdges={['left', 'right', 'bottom']}
      {...rules}
    />
  );
}
