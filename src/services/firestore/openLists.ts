import { documentPath, type PathDescriptor, type StoredFields } from './descriptor';

/** Documents as they are now, by id; those without fields are gone. */
export type News = ReadonlyMap<string, StoredFields | undefined>;

interface OpenList {
  collection: string;
  appName?: string;
  /** Takes over how documents are now that it holds, or should hold by now. */
  take(news: News): void;
  /** Reads documents again, for all lists of the collection. */
  readAgain(ids: string[]): void;
}

const openLists = new Set<OpenList>();

const listsOf = (collection: string, appName?: string) =>
  [...openLists].filter(list => list.collection === collection && list.appName === appName);

/** Only the first page of a list is live. Of changes to the rest it hears here, until it leaves. */
export function joinOpenLists(list: OpenList) {
  openLists.add(list);
  return () => {
    openLists.delete(list);
  };
}

export function tellOpenLists(collection: string, appName: string | undefined, news: News) {
  for (const list of listsOf(collection, appName)) list.take(news);
}

function locate(document: PathDescriptor) {
  const path = documentPath(document, 'Only a document can stand in lists.');
  const slash = path.lastIndexOf('/');
  return { collection: path.slice(0, slash), id: path.slice(slash + 1) };
}

/** Tells the open lists how a document is now. */
export function showInLists(
  document: PathDescriptor,
  appName: string | undefined,
  fields: StoredFields | undefined,
) {
  const { collection, id } = locate(document);
  tellOpenLists(collection, appName, new Map([[id, fields]]));
}

/** Has the open lists show a document as it is stored now. */
export function refreshInLists(document: PathDescriptor, appName?: string) {
  const { collection, id } = locate(document);
  listsOf(collection, appName)[0]?.readAgain([id]);
}
