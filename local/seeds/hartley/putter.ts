/*
 * Binds the store and the firm's id once, so that callers pass only a relative path and the
 * fields.
 */
import { PROJECTS } from '../../addresses';
import type { Fields } from '../../firestore/store';
import type { Local } from '../../local';

export const HARTLEY_ID = 104217;

/** Writes documents below the firm's own. */
export const putter =
  ({ store }: Local) =>
  (path: string, fields: Fields) =>
    store.write(PROJECTS.main, `companies/${HARTLEY_ID}/${path}`, fields);
