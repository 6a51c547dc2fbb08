export interface IdServerClaims {
  /** Expiry, in seconds since 1970. */
  exp?: number;
  /** Vetting code. */
  sta?: number | string;
  /** Company id; not a number when the token has none. */
  co: number;
  email?: string;
  sub?: string;
  /** The member's status with each company, by company id. */
  'bwk.org'?: Record<string, string>;
  [claim: string]: unknown;
}

/** Reads the claims of a token. It checks neither the signature nor the expiry. */
export function decodeIdServerJwt(token: string): IdServerClaims {
  const payload = token.split('.')[1];
  if (!payload) throw new Error('The token has no payload');
  const bytes = atob(payload.replace(/-/g, '+').replace(/_/g, '/'));
  const percentEncoded = Array.from(
    bytes,
    byte => `%${byte.charCodeAt(0).toString(16).padStart(2, '0')}`,
  ).join('');
  const claims = JSON.parse(decodeURIComponent(percentEncoded));
  return { ...claims, co: Number(claims.co ?? Number.NaN) };
}

/** Whether both tokens are of one member, with the same company. */
export function haveSameOwner(one: string, other: string): boolean {
  const [owner, otherOwner] = [one, other].map(token => {
    const { sub, co } = decodeIdServerJwt(token);
    return `${sub} ${co}`;
  });
  return owner === otherOwner;
}
