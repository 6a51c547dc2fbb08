import { z } from 'zod';
import { config } from '@/config';
import { getFirebaseAuthToken } from '@/services/firebase';
import { createApiClient } from './createApiClient';
import { parseData } from './parseData';

const ChatTokenResponseSchema = z.object({ accessToken: z.string() });

/** Hands out the tokens with which the company signs in to the chat service. */
class ChatApi {
  client = createApiClient({
    baseUrl: config.bapiUrl,
    getBearerToken: () => getFirebaseAuthToken(),
  });

  async getChatToken() {
    const response = await this.client.post('/v1/trade-app/trade/chat/token', {});
    return parseData(response, ChatTokenResponseSchema);
  }
}

export const chatApi = new ChatApi();
