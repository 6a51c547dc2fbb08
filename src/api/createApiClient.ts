import { type ApiResponse, type HttpSettings, sendRequest } from '@/services/http';
import {
  createFinalURL,
  defaultSerializer,
  type QuerySerializer,
  type RequestParams,
} from './createFinalURL';
import { fixedHeaders } from './fixedHeaders';

export interface ApiClientOptions {
  baseUrl?: string;
  /** Asked anew for every request that has no "Authorization" header of its own. */
  getBearerToken?: () => Promise<string | null | undefined>;
  httpConfig?: Omit<HttpSettings, 'headers'>;
}

export interface ApiRequestOptions {
  params?: RequestParams;
  body?: unknown;
  querySerializer?: QuerySerializer;
}

type Placeholder<Path> = Path extends `${string}{${infer Name}}${infer Rest}`
  ? Name | Placeholder<Rest>
  : never;

/** Each `{placeholder}` of the path needs its value. */
type Send = <Path extends string>(
  pathTemplate: Path,
  options: ApiRequestOptions &
    ([Placeholder<Path>] extends [never]
      ? unknown
      : { params: { path: Record<Placeholder<Path>, string | number> } }),
  settings?: HttpSettings,
) => Promise<ApiResponse>;

export type ApiClient = Record<
  'get' | 'put' | 'post' | 'delete' | 'options' | 'head' | 'patch',
  Send
>;

const hasAuthorization = (headers: Record<string, string>) =>
  Object.keys(headers).some(name => name.toLowerCase() === 'authorization');

/** Everything that the app's back ends see alike: headers, bearer token and the form of addresses. */
export function createApiClient({
  baseUrl,
  getBearerToken,
  httpConfig,
}: ApiClientOptions = {}): ApiClient {
  const sendWith =
    (method: string, sendsBody = false): Send =>
    async (pathTemplate, { params = {}, body, querySerializer = defaultSerializer }, settings) => {
      const url = createFinalURL(pathTemplate, { baseUrl, params, querySerializer });
      const headers: Record<string, string> = {
        ...fixedHeaders,
        ...settings?.headers,
        ...params.header,
      };
      if (getBearerToken && !hasAuthorization(headers)) {
        const token = await getBearerToken();
        if (!token) throw new Error('getBearerToken() must return a token');
        headers.Authorization = `Bearer ${token}`;
      }
      return sendRequest({
        ...httpConfig,
        ...settings,
        method,
        url,
        headers,
        body: sendsBody && body !== undefined ? JSON.stringify(body) : undefined,
      });
    };

  return {
    get: sendWith('GET'),
    put: sendWith('PUT', true),
    post: sendWith('POST', true),
    delete: sendWith('DELETE'),
    options: sendWith('OPTIONS'),
    head: sendWith('HEAD'),
    patch: sendWith('PATCH', true),
  };
}
