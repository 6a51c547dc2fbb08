import type { Channel, ChannelAPIResponse, StreamChat } from 'stream-chat';
import { chatApi } from '@/api';
import { config } from '@/config';
import { createQueue } from '@/services/queue';
import { captureException } from '@/services/telemetry';
import { isChannelGone } from './channels';
import { growingPause } from './growingPause';

enum StreamConnectionState {
  Connecting = 'CONNECTING',
  Connected = 'CONNECTED',
  Disconnecting = 'DISCONNECTING',
  Disconnected = 'DISCONNECTED',
}

/** The company as homeowners see it in the chat. */
interface ChatUser {
  id: string;
  name?: string;
  image?: string;
}

declare module 'stream-chat' {
  interface CustomChannelData {
    /** The lead that the channel is about has the same. */
    correlationId?: string;
  }
  interface CustomUserData {
    type?: 'CONSUMER' | 'TRADE';
  }
}

interface Connection {
  state: StreamConnectionState;
  client?: StreamChat;
  /** By correlation id. A channel can't be used after its client has disconnected. */
  jobChannels: ReadonlyMap<string, Channel>;
}

/** The client's own three seconds are too few for a phone in a cellar. */
const REQUEST_TIME_LIMIT = 15_000;

/** The service's code for a token whose hour is over. */
const TOKEN_EXPIRED = 40;

const getToken = async () => (await chatApi.getChatToken()).data.accessToken;

async function createClient(): Promise<StreamChat> {
  // Only members who chat load this code.
  const { StreamChat } = await import('stream-chat');
  return new StreamChat(config.streamApiKey, {
    baseURL: config.localServicesUrl && `${config.localServicesUrl}/chat`,
    // Without it, disconnecting while the socket reconnects leaves a second socket open.
    enableWSFallback: true,
    // When the client's own recovery fails, nobody hears that the connection is back. So each open
    // channel reads itself anew.
    recoverStateOnReconnect: false,
    timeout: REQUEST_TIME_LIMIT,
  });
}

/** A late answer counts what was unread when it was asked for: what has been read since stays read. */
function keepRead(client: StreamChat, { channel, read = [] }: Partial<ChannelAPIResponse>) {
  const known = client.activeChannels[channel?.cid ?? '']?.state;
  const own = known?.read[client.userID ?? ''];
  const answered = read.find(({ user }) => user.id === client.userID);
  if (!own || !answered || new Date(answered.last_read) >= own.last_read) return;
  // The same reading, whose time the service tells a little differently.
  if (answered.last_read_message_id === own.last_read_message_id) return;
  answered.last_read = own.last_read.toISOString();
  answered.unread_messages = known.unreadCount;
}

async function openClient(user: ChatUser) {
  // The first token comes beforehand. Told of a failed one, the client gives up, yet asks again by
  // itself and then opens a socket that nothing closes: the company would look online for good.
  const [client, firstToken] = await Promise.all([createClient(), getToken()]);
  const unused = [firstToken];
  let latestToken = firstToken;
  let isRenewalLost = false;

  // The client keeps a failed renewal for good, and the chat would end. Given the old token, it goes
  // on asking, with growing pauses.
  async function renewToken() {
    try {
      latestToken = unused.pop() ?? (await getToken());
      isRenewalLost = false;
    } catch (error) {
      captureException(error);
      isRenewalLost = true;
    }
    return latestToken;
  }

  // The socket can wait for a new token. A request fails instead, so that the member hears of it,
  // and the next request asks for the token again.
  client.axiosInstance.interceptors.response.use(undefined, error => {
    if (!isRenewalLost || error.response?.data?.code !== TOKEN_EXPIRED) throw error;
    isRenewalLost = false;
    throw new Error('The chat token could not be renewed');
  });
  client.axiosInstance.interceptors.response.use(response => {
    for (const state of response.data.channels ?? [response.data]) keepRead(client, state);
    return response;
  });

  await client.connectUser(user, renewToken);
  return client;
}

/** The app's one connection to the chat service. */
class StreamManager {
  private connection: Connection = {
    state: StreamConnectionState.Disconnected,
    jobChannels: new Map(),
  };
  private readonly subscribers = new Set<() => void>();
  /** One after another, so that closing the app's screens while connecting disconnects afterwards. */
  private readonly enqueue = createQueue();
  /** Who should be connected, also after an attempt has failed. */
  private user?: ChatUser;
  private failures = 0;
  private nextTry?: ReturnType<typeof setTimeout>;

  getConnection = () => this.connection;

  subscribe = (onChange: () => void) => {
    this.subscribers.add(onChange);
    return () => {
      this.subscribers.delete(onChange);
    };
  };

  private change(change: Partial<Connection>) {
    this.connection = { ...this.connection, ...change };
    for (const onChange of this.subscribers) onChange();
  }

  connect = (user: ChatUser) => {
    this.user = user;
    return this.enqueue(async () => {
      if (this.connection.client || this.user !== user) return;
      clearTimeout(this.nextTry);
      this.change({ state: StreamConnectionState.Connecting });
      try {
        const client = await openClient(user);
        client.on(event => {
          if (isChannelGone(event)) this.forgetChannel(event.cid);
        });
        this.failures = 0;
        this.change({ state: StreamConnectionState.Connected, client });
      } catch (error) {
        captureException(error);
        this.change({ state: StreamConnectionState.Disconnected });
        this.nextTry = setTimeout(this.retry, growingPause(this.failures++));
      }
    });
  };

  /** Tries a failed connection again, before its pause is over. One that has stood is kept up by the client itself. */
  retry = () => {
    if (this.user) this.connect(this.user);
  };

  disconnect = () => {
    this.user = undefined;
    clearTimeout(this.nextTry);
    return this.enqueue(async () => {
      const { client } = this.connection;
      if (!client) return;
      this.change({
        state: StreamConnectionState.Disconnecting,
        client: undefined,
        jobChannels: new Map(),
      });
      await client.disconnectUser().catch(captureException);
      this.change({ state: StreamConnectionState.Disconnected });
    });
  };

  private forgetChannel(cid?: string) {
    const others = [...this.connection.jobChannels].filter(([, channel]) => channel.cid !== cid);
    this.change({ jobChannels: new Map(others) });
  }

  /** Finds the chats about these jobs, as far as they aren't known yet. */
  async loadJobChannels(companyId: number, correlationIds: string[]) {
    const { client, jobChannels } = this.connection;
    const unknownIds = correlationIds.filter(id => !jobChannels.has(id));
    if (!client || unknownIds.length === 0) return;

    const channels = await client.queryChannels({
      members: { $in: [String(companyId)] },
      correlationId: { $in: unknownIds },
    });
    if (client !== this.connection.client || channels.length === 0) return;
    this.change({
      jobChannels: new Map([
        ...this.connection.jobChannels,
        ...channels.map(channel => [channel.data!.correlationId!, channel] as const),
      ]),
    });
  }
}

export const streamManager = new StreamManager();
