import { randomUUID } from 'expo-crypto';
import { config } from '@/config';
import { sendRequest } from '@/services/http';
import type { Messaging, PushMessage } from './messaging.types';

/** A browser has no pushes of its own: the local services deliver them, and links, by this token. */
const TOKEN_KEY = 'localPushToken';

function makeToken() {
  const token = `local-${randomUUID()}`;
  localStorage.setItem(TOKEN_KEY, token);
  return token;
}

const localToken = () => localStorage.getItem(TOKEN_KEY) ?? makeToken();
const pushUrl = (page: string) => `${config.localServicesUrl}/push/${localToken()}/${page}`;

interface StartedBy {
  notification?: PushMessage;
  link?: string;
}

let startLoad: Promise<StartedBy> | undefined;
function loadStartedBy(): Promise<StartedBy> {
  // The local services tell what started the app only once, so both readers share one request.
  startLoad ??= config.localServicesUrl
    ? sendRequest({ method: 'GET', url: pushUrl('initial') }).then(
        ({ data }) => data as StartedBy,
        () => ({}),
      )
    : Promise.resolve({});
  return startLoad;
}

const pushListeners = new Set<(message: PushMessage) => void>();
const linkListeners = new Set<(url: string) => void>();
let events: EventSource | undefined;

function connect() {
  events?.close();
  events = undefined;
  if (!config.localServicesUrl || pushListeners.size + linkListeners.size === 0) return;
  events = new EventSource(pushUrl('events'));
  events.addEventListener('push', ({ data }) => {
    for (const listener of pushListeners) listener(JSON.parse(data));
  });
  events.addEventListener('link', ({ data }) => {
    for (const listener of linkListeners) listener(JSON.parse(data).url);
  });
}

function subscribe<Listener>(listeners: Set<Listener>, listener: Listener) {
  listeners.add(listener);
  if (!events) connect();
  return () => {
    listeners.delete(listener);
    if (pushListeners.size + linkListeners.size === 0) connect();
  };
}

const hasPushes = async () => !!config.localServicesUrl;

export const messaging: Messaging = {
  checkPushNotificationsPermission: hasPushes,
  requestPushNotificationsPermission: hasPushes,
  getToken: async () => (config.localServicesUrl ? localToken() : null),
  async renewToken() {
    if (!config.localServicesUrl) return null;
    const token = makeToken();
    connect();
    return token;
  },
  setBackgroundMessageHandler() {},
  getInitialNotification: async () => (await loadStartedBy()).notification ?? null,
  onNotificationOpenedApp: listener => subscribe(pushListeners, listener),
  getInitialLink: async () => (await loadStartedBy()).link ?? null,
  onLink: listener => subscribe(linkListeners, listener),
};
