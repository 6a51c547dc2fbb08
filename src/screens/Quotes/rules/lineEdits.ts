import type { LineItem } from '@/schemas';

/** What the member has done to the lines of a quote, by their ids: null stands for a removed one. */
export type LineEdits = Record<string, LineItem | null>;

/** The edits on top of the lines as they are now: others edit them too. */
export function editLines(lines: LineItem[], edits: LineEdits): LineItem[] {
  const edited = lines.flatMap(line => {
    const edit = edits[line.id];
    return edit === undefined ? line : (edit ?? []);
  });
  // A line that others have removed stays if the member has edited it.
  const isAdded = (edit: LineItem | null) =>
    edit !== null && !lines.some(({ id }) => id === edit.id);
  return [...edited, ...Object.values(edits).filter(isAdded)] as LineItem[];
}

/** Without what leaves the lines as they are, such as a new line that was removed again. */
export function withoutIdleEdits(lines: LineItem[], edits: LineEdits): LineEdits {
  const isIdle = ([id, edited]: [string, LineItem | null]) =>
    JSON.stringify(lines.find(line => line.id === id) ?? null) === JSON.stringify(edited);
  return Object.fromEntries(Object.entries(edits).filter(entry => !isIdle(entry)));
}
