import type { LocalRequest, Service } from './http';

/** One thing that a service received. */
export interface Received {
  service: string;
  method: string;
  path: string;
  at: string;
  companyId?: number;
  status?: number;
  query?: Record<string, unknown>;
  body?: unknown;
  /** The analytics record that the request carried. */
  record?: unknown;
}

const LIMIT = 20_000;
const SECRET = /^(tok|.*token|password|authorization|code_verifier)$/i;

/** A copy in which secrets are hidden; an empty one stays, as it says that something was cleared. */
function withoutSecrets(value: unknown): unknown {
  if (Array.isArray(value)) return value.map(withoutSecrets);
  if (typeof value !== 'object' || value === null) return value;
  return Object.fromEntries(
    Object.entries(value).map(([key, inner]) => [
      key,
      SECRET.test(key) && inner ? '(hidden)' : withoutSecrets(inner),
    ]),
  );
}

/** A form is listed by its fields, so that the secret ones among them are found. */
async function bodyOf(request: LocalRequest) {
  const body = await request.recordedBody();
  const isForm = request.raw.headers['content-type']?.includes('x-www-form-urlencoded');
  return isForm && typeof body === 'string' ? Object.fromEntries(new URLSearchParams(body)) : body;
}

/** What the services received, newest last, for tests and curious developers. */
export class Requests {
  private received: Received[] = [];

  add(entry: Omit<Received, 'at'>) {
    this.received.push({
      ...(withoutSecrets(entry) as typeof entry),
      at: new Date().toISOString(),
    });
    if (this.received.length > LIMIT) this.received = this.received.slice(-LIMIT / 2);
  }

  async addRequest(service: Service, request: LocalRequest, status: number) {
    const query = Object.fromEntries(request.url.searchParams);
    this.add({
      service: service.name,
      method: request.method,
      path: request.url.pathname.slice(service.path.length),
      companyId: request.companyId,
      status,
      query: Object.keys(query).length > 0 ? query : undefined,
      body: await bodyOf(request),
    });
  }

  list(companyId?: number) {
    return companyId === undefined
      ? this.received
      : this.received.filter(entry => entry.companyId === companyId);
  }
}
