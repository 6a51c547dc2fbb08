/** Where the remote values come from. */
export interface RemoteConfigSource {
  /** Gets the newest values and puts them in force. */
  fetchAndActivate(): Promise<void>;
  /** The value in force; undefined while the source has none. */
  getValue(key: string): string | undefined;
  getAll(): Record<string, string>;
}
