import { documentPath, type PathDescriptor } from './descriptor';
import { type DocumentSnapshot, type Listener, onDocumentSnapshot } from './operations';

interface SharedListener {
  readers: Set<Listener<DocumentSnapshot>>;
  latest?: DocumentSnapshot;
  stop(): void;
}

const listeners = new Map<string, SharedListener>();

function startListener(key: string, descriptor: PathDescriptor, appName?: string) {
  const readers: SharedListener['readers'] = new Set();
  const shared: SharedListener = {
    readers,
    stop: onDocumentSnapshot(
      {
        ...descriptor,
        onNext(snapshot) {
          shared.latest = snapshot;
          for (const reader of readers) reader.onNext(snapshot);
        },
        onError(error) {
          // Firestore has ended the listener: whoever comes next starts a new one.
          if (listeners.get(key) === shared) listeners.delete(key);
          for (const reader of readers) reader.onError(error);
        },
      },
      appName,
    ),
  };
  listeners.set(key, shared);
  return shared;
}

/** Follows a document. Everybody who reads it shares one listener, which ends with the last of them. */
export function followDocument(
  descriptor: PathDescriptor,
  appName: string | undefined,
  reader: Listener<DocumentSnapshot>,
): () => void {
  const path = documentPath(
    descriptor,
    'Document query should contain an even number of segments!',
  );
  const key = `${appName ?? ''}:${path}`;
  const shared = listeners.get(key) ?? startListener(key, descriptor, appName);
  shared.readers.add(reader);
  if (shared.latest) reader.onNext(shared.latest);
  return () => {
    shared.readers.delete(reader);
    if (shared.readers.size > 0) return;
    shared.stop();
    if (listeners.get(key) === shared) listeners.delete(key);
  };
}
