import { findFocusedRoute, getStateFromPath } from '@react-navigation/native';
import type { GetStateFromPath } from '@/navigation';
import { mapJobsBoardPath, mapLegacyPath, stripMobilePrefixFromPath } from './legacyPaths';

/** No screen has this path, so the catch-all takes it. A browser shows it, wherever it was before. */
const NOWHERE = '/not-found';
const UNSAFE_ID = /\/|^\.{0,2}$|^__.*__$/;

/** An id from a link becomes part of a stored document's path, so it must not lead elsewhere. */
function hasSafeIds(params: object = {}) {
  return Object.entries(params).every(
    ([name, value]) => !/^id$|Id$/.test(name) || !UNSAFE_ID.test(String(value)),
  );
}

/** Reads a link's path: the app's own, or one of the older web addresses. */
export const createGetStateFromPath =
  (enableJobsBoard: boolean): GetStateFromPath =>
  (path, options) => {
    const stripped = stripMobilePrefixFromPath(path);
    const known =
      (enableJobsBoard ? undefined : mapJobsBoardPath(stripped)) ?? mapLegacyPath(stripped);
    try {
      const state = getStateFromPath(known ?? stripped, options);
      if (!state || hasSafeIds(findFocusedRoute(state)?.params)) return state;
    } catch {
      // A path that cannot be read leads nowhere either.
    }
    return getStateFromPath(NOWHERE, options);
  };
