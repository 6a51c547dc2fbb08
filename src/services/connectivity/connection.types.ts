export interface Connection {
  isConnected: boolean;
  /** The internet answers through it. Not yet known counts as no. */
  isInternetReachable: boolean;
}

/** Reports the connection soon after the call and on every change; gives back how to stop. */
export type WatchConnection = (listener: (connection: Connection) => void) => () => void;
