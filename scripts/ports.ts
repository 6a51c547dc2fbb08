import net from 'node:net';

export const APP_PORT = 8081;
export const WEB_EDITION_PORT = 8082;
/** Tells which edition was last started on `APP_PORT`. */
export const EDITION_FILE = 'node_modules/.started-edition';

function isFree(port: number, host: string) {
  return new Promise<boolean>(resolve => {
    const probe = net
      .createServer()
      .once('error', () => resolve(false))
      .once('listening', () => probe.close(() => resolve(true)))
      .listen(port, host);
  });
}

/** Ends the command with one line that says what to do. */
export function stop(reason: unknown): never {
  console.error(reason instanceof Error ? reason.message : reason);
  process.exit(1);
}

/** Ends the command when somebody else holds a port that it needs. */
export async function needPorts(ports: number[], host = '127.0.0.1') {
  for (const port of ports) {
    if (await isFree(port, host)) continue;
    stop(`Port ${port} is in use: stop the program that holds it and try again.`);
  }
}
