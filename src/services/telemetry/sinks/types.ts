import type { ComponentType, PropsWithChildren } from 'react';
import type { EventParams } from '../eventParams';

export interface FirebaseAnalyticsSink {
  logEvent(name: string, params?: EventParams): Promise<void>;
  logScreenView(screenName: string): Promise<void>;
  setUserId(id: string | null): Promise<void>;
  setUserProperty(name: string, value: string | null): Promise<void>;
  setEnabled(enabled: boolean): Promise<void>;
}

export interface CrashlyticsSink {
  setAttributes(attributes: Record<string, string>): Promise<void>;
  setEnabled(enabled: boolean): Promise<void>;
}

export interface MonitoringUser {
  id?: string;
  [attribute: string]: unknown;
}

export interface DatadogSink {
  /** Starts the SDK when it first renders. */
  Provider: ComponentType<PropsWithChildren>;
  addError(message: string, stack: string, context: object): Promise<void>;
  addAction(name: string, context: object): Promise<void>;
  startView(key: string, name: string): Promise<void>;
  setUser(user: MonitoringUser): Promise<void>;
  setEnabled(enabled: boolean): Promise<void>;
}

export interface BrazeSink {
  logCustomEvent(name: string, params?: EventParams): Promise<void>;
  changeUser(externalId: string): Promise<void>;
}

/** The tools that receive what the app records. */
export interface Sinks {
  firebaseAnalytics: FirebaseAnalyticsSink;
  crashlytics: CrashlyticsSink;
  datadog: DatadogSink;
  braze: BrazeSink;
}
