import { findFocusedRoute, getStateFromPath, type LinkingOptions } from '@react-navigation/native';
import { PAGE_NOT_FOUND } from '@/config';
import { mapJobsBoardPath, mapLegacyPath, stripMobilePrefixFromPath } from './legacyPaths';

export type GetStateFromPath = NonNullable<LinkingOptions<object>['getStateFromPath']>;

const UNSAFE_ID = /\/|^\.{0,2}$|^__.*__$/;

/** An id from a link becomes part of a stored document's path, so it must not lead elsewhere. */
function hasSafeIds(params: object = {}) {
  return Object.entries(params).every(
    ([name, value]) => !/id$/i.test(name) || !UNSAFE_ID.test(String(value)),
  );
}

/** Reads a link's path: the app's own, or one of the older web addresses. */
export const createGetStateFromPath =
  (enableJobsBoard: boolean): GetStateFromPath =>
  (path, options) => {
    const stripped = stripMobilePrefixFromPath(path);
    const known =
      (enableJobsBoard ? undefined : mapJobsBoardPath(stripped)) ?? mapLegacyPath(stripped);
    const state = getStateFromPath(known ?? stripped, options);
    if (state && !hasSafeIds(findFocusedRoute(state)?.params)) {
      return { routes: [{ name: PAGE_NOT_FOUND }] };
    }
    return state;
  };
