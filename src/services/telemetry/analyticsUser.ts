import { analyticsContext } from './analyticsContext';
import { clearUser, setUser } from './monitoring';
import { sinks } from './sinks';

export interface AnalyticsUser {
  uid: string;
  companies: number[];
}

/** Starts the work without waiting for it; a tool that refuses its label concerns nobody. */
function start(work: Promise<unknown>) {
  work.catch(() => {});
}

/** Names the member to every tool, after each sign-in and each refresh of the session. */
export function setUserProperties({ uid, companies: [companyId] }: AnalyticsUser) {
  analyticsContext.signedInUserId = uid;
  analyticsContext.companyId = companyId ?? null;

  const { firebaseAnalytics, crashlytics } = sinks;
  start(firebaseAnalytics.setUserId(`${uid}_${companyId}`));
  start(firebaseAnalytics.setUserProperty('gcp_user_id', uid));
  start(firebaseAnalytics.setUserProperty('company_id', String(companyId)));
  start(setUser({ id: uid, companyId }));
  start(crashlytics.setAttributes({ userId: uid, companyId: String(companyId) }));
}

/** Forgets the member at sign-out; only Braze keeps its user. */
export function clearUserProperties() {
  analyticsContext.signedInUserId = null;
  analyticsContext.companyId = null;

  const { firebaseAnalytics, crashlytics } = sinks;
  start(firebaseAnalytics.setUserId(null));
  start(firebaseAnalytics.setUserProperty('gcp_user_id', null));
  start(firebaseAnalytics.setUserProperty('company_id', null));
  start(clearUser());
  start(crashlytics.setAttributes({ userId: '', companyId: '' }));
}
