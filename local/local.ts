import type { Accounts } from './accounts';
import type { Chat } from './chat/chat';
import type { Failures } from './failures';
import type { FirestoreStore } from './firestore/store';
import type { Identity } from './identity/service';
import type { Requests } from './requests';
import type { ObjectStore } from './storage/server';

/** What the back ends share. */
export interface Local {
  accounts: Accounts;
  chat: Chat;
  failures: Failures;
  identity: Identity;
  /** Where devices reach the services, such as "http://localhost:28480". */
  origin: string;
  /** Values set by hand; the app's own defaults fill the rest. */
  remoteConfig: Map<string, string>;
  requests: Requests;
  storage: ObjectStore;
  store: FirestoreStore;
}
