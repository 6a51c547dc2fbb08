export interface Failure {
  status?: number;
  delayMs?: number;
  /** Ends the connection without an answer, as a lost network does. */
  drop?: boolean;
  /** Carries the request out, then ends the connection without an answer. */
  loseAnswer?: boolean;
}

export type RequestKind = 'read' | 'write';

interface Order extends Failure {
  service: string;
  path: string;
  times: number;
  /** For Firestore, where a document's reads and writes share a path. */
  only?: RequestKind;
}

const segments = (path: string) => `/${path.replace(/^\/+|\/+$/g, '')}/`;

/** Faults that somebody asked for: the next matching requests fail, then all is well again. */
export class Failures {
  private orders: Order[] = [];

  /** A path matches every request whose path holds it as whole segments; without one, all match. */
  add({ path = '', times = 1, ...order }: Omit<Order, 'path' | 'times'> & Partial<Order>) {
    this.orders.push({ path, times, ...order });
  }

  clear() {
    this.orders = [];
  }

  /** Asked by every service before it answers. */
  next(service: string, path: string, kind?: RequestKind): Failure | undefined {
    const order = this.orders.find(
      o =>
        o.service === service &&
        (!o.only || o.only === kind) &&
        (!o.path || segments(path).includes(segments(o.path))),
    );
    if (!order) return undefined;
    order.times -= 1;
    if (order.times <= 0) this.orders.splice(this.orders.indexOf(order), 1);
    const { status, delayMs, drop, loseAnswer } = order;
    return { status, delayMs, drop, loseAnswer };
  }
}
