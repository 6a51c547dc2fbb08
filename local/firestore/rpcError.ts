import { HttpError } from '../http';

/** The errors of the database, by name: the HTTP status and the number that streams use. */
const CODES = {
  INVALID_ARGUMENT: [400, 3],
  NOT_FOUND: [404, 5],
  ALREADY_EXISTS: [409, 6],
  PERMISSION_DENIED: [403, 7],
  RESOURCE_EXHAUSTED: [429, 8],
  FAILED_PRECONDITION: [400, 9],
  ABORTED: [409, 10],
  UNIMPLEMENTED: [501, 12],
  INTERNAL: [500, 13],
  UNAVAILABLE: [503, 14],
  UNAUTHENTICATED: [401, 16],
} as const;

export type RpcStatus = keyof typeof CODES;

/** An error in the form in which the database and its client speak of errors. */
export class RpcError extends HttpError {
  readonly grpcCode: number;

  constructor(
    readonly rpcStatus: RpcStatus,
    message: string,
  ) {
    const [code, grpcCode] = CODES[rpcStatus];
    super(code, message, { error: { code, message, status: rpcStatus } });
    this.grpcCode = grpcCode;
  }

  static fromHttpStatus(httpStatus: number, message: string) {
    const names = Object.keys(CODES) as RpcStatus[];
    return new RpcError(names.find(name => CODES[name][0] === httpStatus) ?? 'INTERNAL', message);
  }
}

export const invalidArgument = (message: string) => new RpcError('INVALID_ARGUMENT', message);

export const permissionDenied = () =>
  new RpcError('PERMISSION_DENIED', 'Missing or insufficient permissions.');
