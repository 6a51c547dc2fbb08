/** In a browser's background timers are slow, but they run. */
export function keepUrgentTimers() {}
