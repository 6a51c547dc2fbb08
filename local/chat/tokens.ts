import { createHmac, randomBytes } from 'node:crypto';
import { ChatError } from './errors';

const LIFETIME_SECONDS = 3600;
const secret = randomBytes(32);

const encode = (value: unknown) => Buffer.from(JSON.stringify(value)).toString('base64url');
const sign = (text: string) => createHmac('sha256', secret).update(text).digest('base64url');

export function createChatToken(userId: string) {
  const exp = Math.floor(Date.now() / 1000) + LIFETIME_SECONDS;
  const text = `${encode({ alg: 'HS256', typ: 'JWT' })}.${encode({ user_id: userId, exp })}`;
  return `${text}.${sign(text)}`;
}

export function userOfToken(token = ''): string {
  const [head, body = '', signature] = token.split('.');
  if (signature !== sign(`${head}.${body}`)) {
    throw new ChatError('signature', 'Token signature is invalid');
  }
  const { user_id, exp } = JSON.parse(Buffer.from(body, 'base64url').toString());
  if (exp * 1000 <= Date.now()) throw new ChatError('expired', 'Token has expired');
  return user_id;
}
