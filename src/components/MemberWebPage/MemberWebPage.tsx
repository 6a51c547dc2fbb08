import { type ComponentProps, useEffect, useState } from 'react';
import { config, SOMETHING_WENT_WRONG, TRY_AGAIN } from '@/config';
import { getAccessToken } from '@/services/identity';
import { useUserContext } from '@/session';
import { ErrorScreen } from '../ErrorScreen/ErrorScreen';
import { Loader } from '../Loader/Loader';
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
export function MemberWebPage(props: MemberWebPageProps) {
  const { user } = useUserContext();
  return user ? <PageOfMember {...props} /> : null;
}

function PageOfMember({ path, ...rules }: MemberWebPageProps) {
  /** Null if the session could give no token. */
  const [token, setToken] = useState<string | null>();

  useEffect(() => {
    if (token !== undefined) return;
    let isWanted = true;
    // The token that the session began with may have expired since.
    getAccessToken()
      .catch(() => null)
      .then(valid => isWanted && setToken(valid));
    return () => {
      isWanted = false;
    };
  }, [token]);

  if (token === undefined) return <Loader />;
  if (!token) {
    return (
      <ErrorScreen
        title={SOMETHING_WENT_WRONG}
        message={TRY_AGAIN}
        handleRefresh={() => setToken(undefined)}
      />
    );
  }
  return (
    <WebScreen
      // Holds the member's token: it must never reach a log, a report or an event.
      uri={`${config.memberAppBaseUrl}${path}?viewapp=true&tok=${token}`}
      safeAreaEdges={['left', 'right', 'bottom']}
      {...rules}
    />
  );
}
