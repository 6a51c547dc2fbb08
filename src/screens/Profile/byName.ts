/** By character codes, so that the order is the same on every device. */
export const byName = (one: { name: string }, other: { name: string }) =>
  Number(one.name > other.name) - Number(one.name < other.name);
