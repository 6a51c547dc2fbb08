/** The few pieces of the library that the identity server touches; it comes without types. */
declare module 'oidc-provider' {
  import type { IncomingMessage, ServerResponse } from 'node:http';

  export interface Context {
    method: string;
    path: string;
    /**
     * The prefix that the middleware takes off `path`; the library needs it to build full
     * addresses.
     */
    mountPath: string;
    query: Record<string, unknown>;
    status: number;
    type: string;
    body: unknown;
    req: IncomingMessage;
    res: ServerResponse;
    /**
     * Optional, as are the fields within, so the middleware reads it with `?.` after the library
     * has handled the request.
     */
    oidc?: {
      params?: Record<string, string>;
      entities?: { Account?: { accountId: string } };
    };
    redirect(url: string): void;
  }

  export interface Grant {
    addOIDCScope(scope: string): void;
    addResourceScope(resource: string, scope: string): void;
    /**
     * Resolves to the grant's id, which the sign-in hands on as `consent.grantId`.
     */
    save(): Promise<string>;
  }

  export default class Provider {
    constructor(issuer: string, configuration: Record<string, unknown>);
    Grant: new (owner: {
      accountId: string;
      clientId: string;
    }) => Grant;
    /**
     * Declared down to the prototype because the identity server puts its own redirect check
     * there.
     */
    Client: { prototype: { redirectUriAllowed(uri: string): boolean } };
    use(middleware: (context: Context, next: () => Promise<void>) => Promise<void>): void;
    callback(): (request: IncomingMessage, response: ServerResponse) => Promise<void>;
    interactionDetails(
      request: IncomingMessage,
      response: ServerResponse,
    ): Promise<{ params: Record<string, string> }>;
    /**
     * Stores the outcome of the sign-in and resolves to the address where the browser must go on.
     */
    interactionResult(
      request: IncomingMessage,
      response: ServerResponse,
      result: Record<string, unknown>,
    ): Promise<string>;
  }
}
