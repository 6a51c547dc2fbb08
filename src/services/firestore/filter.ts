import { and, or, type QueryFilterConstraint, where } from 'firebase/firestore';

export type FilterOperator = '==' | '!=' | '>' | '>=' | '<=' | 'in';

/** Plain data, so that descriptors can be compared, reported and checked in tests. */
export type Filter =
  | { field: string; operator: FilterOperator; value: unknown }
  | { and: Filter[] }
  | { or: Filter[] };

export const Filter = {
  /** The field "__name__" is the document's id. */
  where: (field: string, operator: FilterOperator, value: unknown): Filter => ({
    field,
    operator,
    value,
  }),
  and: (...filters: Filter[]): Filter => ({ and: filters }),
  or: (...filters: Filter[]): Filter => ({ or: filters }),
};

export function toConstraint(filter: Filter): QueryFilterConstraint {
  if ('and' in filter) return and(...filter.and.map(toConstraint));
  if ('or' in filter) return or(...filter.or.map(toConstraint));
  return where(filter.field, filter.operator, filter.value);
}
