import { HttpError } from '../http';

/** The chat client decides by the code: 40 makes it ask for a new token and try again. */
const CODES = {
  input: [4, 400],
  missing: [16, 404],
  forbidden: [17, 403],
  expired: [40, 401],
  signature: [43, 401],
  connection: [46, 400],
} as const;

export class ChatError extends HttpError {
  constructor(kind: keyof typeof CODES, message: string) {
    const [code, StatusCode] = CODES[kind];
    super(StatusCode, message, { code, StatusCode, message });
  }
}
