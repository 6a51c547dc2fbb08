import { sinks } from './sinks';

export const DatadogProvider = sinks.datadog.Provider;
