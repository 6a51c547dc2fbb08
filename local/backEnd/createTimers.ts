/** Work that the back end does a little later. What members stored is not checked, so it may fail. */
export function createTimers() {
  const timers = new Set<NodeJS.Timeout>();
  return {
    later(delayMs: number, subject: string, work: () => void) {
      const timer = setTimeout(() => {
        timers.delete(timer);
        try {
          work();
        } catch (error) {
          console.error(`back end: the work on ${subject} failed: ${error}`);
        }
      }, delayMs);
      timers.add(timer);
    },
    clear() {
      for (const timer of timers) clearTimeout(timer);
    },
  };
}
