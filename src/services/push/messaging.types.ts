export interface PushMessage {
  messageId?: string;
  data?: Record<string, unknown>;
}

/** Pushes and links: what reaches this device from outside and opens the app. */
export interface Messaging {
  checkPushNotificationsPermission(): Promise<boolean>;
  requestPushNotificationsPermission(): Promise<boolean>;
  /** The device's push token; null where pushes cannot arrive. */
  getToken(): Promise<string | null>;
  /** Drops the device's push token, so that nothing sent to it arrives any more, and makes a new one. */
  renewToken(): Promise<string | null>;
  /** Messages that arrive in the background need no work, yet the platform asks for a handler. */
  setBackgroundMessageHandler(): void;
  /** The push whose tap started the app. */
  getInitialNotification(): Promise<PushMessage | null>;
  /** Pushes tapped while the app was in the background. */
  onNotificationOpenedApp(listener: (message: PushMessage) => void): () => void;
  /** The link that started the app. */
  getInitialLink(): Promise<string | null>;
  /** Links opened while the app runs. */
  onLink(listener: (url: string) => void): () => void;
}
