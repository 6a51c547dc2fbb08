import { reviewRoute } from '../accreditations/reviewRoute';
import { PORTS, type Ports, PROJECTS } from '../addresses';
import { homeownerRoutes } from '../chat/homeownerRoutes';
import { HttpError, type LocalRequest, type Service } from '../http';
import type { Local } from '../local';
import { createMember, type NewMember } from '../members';
import type { Pushes } from '../push/pushes';

const SERVICES = [
  'firestore',
  'auth',
  'storage',
  'trades',
  'identity',
  'members-private',
  'notification-settings',
  'member-data',
  'communications',
  'public-api',
  'campaigns',
  'pricing',
  'jobs-board',
  'chat',
  'remote-config',
  'telemetry',
  'videos',
];

const toText = (value: unknown) => (typeof value === 'string' ? value : JSON.stringify(value));

function required<T>(value: T | undefined, name: string): T {
  if (value === undefined || value === null) throw new HttpError(400, `"${name}" is missing`);
  return value;
}

async function companyIdOf(request: LocalRequest) {
  const { companyId } = await request.json();
  return Number(required(companyId, 'companyId'));
}

/** The control desk: how tests and demos set the scene. See README.md. */
export function createControlDesk(local: Local, pushes: Pushes, ports: Ports = PORTS): Service {
  const { accounts, failures, remoteConfig, requests } = local;

  return {
    name: 'local',
    path: '/local',
    isUnrecorded: true,
    routes: [
      ...homeownerRoutes(local),
      reviewRoute(local),
      [
        'GET',
        '',
        () => ({
          projects: PROJECTS,
          ports,
          accounts: accounts.seeded().map(({ email, password, uid, companyId, about }) => ({
            email,
            password,
            uid,
            companyId,
            about,
          })),
        }),
      ],
      [
        'POST',
        '/members',
        async request => {
          const created = createMember(local, (await request.json()) as NewMember);
          const { email, password, uid, companyId } = created;
          return { email, password, uid, companyId };
        },
      ],
      [
        'PUT',
        '/remote-config',
        async request => {
          for (const [key, value] of Object.entries(await request.json())) {
            if (value === null) remoteConfig.delete(key);
            else remoteConfig.set(key, toText(value));
          }
          return Object.fromEntries(remoteConfig);
        },
      ],
      [
        'GET',
        '/requests',
        request => {
          const companyId = request.url.searchParams.get('companyId');
          return requests.list(companyId === null ? undefined : Number(companyId));
        },
      ],
      [
        'POST',
        '/failures',
        async request => {
          const order = await request.json<Parameters<typeof failures.add>[0]>();
          const service = required(order.service, 'service');
          if (!SERVICES.includes(service)) {
            throw new HttpError(400, `"service" must be one of: ${SERVICES.join(', ')}`);
          }
          if (!order.status && !order.delayMs && !order.drop && !order.loseAnswer) {
            throw new HttpError(400, 'Give a "status", a "delayMs", "drop" or "loseAnswer"');
          }
          failures.add({ ...order, service });
          return undefined;
        },
      ],
      [
        'POST',
        '/push',
        async request => {
          const { messageId, data = {} } = await request.json<{
            messageId: string;
            data: object;
          }>();
          const push = { messageId: required(messageId, 'messageId'), data };
          return { delivered: pushes.push(await companyIdOf(request), push) };
        },
      ],
      [
        'POST',
        '/link',
        async request => {
          const { url } = await request.json<{ url: string }>();
          return { delivered: pushes.link(await companyIdOf(request), required(url, 'url')) };
        },
      ],
    ],
  };
}
