type Callback = (...args: unknown[]) => void;

/**
 * The timers that Android gives to an app: none is called while it is in the background, and all
 * that have become due meanwhile are called at once when it returns.
 */
export class Timers {
  private isPaused = false;
  private readonly due = new Map<unknown, () => void>();

  constructor(private readonly poweredOn: AbortSignal) {}

  get globals() {
    const clear = (timer?: NodeJS.Timeout) => {
      this.due.delete(timer);
      clearTimeout(timer);
    };
    return {
      setTimeout: this.starting(setTimeout),
      setInterval: this.starting(setInterval),
      clearTimeout: clear,
      clearInterval: clear,
    };
  }

  pause() {
    this.isPaused = true;
  }

  resume() {
    this.isPaused = false;
    for (const [timer, call] of this.due) {
      this.due.delete(timer);
      call();
    }
  }

  private starting(start: typeof setTimeout | typeof setInterval) {
    return (callback: Callback, delay?: number, ...args: unknown[]) => {
      const call = () => callback(...args);
      const timer = start(() => {
        if (this.poweredOn.aborted) return;
        if (this.isPaused) this.due.set(timer, call);
        else call();
      }, delay);
      return timer;
    };
  }
}
