/** Members may share a phone: what one has done must not count for the next. */
export const companyKey = (key: string, companyId: number | undefined) => `${key}:${companyId}`;
