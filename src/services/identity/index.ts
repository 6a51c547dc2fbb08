export { decodeIdServerJwt, type IdServerClaims } from './decodeIdServerJwt';
export { loadDiscovery } from './discovery';
export { onSignOutElsewhere } from './otherTabs';

export { revokeAccessToken } from './revokeAccessToken';
export { createSignInRequest, type SignInRequest, type SignInResult } from './signInRequest';
export {
  hasBegunSignOut,
  noteSignOut,
  readAccessToken,
  removeTokens,
  storeTokens,
  type Tokens,
} from './tokenStore';
export {
  getAccessToken,
  hasAccessToken,
  hasRefreshToken,
  type RefreshResult,
  refreshAccessToken,
} from './tokens';
export {
  getVettingStatus,
  getVettingStatusFromJWT,
  UserAccessType,
} from './vettingStatus';
