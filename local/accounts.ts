/** A person who can sign in. */
export interface Account {
  email: string;
  password: string;
  /** The member's id in the main Firebase project. */
  uid: string;
  companyId: number;
  /** 0 member, 1 former member, 2 staff, 3 applicant, 4 failed vetting. */
  vettingCode: number;
  /** Claims of the identity and Firebase tokens that differ from the usual ones. */
  claims: Record<string, unknown>;
  /** What the account is good for; only the seeded ones have it. */
  about?: string;
}

const STATUS_BY_CODE: Record<number, string> = { 0: 'active', 2: 'active', 3: 'pending' };

export class Accounts {
  private readonly accounts = new Map<string, Account>();

  add(account: Account) {
    this.accounts.set(account.email.toLowerCase(), account);
  }

  byEmail(email: string) {
    return this.accounts.get(email.trim().toLowerCase());
  }

  byUid(uid: unknown) {
    return this.list().find(account => account.uid === uid);
  }

  list() {
    return [...this.accounts.values()];
  }

  /** Those that are there from the start, for people to sign in with. */
  seeded() {
    return this.list().filter((a): a is Account & { about: string } => a.about !== undefined);
  }
}

/** A claim set to null is one that the token lacks. */
function withOwnClaims(usual: Record<string, unknown>, own: Record<string, unknown>) {
  return Object.fromEntries(
    Object.entries({ ...usual, ...own }).filter(([, value]) => value !== null),
  );
}

export function identityClaims({ vettingCode, companyId, email, claims }: Account) {
  return withOwnClaims({ sta: vettingCode, co: String(companyId), email }, claims);
}

export function firebaseClaims({ vettingCode, companyId, claims }: Account) {
  const status = STATUS_BY_CODE[vettingCode] ?? 'suspended';
  return withOwnClaims({ 'bwk.org': { [companyId]: status } }, claims);
}

/** The name under which the jobs board knows a company. */
export const shortIdOf = (companyId: number) => companyId.toString(36);
