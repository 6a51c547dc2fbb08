import { type DependencyList, useEffect } from 'react';

export interface LogEvent {
  eventName: string;
}

type Listener = (event: LogEvent) => void;

class LogEmitter {
  private listeners: { id: string; listener: Listener }[] = [];

  addListener(listener: Listener): () => void {
    const id = Math.random().toString(36).slice(2);
    this.listeners = [...this.listeners, { id, listener }];
    return () => {
      this.listeners = this.listeners.filter(entry => entry.id !== id);
    };
  }

  emit(event: LogEvent) {
    for (const { listener } of this.listeners) listener(event);
  }

  clearAllListeners() {
    this.listeners = [];
  }
}

/** Tells the app itself of every logged event. */
export const logEmitter = new LogEmitter();

/** Hears every logged event while the component is mounted. */
export function useLogEventSubscription(listener: Listener, dependencies: DependencyList) {
  // biome-ignore lint/correctness/useExhaustiveDependencies: the caller names what the listener depends on
  useEffect(() => logEmitter.addListener(listener), dependencies);
}
