import { pickFields } from './fieldPath';
import type { FirestoreStore, StoredDocument } from './store';

/** The documents of one project, and how they are called outside. */
export class Database {
  readonly root: string;

  constructor(
    readonly store: FirestoreStore,
    readonly project: string,
  ) {
    this.root = `projects/${project}/databases/(default)/documents`;
  }

  nameOf(path: string) {
    return `${this.root}/${path}`;
  }

  get(path: string) {
    return this.store.get(this.project, path);
  }

  documents(collection: string) {
    return this.store.documents(this.project, collection);
  }

  /** A document in the form in which it travels, with all fields or only some. */
  toWire({ path, fields, createTime, updateTime }: StoredDocument, only?: string[][]) {
    return {
      name: this.nameOf(path),
      fields: only ? pickFields(fields, only) : fields,
      createTime,
      updateTime,
    };
  }
}
