import { decodeIdServerJwt } from './decodeIdServerJwt';

export enum UserAccessType {
  Active = 'active',
  Pending = 'pending',
  Suspend = 'suspend',
}

enum VettingCode {
  Member = 0,
  ExMember = 1,
  Staff = 2,
  PreRVM = 3,
  FailedVetting = 4,
}

export function getVettingStatus(code: unknown): UserAccessType {
  // Only digits count: an absent or empty code must not turn into 0, the code of a member.
  switch (/^\d+$/.test(String(code)) ? Number(code) : undefined) {
    case VettingCode.Member:
    case VettingCode.Staff:
      return UserAccessType.Active;
    case VettingCode.PreRVM:
      return UserAccessType.Pending;
    default:
      return UserAccessType.Suspend;
  }
}

export const getVettingStatusFromJWT = (token: string): UserAccessType =>
  getVettingStatus(decodeIdServerJwt(token).sta);
