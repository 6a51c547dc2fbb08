/*
 * Keeps one client's listeners up to date over a channel. Adding a target announces it, waits for
 * faults, checks access, sends the present documents and then marks the target as current; from
 * then on each commit in the store is passed to it. The map of targets is the shared state: an id
 * missing from it means that the listener has ended, even if its answer is still being prepared.
 */
import type { Failures } from '../failures';
import type { Database } from './database';
import { waitForFailure } from './faults';
import { isRecord, type Json, listOf, recordOf } from './json';
import { parseQuery, type Query, runQuery } from './query';
import { permissionDenied, RpcError } from './rpcError';
import type { Access } from './rules';
import type { Commit, DocumentChange, StoredDocument } from './store';
import type { Channel } from './webChannel';
import { pathOfName } from './writes';

interface Target {
  /** Says what the commit changed for this target. */
  follow(commit: Commit): void;
}

/** A listener whose answer is still to come. */
const IDLE: Target = { follow() {} };

/**
 * The resume token is merely the encoded read time. When a client sends one back, its presence
 * alone matters, not its content.
 */
const token = (time: string) => Buffer.from(time).toString('base64');

/** Errors that a client takes as final for a listener; after any other it tries again. */
const FINAL = new Set(['INVALID_ARGUMENT', 'NOT_FOUND', 'PERMISSION_DENIED', 'UNIMPLEMENTED']);

/** One client's live listeners: each target is a document or a query. */
export class ListenStream {
  private readonly targets = new Map<number, Target>();
  private readonly stopFollowing: () => void;

  constructor(
    private readonly database: Database,
    private readonly access: Access,
    private readonly channel: Channel,
    private readonly failures: Failures,
  ) {
    // The subscription starts here and lasts until close(), which the owner must call or the store
    // goes on reporting commits to this stream.
    this.stopFollowing = database.store.onCommit(commit => this.follow(commit));
  }

  /**
   * A removal is handled before an addition in the same message. Errors that add() does not settle
   * itself go to the channel and so concern the whole stream, not one listener.
   */
  async receive(message: unknown): Promise<void> {
    const { addTarget, removeTarget } = recordOf(message);
    if (removeTarget !== undefined) {
      this.targets.delete(Number(removeTarget));
      this.sendChange('REMOVE', [Number(removeTarget)]);
    }
    // Not awaited: a slow answer to one listener holds up no other.
    if (isRecord(addTarget)) {
      this.add(Number(addTarget.targetId), addTarget).catch(error => this.channel.fail(error));
    }
  }

  close() {
    this.stopFollowing();
    // An add() still waiting then finds its id gone and starts nothing.
    this.targets.clear();
  }

  private async add(id: number, request: Json) {
    // Entered before the first await, so that a removal during the wait can be noticed and commits
    // meanwhile find a target that does nothing.
    this.targets.set(id, IDLE);
    this.sendChange('ADD', [id]);
    let subject = `target ${id}`;
    try {
      const { path, start } = this.parse(id, request);
      subject = path;
      await waitForFailure(this.failures, 'read', path, this.channel);
      if (!this.access.canRead(path)) throw permissionDenied();
      // The client may have removed the target during the wait; without this check it would come
      // back to life.
      if (!this.targets.has(id)) return;
      // The client may still hold documents that have left the result while it was away.
      if (request.resumeToken || request.readTime) this.sendChange('RESET', [id]);
      // start() sends the present documents and returns the follower without awaiting, so no
      // commit can slip in between the first result and the first change.
      this.targets.set(id, start());
      const time = this.database.store.tick();
      this.sendChange('CURRENT', [id], time);
      this.sendChange('NO_CHANGE', [], time);
    } catch (error) {
      // A final error ends this listener alone. Others, such as an UNAVAILABLE that was asked for,
      // are thrown on and fail the channel.
      if (!(error instanceof RpcError) || !FINAL.has(error.rpcStatus)) throw error;
      this.targets.delete(id);
      this.channel.log(`firestore: listening to ${subject}: ${error}`);
      this.channel.send({
        targetChange: {
          targetChangeType: 'REMOVE',
          targetIds: [id],
          cause: { code: error.grpcCode, message: error.message },
        },
      });
    }
  }

  /**
   * Works out the path without sending anything, so that access can be checked before start()
   * reveals a document. Of a list of documents only the first is followed.
   */
  private parse(id: number, request: Json): { path: string; start(): Target } {
    const { root } = this.database;
    if (isRecord(request.documents)) {
      const path = pathOfName(root, listOf(request.documents.documents)[0]);
      return { path, start: () => this.followDocument(id, path) };
    }
    const { parent, structuredQuery } = recordOf(request.query);
    // Cuts the root and its slash off the parent: the root followed by "/companies/7" gives
    // "companies/7", and the root alone gives nothing.
    const query = parseQuery(root, String(parent ?? root).slice(root.length + 1), structuredQuery);
    return { path: query.collection, start: () => this.followQuery(id, query) };
  }

  private followDocument(id: number, path: string): Target {
    const document = this.database.store.get(this.database.project, path);
    // A missing document is reported too, so the client learns that it does not exist instead of
    // waiting for it.
    if (document) this.sendDocument(id, document);
    else this.sendGone(id, path, this.database.store.tick());
    return {
      follow: ({ changes, time }) => {
        const change = changes.find(c => c.path === path);
        if (change?.after) this.sendDocument(id, change.after);
        else if (change) this.sendGone(id, path, time);
      },
    };
  }

  private followQuery(id: number, query: Query): Target {
    const { store, project } = this.database;
    const run = () => runQuery(store.documents(project, query.collection), query);
    const isWindow = query.offset > 0 || query.limit !== Number.POSITIVE_INFINITY;
    // The paths that the client holds for this query; each follower must keep them in step with
    // what it sends.
    let shown = new Set<string>();
    for (const document of run()) {
      shown.add(document.path);
      this.sendDocument(id, document);
    }

    // A document that still exists has merely left this result; one without a later state was
    // deleted, and the client is told so.
    const leave = ({ path, after }: Pick<DocumentChange, 'path' | 'after'>, time: string) => {
      if (after) this.sendRemoved(id, path, time);
      else this.sendGone(id, path, time);
    };

    /** Without a limit only the changed documents can enter or leave the result. */
    const followAll = (changes: DocumentChange[], time: string) => {
      for (const change of changes) {
        const { path, after } = change;
        if (after && query.matches(after)) {
          shown.add(path);
          // Sent whether the document is new to the result or was already in it, since its content
          // has changed either way.
          this.sendDocument(id, after);
        } else if (shown.delete(path)) {
          leave(change, time);
        }
      }
    };

    /** With a limit a change can also push others out or let them in. */
    const followWindow = (changes: DocumentChange[], time: string) => {
      // With a limit of 2 and a, b shown, a new document n sorting first makes the result n, a.
      // Then b leaves although the commit did not touch it, n is sent, and a is not sent again.
      const changed = new Map(changes.map(change => [change.path, change]));
      const documents = run();
      const next = new Set(documents.map(({ path }) => path));
      for (const path of shown) {
        if (!next.has(path)) {
          // A document pushed out by others is not among the changes, so its present state comes
          // from the store.
          leave(changed.get(path) ?? { path, after: store.get(project, path) }, time);
        }
      }
      for (const document of documents) {
        if (!shown.has(document.path) || changed.has(document.path))
          this.sendDocument(id, document);
      }
      // Must come last, because both loops compare with the previous result.
      shown = next;
    };

    return {
      follow({ changes, time }) {
        const own = changes.filter(({ path }) => isIn(query.collection, path));
        // Commits that touch other collections do not make the query run again.
        if (own.length > 0) (isWindow ? followWindow : followAll)(own, time);
      },
    };
  }

  private follow(commit: Commit) {
    if (commit.project !== this.database.project) return;
    // The count of sent messages tells whether any target had something to say; if none had, the
    // closing message is left out as well.
    const sent = this.channel.sentCount;
    for (const target of this.targets.values()) target.follow(commit);
    // The client shows nothing before it hears that the changes are complete.
    if (this.channel.sentCount > sent) this.sendChange('NO_CHANGE', [], this.database.store.tick());
  }

  private sendDocument(id: number, document: StoredDocument) {
    this.channel.send({
      documentChange: { document: this.database.toWire(document), targetIds: [id] },
    });
  }

  private sendRemoved(id: number, path: string, readTime: string) {
    const document = this.database.nameOf(path);
    this.channel.send({ documentRemove: { document, removedTargetIds: [id], readTime } });
  }

  private sendGone(id: number, path: string, readTime: string) {
    const document = this.database.nameOf(path);
    this.channel.send({ documentDelete: { document, removedTargetIds: [id], readTime } });
  }

  private sendChange(targetChangeType: string, targetIds: number[], readTime?: string) {
    // Without a read time this is undefined, and spreading it adds no fields.
    const when = readTime && { readTime, resumeToken: token(readTime) };
    this.channel.send({ targetChange: { targetChangeType, targetIds, ...when } });
  }
}

function isIn(collection: string, path: string) {
  // For "companies" this accepts "companies/7" but not "companies/7/leads/x", which has a further
  // slash and belongs to a subcollection.
  return path.startsWith(`${collection}/`) && !path.includes('/', collection.length + 1);
}
