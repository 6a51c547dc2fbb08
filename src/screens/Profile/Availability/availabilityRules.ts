/** The reason that the member's own switch leaves, on or off. */
export const SET_BY_MEMBER = 'Availability';

/** Whether the member may use the switch. Any other reason is a lock on the account. */
export const isAvailabilityEnabled = (reasons: string[]) =>
  reasons.length === 0 || (reasons.length === 1 && reasons[0] === SET_BY_MEMBER);
