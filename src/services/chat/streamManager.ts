import type { Channel, StreamChat } from 'stream-chat';
import { chatApi } from '@/api';
import { config } from '@/config';
import { createQueue } from '@/services/queue';
import { captureException } from '@/services/telemetry';
import { isChannelGone } from './channels';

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

const getToken = async () => (await chatApi.getChatToken()).data.accessToken;

async function createClient(): Promise<StreamChat> {
  // Only members who chat load this code.
  const { StreamChat } = await import('stream-chat');
  return new StreamChat(config.streamApiKey, {
    baseURL: config.localServicesUrl && `${config.localServicesUrl}/chat`,
    // Without it, disconnecting while the socket reconnects leaves a second socket open.
    enableWSFallback: true,
    timeout: REQUEST_TIME_LIMIT,
  });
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

  connect = (user: ChatUser) =>
    this.enqueue(async () => {
      if (this.connection.client) return;
      this.change({ state: StreamConnectionState.Connecting });
      try {
        const client = await createClient();
        await client.connectUser(user, getToken);
        client.on(event => {
          if (isChannelGone(event)) this.forgetChannel(event.cid);
        });
        this.change({ state: StreamConnectionState.Connected, client });
      } catch (error) {
        captureException(error);
        this.change({ state: StreamConnectionState.Disconnected });
      }
    });

  disconnect = () =>
    this.enqueue(async () => {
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
