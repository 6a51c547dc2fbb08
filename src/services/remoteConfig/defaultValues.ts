import { MAX_SESSION_COUNT, MAX_SESSION_LENGTH } from '@/config';
import { type FeatureFlagKey, featureFlags } from './featureFlags';

/** The service asks its servers at most once in this time. */
export const CONFIG_FETCH_INTERVAL = 60 * 60 * 1000;

const booleanDefaultValues = Object.fromEntries(
  Object.entries(featureFlags).map(([key, { defaultValue }]) => [key, defaultValue]),
) as Record<FeatureFlagKey, boolean>;

export const stringDefaultValues = {
  min_app_version: '2.6.0',
  latest_app_version: '2.6.0',
  test_companies: '',
  test_users: '',
  campaigns_beta_companies: '',
  remote_banner_label: '',
  new_job_statuses_test_companies: '',
  labs_test1: '',
  labs_test2: '',
  chat_test_companies: '',
  opportunities_carpenter_trial_end_companies: '',
};

export const numberDefaultValues = {
  max_session_length: MAX_SESSION_LENGTH,
  max_session_count: MAX_SESSION_COUNT,
};

export type RemoteStringKey = keyof typeof stringDefaultValues;
export type RemoteNumberKey = keyof typeof numberDefaultValues;

export const defaultValues = {
  ...booleanDefaultValues,
  ...stringDefaultValues,
  ...numberDefaultValues,
};
