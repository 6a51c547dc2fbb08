import { decodeFields, encodeFields, type Fields, type ValueMap } from './values';

export type { Fields } from './values';

export interface Change {
  project: string;
  path: string;
  before?: Fields;
  after?: Fields;
  /** Who wrote; absent when the back end did. */
  uid?: string;
}

/** Never changed once stored: a write puts a new one in its place. */
export interface StoredDocument {
  readonly path: string;
  readonly id: string;
  readonly fields: ValueMap;
  readonly createTime: string;
  readonly updateTime: string;
}

export interface DocumentChange {
  path: string;
  before?: StoredDocument;
  after?: StoredDocument;
}

export interface Commit {
  project: string;
  time: string;
  changes: DocumentChange[];
}

type Collection = Map<string, StoredDocument>;

function splitPath(path: string) {
  const slash = path.lastIndexOf('/');
  return { collection: path.slice(0, slash), id: path.slice(slash + 1) };
}

function assertDocumentPath(path: string) {
  const segments = path.split('/');
  if (segments.length % 2 !== 0 || segments.includes('')) {
    throw new TypeError(`"${path}" does not name a document`);
  }
}

function mergeFields(into: ValueMap, from: ValueMap): ValueMap {
  const merged = { ...into };
  for (const [name, value] of Object.entries(from)) {
    const [old, fresh] = [into[name]?.mapValue, value.mapValue];
    merged[name] =
      old && fresh
        ? { mapValue: { fields: mergeFields(old.fields ?? {}, fresh.fields ?? {}) } }
        : value;
  }
  return merged;
}

const decode = (document?: StoredDocument) => document && decodeFields(document.fields);

/** The documents of all projects, in memory. */
export class FirestoreStore {
  private readonly collections = new Map<string, Collection>();
  private readonly commitListeners = new Set<(commit: Commit) => void>();
  private readonly changeListeners = new Set<(change: Change) => void>();
  private lastMicroseconds = 0;

  read(project: string, path: string): Fields | undefined {
    return decode(this.get(project, path));
  }

  list(project: string, collection: string): { id: string; path: string; fields: Fields }[] {
    return [...this.documents(project, collection)].map(({ id, path, fields }) => ({
      id,
      path,
      fields: decodeFields(fields),
    }));
  }

  /** A write of the back end. Merging keeps the fields that it doesn't name, in nested maps too. */
  write(project: string, path: string, fields: Fields, { merge = false } = {}): void {
    assertDocumentPath(path);
    const before = this.get(project, path);
    const encoded = encodeFields(fields);
    const time = this.tick();
    const after = this.document(
      path,
      merge && before ? mergeFields(before.fields, encoded) : encoded,
      time,
      before,
    );
    this.commit({ project, time, changes: [{ path, before, after }] });
  }

  remove(project: string, path: string): void {
    const before = this.get(project, path);
    if (before) this.commit({ project, time: this.tick(), changes: [{ path, before }] });
  }

  /** Tells of every changed document, whoever wrote it. */
  onChange(listener: (change: Change) => void): () => void {
    this.changeListeners.add(listener);
    return () => this.changeListeners.delete(listener);
  }

  get(project: string, path: string): StoredDocument | undefined {
    const { collection, id } = splitPath(path);
    return this.collections.get(`${project}/${collection}`)?.get(id);
  }

  documents(project: string, collection: string): Iterable<StoredDocument> {
    return this.collections.get(`${project}/${collection}`)?.values() ?? [];
  }

  document(
    path: string,
    fields: ValueMap,
    updateTime: string,
    before?: StoredDocument,
  ): StoredDocument {
    const createTime = before?.createTime ?? updateTime;
    return { path, id: splitPath(path).id, fields, createTime, updateTime };
  }

  /** The time now, in microseconds and later than any before: versions are compared by it. */
  tick(): string {
    this.lastMicroseconds = Math.max(Date.now() * 1000, this.lastMicroseconds + 1);
    const milliseconds = Math.floor(this.lastMicroseconds / 1000);
    const rest = String(this.lastMicroseconds % 1000).padStart(3, '0');
    return `${new Date(milliseconds).toISOString().slice(0, -1)}${rest}Z`;
  }

  /** Stores all changes at once; live listeners hear of them before anybody reacts to them. */
  commit(commit: Commit, uid?: string): void {
    const { project, changes } = commit;
    for (const { path, after } of changes) this.put(project, path, after);
    for (const listener of this.commitListeners) listener(commit);
    for (const listener of this.changeListeners) {
      for (const { path, before, after } of changes) {
        try {
          listener({ project, path, before: decode(before), after: decode(after), uid });
        } catch (error) {
          console.error(`firestore: the reaction to a change of ${path} failed: ${error}`);
        }
      }
    }
  }

  onCommit(listener: (commit: Commit) => void): () => void {
    this.commitListeners.add(listener);
    return () => this.commitListeners.delete(listener);
  }

  private put(project: string, path: string, document?: StoredDocument) {
    const { collection, id } = splitPath(path);
    const key = `${project}/${collection}`;
    const documents: Collection = this.collections.get(key) ?? new Map();
    if (document) documents.set(id, document);
    else documents.delete(id);
    if (documents.size > 0) this.collections.set(key, documents);
    else this.collections.delete(key);
  }
}
