export type TestIds<Part extends string> = { readonly [Key in Part | 'ROOT']: string };

/** The ids of a component's elements: `ROOT`, and one a part made of the root and the part's name. */
export function createTestIds<Part extends string = never>(
  root: string,
  parts: Record<Part, string>,
): TestIds<Part> {
  const ids: Record<string, string> = { ROOT: root };
  for (const [key, name] of Object.entries<string>(parts)) {
    ids[key] = `${root}-${name}`;
  }
  return ids as TestIds<Part>;
}

/** The one place through which the app hands a test id to an element. */
export const getTestID = <Id extends string | undefined>(id: Id): Id => id;
