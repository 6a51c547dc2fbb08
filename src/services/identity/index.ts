export { decodeIdServerJwt, haveSameOwner, type IdServerClaims } from './decodeIdServerJwt';
export { loadDiscovery } from './discovery';
export { onTokenChangeElsewhere } from './otherTabs';

export { revokeAccessToken } from './revokeAccessToken';
export { createSignInRequest, type SignInRequest, type SignInResult } from './signInRequest';
export { lifeLeft } from './tokenLife';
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
  isRefusal,
  type RefreshResult,
  readLivingToken,
  refreshAccessToken,
  setRunOutListener,
} from './tokens';
export {
  getVettingStatus,
  getVettingStatusFromJWT,
  UserAccessType,
} from './vettingStatus';
