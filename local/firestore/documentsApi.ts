/*
 * Answers plain HTTP requests about documents by turning each into a call and passing it to the
 * handler for its HTTP method and its kind of path. Handlers check a read through the call before
 * they fetch data, and hand every change to the shared write function as a list of writes, even a
 * single one. Success becomes a reply with status 200; failures are thrown as errors and left to
 * the caller.
 */
import type { Failures } from '../failures';
import { type LocalRequest, Reply } from '../http';
import { Database } from './database';
import { waitForFailure } from './faults';
import { parseFieldPath } from './fieldPath';
import { type Json, listOf, recordOf, recordsOf } from './json';
import { parseCount, parseQuery, runQuery } from './query';
import { invalidArgument, permissionDenied, RpcError } from './rpcError';
import { type Access, accessOf } from './rules';
import type { FirestoreStore } from './store';
import { compareText } from './values';
import { write } from './writeStream';
import { pathOfName } from './writes';

function decodePath(path: string) {
  try {
    // Decoding comes after the address has been split at the colon, so an encoded colon stays part
    // of an id and does not start a method name.
    return path.split('/').map(decodeURIComponent).join('/');
  } catch {
    // decodeURIComponent throws a URIError for input such as "%"; here it becomes an error about
    // the argument.
    throw invalidArgument('The path is not properly encoded.');
  }
}

/** A plain request about the documents of one project. */
class Call {
  readonly database: Database;
  readonly access: Access;
  /** Below the database: a document, a collection, or nothing for the whole. */
  readonly path: string;
  /** What follows the colon, as in ":commit". */
  readonly method: string;

  constructor(
    readonly request: LocalRequest,
    store: FirestoreStore,
    readonly failures: Failures,
  ) {
    // The route must supply the project; nothing here checks for it.
    const project = request.params.project!;
    this.database = new Database(store, project);
    this.access = accessOf(request.raw.headers.authorization, project);
    // "/documents/companies/1" gives the rest "companies/1" and no method; "/documents:commit"
    // gives no rest and the method "commit". Groups that took no part are undefined and fall back
    // to empty text.
    const { rest = '', method = '' } =
      /\/documents(?:\/(?<rest>[^:]*))?(?::(?<method>\w+))?$/.exec(request.url.pathname)?.groups ??
      {};
    this.method = method;
    this.path = decodePath(rest);
    // A final slash would add an empty segment and make the collection "companies/" count as a
    // document.
    if (this.path.endsWith('/')) throw invalidArgument('The path ends with a "/".');
  }

  /**
   * Collections and documents alternate along a path, so an even number of segments is a document:
   * "companies/1" has two, "companies/1/leads" has three and is a collection.
   */
  get isDocument() {
    return this.path !== '' && this.path.split('/').length % 2 === 0;
  }

  params(name: string) {
    return this.request.url.searchParams.getAll(name);
  }

  /**
   * A getter, because waitForFailure asks again after a delay, when the caller may have gone.
   */
  get isClosed() {
    return this.request.raw.socket.destroyed;
  }

  drop() {
    this.request.raw.socket.destroy();
  }

  /**
   * Must be awaited before any data is fetched. The fault comes before the check of rights, so it
   * also strikes a path that the caller may not read.
   */
  async read(path: string) {
    await waitForFailure(this.failures, 'read', path, this);
    if (!this.access.canRead(path)) throw permissionDenied();
  }

  write(writes: Json[]) {
    return write(this.database, this.access, this.failures, writes, this);
  }

  /** The fields named by a mask such as "mask.fieldPaths"; nothing without a mask. */
  mask(name: string) {
    const paths = this.params(name);
    return paths.length > 0 ? paths.map(parseFieldPath) : undefined;
  }

  /** A document that has just been written. */
  current(path: string) {
    // Relies on a write of this path having just succeeded; there is no answer here for a missing
    // document.
    return this.database.toWire(this.database.get(path)!, this.mask('mask.fieldPaths'));
  }
}

async function batchGet(call: Call) {
  const { documents } = await call.request.json();
  const { database } = call;
  const paths = listOf(documents).map(n => pathOfName(database.root, n));
  // One path that may not be read fails the whole request, before any document has been looked up.
  for (const path of paths) await call.read(path);
  // No await follows, so all documents come from the same state of the store and share one read
  // time. Answers keep the order of the request, repeated names included.
  const readTime = database.store.tick();
  return paths.map(path => {
    const document = database.get(path);
    return document
      ? { found: database.toWire(document), readTime }
      : { missing: database.nameOf(path), readTime };
  });
}

async function commit(call: Call) {
  const { writes } = await call.request.json();
  return call.write(recordsOf(writes));
}

async function find(call: Call, structuredQuery: unknown) {
  const { database } = call;
  // Parsing comes first because it yields the collection whose read access is then checked.
  const query = parseQuery(database.root, call.path, structuredQuery);
  await call.read(query.collection);
  return { query, documents: runQuery(database.documents(query.collection), query) };
}

async function query(call: Call) {
  const { structuredQuery } = await call.request.json();
  const { query: parsed, documents } = await find(call, structuredQuery);
  const readTime = call.database.store.tick();
  // An empty result still gives one entry, which carries the read time.
  if (documents.length === 0) return [{ readTime }];
  return documents.map(document => ({
    document: call.database.toWire(document, parsed.fields),
    readTime,
  }));
}

async function aggregate(call: Call) {
  const { structuredAggregationQuery } = await call.request.json();
  const { aggregations, structuredQuery } = recordOf(structuredAggregationQuery);
  const { documents } = await find(call, structuredQuery);
  const aggregateFields: Json = {};
  for (const { alias, count } of recordsOf(aggregations)) {
    if (!count) throw new RpcError('UNIMPLEMENTED', 'Aggregations other than a count');
    // Without "upTo" the limit is infinite. With 5 matching documents and an "upTo" of 3 the
    // result is "3", sent as text like every integer value.
    const limit = parseCount(recordOf(count).upTo, Number.POSITIVE_INFINITY);
    aggregateFields[String(alias)] = { integerValue: String(Math.min(documents.length, limit)) };
  }
  return [{ result: { aggregateFields }, readTime: call.database.store.tick() }];
}

async function getDocument(call: Call) {
  // Access is checked before existence, so a caller without the right is refused whether or not
  // the document exists.
  await call.read(call.path);
  const document = call.database.get(call.path);
  if (!document) {
    throw new RpcError('NOT_FOUND', `Document "${call.database.nameOf(call.path)}" not found.`);
  }
  return call.database.toWire(document, call.mask('mask.fieldPaths'));
}

const DEFAULT_PAGE_SIZE = 300;

/** A page token is the id of the last document of the page before. */
async function listDocuments(call: Call) {
  await call.read(call.path);
  // "companies/7/leads" splits into the parent "companies/7" and the collection "leads". For
  // "companies" the index is -1, which gives an empty parent and the whole path as the collection.
  const slash = call.path.lastIndexOf('/');
  const parsed = parseQuery(call.database.root, call.path.slice(0, Math.max(slash, 0)), {
    from: [{ collectionId: call.path.slice(slash + 1) }],
  });
  // Ids are compared with the token, not looked up, so paging goes on even if the document it
  // names has been deleted meanwhile.
  const after = Buffer.from(call.params('pageToken')[0] ?? '', 'base64url').toString();
  const documents = runQuery(call.database.documents(call.path), parsed).filter(
    ({ id }) => compareText(id, after) > 0,
  );
  // A page size of 0 means the same as none: the default applies.
  const pageSize = parseCount(call.params('pageSize')[0], 0) || DEFAULT_PAGE_SIZE;
  const page = documents.slice(0, pageSize);
  // Exactly 300 documents at the default size fill one page without a token; 301 give a token for
  // the last one.
  const isMore = pageSize < documents.length;
  return {
    documents: page.map(document => call.database.toWire(document, call.mask('mask.fieldPaths'))),
    nextPageToken: isMore ? Buffer.from(page.at(-1)!.id).toString('base64url') : undefined,
  };
}

/** `currentDocument.exists` and `currentDocument.updateTime` of the address. */
function preconditionOf(call: Call) {
  const [exists] = call.params('currentDocument.exists');
  const [updateTime] = call.params('currentDocument.updateTime');
  // An absent parameter stays undefined, meaning no condition, while any text other than "true"
  // counts as false.
  return { exists: exists === undefined ? undefined : exists === 'true', updateTime };
}

async function patchDocument(call: Call) {
  const { fields } = await call.request.json();
  // The paths are passed on as text. Without any, the mask is left out and the write replaces the
  // whole document.
  const fieldPaths = call.params('updateMask.fieldPaths');
  await call.write([
    {
      update: { name: call.database.nameOf(call.path), fields },
      updateMask: fieldPaths.length > 0 ? { fieldPaths } : undefined,
      currentDocument: preconditionOf(call),
    },
  ]);
  return call.current(call.path);
}

async function createDocument(call: Call) {
  const { fields } = await call.request.json();
  const id = call.params('documentId')[0] ?? createId();
  const name = `${call.database.nameOf(call.path)}/${id}`;
  // The precondition makes the write fail if the id is taken, instead of overwriting that
  // document.
  await call.write([{ update: { name, fields }, currentDocument: { exists: false } }]);
  return call.current(`${call.path}/${id}`);
}

/**
 * A UUID without its hyphens has 32 hexadecimal digits, of which the first 20 are kept.
 */
const createId = () => crypto.randomUUID().replaceAll('-', '').slice(0, 20);

async function deleteDocument(call: Call) {
  await call.write([
    { delete: call.database.nameOf(call.path), currentDocument: preconditionOf(call) },
  ]);
  return {};
}

const METHODS: Record<string, (call: Call) => Promise<unknown>> = {
  'POST :batchGet': batchGet,
  'POST :commit': commit,
  'POST :runQuery': query,
  'POST :runAggregationQuery': aggregate,
  'GET document': getDocument,
  'PATCH document': patchDocument,
  'DELETE document': deleteDocument,
  'GET collection': listDocuments,
  'POST collection': createDocument,
};

/** Answers all plain requests: the client's own and those of the REST interface. */
export async function answerDocuments(
  request: LocalRequest,
  store: FirestoreStore,
  failures: Failures,
) {
  const call = new Call(request, store, failures);
  const subject = call.isDocument ? 'document' : 'collection';
  // A method after the colon takes precedence over the kind of path, so ":runQuery" is found below
  // a document as well as at the root.
  const method = METHODS[`${request.method} ${call.method ? `:${call.method}` : subject}`];
  if (!method) throw invalidArgument(`No such request: ${request.method} ${request.url.pathname}`);
  return new Reply(200, await method(call));
}
