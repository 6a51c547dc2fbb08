/** Texts that only this app may read, such as the identity tokens. */
export interface Secrets {
  read(key: string): Promise<string | null>;
  write(key: string, value: string): Promise<void>;
  remove(key: string): Promise<void>;
}
