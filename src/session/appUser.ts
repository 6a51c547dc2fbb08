import type { UserAccessType } from '@/services/identity';

export interface AppUser {
  displayName: string | null;
  email?: string;
  uid: string;
  photoURL: string | null;
  idServerAuthToken: string;
  vettingStatus: UserAccessType;
  /** Holds exactly one id: that of the member's company. */
  companies: number[];
}
