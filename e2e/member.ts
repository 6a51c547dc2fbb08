import { test as base, expect, type Locator, type Page } from '@playwright/test';
import { decodeFields, encodeFields, type Fields, type ValueMap } from '../local/firestore/values';
import { APP_PORT, WEB_EDITION_PORT } from '../scripts/ports';

const CONTROL_DESK = 'http://localhost:28480/local';
const FIRESTORE = 'http://localhost:8080/v1/projects';

/** What a test wants to be different from an ordinary active member. */
export interface MemberSettings {
  vettingCode?: number;
  company?: object;
  companyV2?: object;
  claims?: object;
}

export async function controlDesk<T>(method: string, path: string, body?: object): Promise<T> {
  const response = await fetch(CONTROL_DESK + path, {
    method,
    headers: { 'Content-Type': 'application/json' },
    ...(body ? { body: JSON.stringify(body) } : {}),
  });
  const text = await response.text();
  if (!response.ok) throw new Error(`${method} ${path}: ${response.status} ${text}`);
  return (text ? JSON.parse(text) : undefined) as T;
}

interface Received {
  service: string;
  method: string;
  path: string;
  body?: unknown;
  record?: { name?: string; params?: Record<string, unknown> };
}

/** A member made for one test, with what the outside world knows about the company. */
export class Member {
  private constructor(
    readonly email: string,
    readonly password: string,
    readonly uid: string,
    readonly companyId: number,
    private readonly project: string,
  ) {}

  static async create(settings: MemberSettings = {}) {
    const { projects } = await controlDesk<{ projects: { main: string } }>('GET', '');
    const made = await controlDesk<Member>('POST', '/members', settings);
    return new Member(made.email, made.password, made.uid, made.companyId, projects.main);
  }

  /** The same member, reading and writing the documents of another Firebase project. */
  inProject(project: string) {
    return new Member(this.email, this.password, this.uid, this.companyId, project);
  }

  /** The fields of a stored document of the main project. */
  async read(path: string): Promise<Fields | undefined> {
    const response = await this.document(path, 'GET');
    if (response.status === 404) return undefined;
    const { fields = {} } = (await response.json()) as { fields?: ValueMap };
    return decodeFields(fields);
  }

  /** Writes as the back end would: the named fields replace the stored ones. */
  async write(path: string, fields: Fields) {
    const mask = Object.keys(fields).map(name => `updateMask.fieldPaths=${name}`);
    const response = await this.document(`${path}?${mask.join('&')}`, 'PATCH', {
      fields: encodeFields(fields),
    });
    if (!response.ok) throw new Error(`Writing ${path}: ${await response.text()}`);
  }

  async remove(path: string) {
    const response = await this.document(path, 'DELETE');
    if (!response.ok) throw new Error(`Deleting ${path}: ${await response.text()}`);
  }

  private document(path: string, method: string, body?: object) {
    return fetch(`${FIRESTORE}/${this.project}/databases/(default)/documents/${path}`, {
      method,
      headers: { Authorization: 'Bearer owner', 'Content-Type': 'application/json' },
      ...(body ? { body: JSON.stringify(body) } : {}),
    });
  }

  /** Everything that the services received from this company's app. */
  received() {
    return controlDesk<Received[]>('GET', `/requests?companyId=${this.companyId}`);
  }

  /** The analytics events that reached the given sink, by name. */
  async events(sink = 'firebase') {
    const requests = await this.received();
    return requests.filter(({ service }) => service === sink).map(({ record }) => record?.name);
  }

  tapPush(messageId: string, data: object) {
    return controlDesk('POST', '/push', { companyId: this.companyId, messageId, data });
  }

  openLink(url: string) {
    return controlDesk('POST', '/link', { companyId: this.companyId, url });
  }
}

export const failNext = (failure: {
  service: string;
  path?: string;
  status?: number;
  delayMs?: number;
  drop?: boolean;
  loseAnswer?: boolean;
  times?: number;
  only?: 'read' | 'write';
}) => controlDesk('POST', '/failures', failure);

/** Firestore refuses the next request for that path, as its rules would. */
export const denyNext = (path: string) => failNext({ service: 'firestore', path, status: 403 });

/** The same for the next write: a read that happens to come first can't use the refusal up. */
export const denyNextWrite = (path: string) =>
  failNext({ service: 'firestore', path, status: 403, only: 'write' });

/** Goes through the identity server's page, as a member does. */
export async function signIn(page: Page, member: Pick<Member, 'email' | 'password'>) {
  await page.goto('/');
  await logIn(page, member);
}

/** The same from the welcome screen of an app that is running already. */
export async function logIn(page: Page, member: Pick<Member, 'email' | 'password'>) {
  const opened = page.waitForEvent('popup');
  await page.getByText('Log in', { exact: true }).click();
  const identity = await opened;
  await identity.locator('[name=email]').fill(member.email);
  await identity.locator('[name=password]').fill(member.password);
  await identity.getByRole('button', { name: 'Sign in' }).click();
}

/** Remote configuration for this page alone, so that journeys with other values run beside it. */
export async function setRemoteConfig(page: Page, values: Record<string, string>) {
  await page.route('**/remote-config', async route => {
    const response = await route.fetch();
    await route.fulfill({ response, json: { ...(await response.json()), ...values } });
  });
}

/** Pulls a list down to refresh it. */
export async function pullDown(list: Locator) {
  const finger = (clientY: number) => [{ identifier: 0, clientX: 100, clientY }];
  const [down, up] = [finger(200), finger(400)];
  await list.dispatchEvent('touchstart', { touches: down, changedTouches: down });
  await list.dispatchEvent('touchend', { touches: [], changedTouches: up });
}

/** A journey of the web edition says so: `test.use({ edition: 'web' })`. */
export const test = base.extend<{ edition: 'android' | 'web' }>({
  edition: ['android', { option: true }],
  async baseURL({ edition }, use) {
    // `npm test` serves both editions; `npm start` one of them, on the first port.
    const running = process.env.BWK_RUNNING_EDITION;
    base.skip(!!running && running !== edition, `Needs the ${edition} edition.`);
    await use(`http://localhost:${running || edition === 'android' ? APP_PORT : WEB_EDITION_PORT}`);
  },
  /** A journey keeps the code that it began with: the development server sends every edit to open pages. */
  async context({ context }, use) {
    await context.routeWebSocket(/\/hot$/, () => {});
    await use(context);
  },
});

export { expect };
