import {
  createContext,
  type PropsWithChildren,
  useCallback,
  useContext,
  useEffect,
  useMemo,
  useRef,
  useState,
} from 'react';
import {
  getFirebaseUser,
  initAdditionalApp,
  onAuthStateChanged,
  signInWithCustomToken,
  signOutOfApp,
} from '@/services/firebase';
import { useOnReturn } from '@/services/focus';
import { addBreadcrumb, captureException } from '@/services/telemetry';
import { useUserContext } from '../userContext';

export type GetCustomAuthToken = () => Promise<string>;

type FirebaseUser = NonNullable<ReturnType<typeof getFirebaseUser>>;
type AuthResult =
  { authUser: FirebaseUser; authError: null } | { authUser: null; authError: Error };

/** An attempt to sign one app in, or its success, for the member it was made for. */
interface Progress {
  memberUid: string;
  hasFailed: boolean;
}

/** By app. They outlive the provider, which closes with the member's screens. */
const lastAttempts = new Map<string, Promise<void>>();

type AuthResults = Record<string, AuthResult | undefined>;
const NO_RESULTS: AuthResults = {};

interface SecondaryFirestoreContextValue {
  authResults: AuthResults;
  authenticateUser: (appName: string, getCustomAuthToken: GetCustomAuthToken) => Promise<void>;
}

const SecondaryFirestoreContext = createContext<SecondaryFirestoreContextValue>({
  authResults: NO_RESULTS,
  authenticateUser: async () => {},
});

const errorTags = (firebaseAppName: string) => ({
  module: 'SecondaryFirestoreContextProvider',
  method: 'authenticateUser',
  firebaseAppName,
});

async function signInToApp(appName: string, getCustomAuthToken: GetCustomAuthToken) {
  await initAdditionalApp(appName);
  addBreadcrumb('SecondaryFirebaseApp: Initialized', errorTags(appName));
  const customToken = await getCustomAuthToken();
  if (!customToken) throw new Error(`CustomAuthToken is not valid. FirebaseApp: ${appName}`);
  await signInWithCustomToken(customToken, appName);
  addBreadcrumb('SecondaryFirebaseApp: Authenticated', errorTags(appName));
}

/** Signs the additional Firebase apps in, each on its first use and for the member signed in by then. */
export function SecondaryFirebaseAppContextProvider({ children }: PropsWithChildren) {
  const memberUid = useUserContext().user?.uid ?? '';
  // Kept by member, so that nobody ever sees the result of somebody else's attempt.
  const [resultsByMember, setResultsByMember] = useState<Record<string, AuthResults>>({});
  const authResults = resultsByMember[memberUid] ?? NO_RESULTS;
  const progresses = useRef(new Map<string, Progress>());

  const authenticateUser = useCallback(
    async (appName: string, getCustomAuthToken: GetCustomAuthToken) => {
      const earlier = progresses.current.get(appName);
      if (earlier && !earlier.hasFailed && earlier.memberUid === memberUid) return;

      const setResult = (result?: AuthResult) =>
        setResultsByMember(all => ({
          ...all,
          [memberUid]: { ...all[memberUid], [appName]: result },
        }));

      const followAuthState = (progress: Progress) => {
        const stop = onAuthStateChanged(authUser => {
          if (authUser) {
            setResult({ authUser, authError: null });
            return;
          }
          stop();
          setResult(undefined);
          if (progresses.current.get(appName) === progress) progresses.current.delete(appName);
        }, appName);
      };

      const attempt = async () => {
        // An attempt for the former member must not end after this one.
        await lastAttempts.get(appName);
        try {
          const firebaseUid = getFirebaseUser()?.uid;
          await signInToApp(appName, getCustomAuthToken);
          if (getFirebaseUser()?.uid !== firebaseUid) {
            // The member signed out meanwhile: nobody may read on with this sign-in.
            await signOutOfApp(appName);
            if (progresses.current.get(appName) === progress) progresses.current.delete(appName);
            return;
          }
          followAuthState(progress);
        } catch (error) {
          captureException(error, { tags: errorTags(appName) });
          progress.hasFailed = true;
          setResult({ authUser: null, authError: error as Error });
        }
      };

      const progress: Progress = { memberUid, hasFailed: false };
      progresses.current.set(appName, progress);
      lastAttempts.set(appName, attempt());
      await lastAttempts.get(appName);
    },
    [memberUid],
  );

  const value = useMemo(() => ({ authResults, authenticateUser }), [authResults, authenticateUser]);
  return <SecondaryFirestoreContext value={value}>{children}</SecondaryFirestoreContext>;
}

/** Whether an additional app is signed in. The first component that asks starts the sign-in. */
export function useSecondaryFirebaseAppContext(
  appName: string,
  getCustomAuthToken: GetCustomAuthToken,
) {
  const { authResults, authenticateUser: signIn } = useContext(SecondaryFirestoreContext);
  const result = authResults[appName];
  const authenticateUser = useCallback(
    () => signIn(appName, getCustomAuthToken),
    [signIn, appName, getCustomAuthToken],
  );

  useEffect(() => {
    void authenticateUser();
  }, [authenticateUser]);
  // Does nothing unless the sign-in has failed.
  useOnReturn(authenticateUser);

  return useMemo(
    () => ({
      isAuthenticated: !!result?.authUser,
      authError: result?.authError,
      authenticateUser,
    }),
    [result, authenticateUser],
  );
}
