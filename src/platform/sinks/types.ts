/** Values an event may carry. */
export type EventProperties = Record<string, unknown>;

interface AppAnalytics {
  logEvent(name: string, properties?: EventProperties): void;
  logScreenView(parameters: { screen_class: string; screen_name: string; screen_view: string }): void;
  setUserId(id: string | null): void;
  setUserProperty(name: string, value: string): void;
  reset(): void;
}

interface ProductAnalytics {
  track(name: string, properties?: EventProperties): void;
  identify(userKey: string, properties?: EventProperties): void;
  screen(name: string, properties?: EventProperties): void;
  reset(): void;
}

/** What the service sent with a push that the patient tapped. */
export type PushClick = { deepLink?: string } & Record<string, unknown>;

interface Engagement {
  track(name: string, properties?: EventProperties): void;
  login(userId: string): void;
  logout(): void;
  setFirstName(name: string): void;
  setEmail(email: string): void;
  setHashedEmail(hash: string): void;
  setHashedPhone(hash: string): void;
  setDevicePushOptIn(optedIn: boolean): void;
}

interface Attribution {
  start(settings?: { appToken?: string; environment?: string }): void;
  stop(): void;
  trackEvent(token: string, properties?: EventProperties): void;
  trackRevenue(token: string, revenue: { amount: number; currency: string }): void;
}

interface SessionRecording {
  restart(): void;
  shutdown(): void;
  identify(userId: string, properties?: { displayName?: string }): void;
  event(name: string, properties?: EventProperties): void;
  /** `endPage` gets the same number, since a new page can start before the last one has ended. */
  startPage(id: number, name: string, properties?: EventProperties): void;
  endPage(id: number): void;
}

type SupportUser = {
  name?: string;
  email?: string;
  phone?: string;
  userId?: string;
  customAttributes?: Record<string, string | number | boolean | null>;
};

interface SupportMessaging {
  logEvent(name: string, metadata?: EventProperties): void;
  /** Rejects with the service's answer, whose `code` tells why. */
  loginUnidentifiedUser(): Promise<void>;
  loginUserWithUserAttributes(user: SupportUser): void;
  updateUser(user: SupportUser): void;
  sendToken(pushToken: string): void;
  /** Gets the messenger ready for this patient. Fails when it can't be opened. */
  prepare(user: { userId: string }): Promise<void>;
  present(): void;
  presentSpace(space: 'messages'): void;
  /** An iPhone's messenger lies over all screens, also over one that opens by itself. */
  hide(): void;
  logout(): void;
}

interface CrashReports {
  start(settings: { dsn: string; appHangTracking?: boolean }): void;
  setUser(user: { id: string; uniqueID?: string | number } | null): void;
  captureError(error: unknown, context?: EventProperties): void;
}

export interface Sinks {
  appAnalytics: AppAnalytics;
  productAnalytics: ProductAnalytics;
  engagement: Engagement;
  attribution: Attribution;
  sessionRecording: SessionRecording;
  supportMessaging: SupportMessaging;
  crashReports: CrashReports;
}

export type SinkName = keyof Sinks;

/** What an implementation may report back, besides its operations. Both are optional. */
export interface SinkReports {
  engagement: { onPushClick?(listener: (data: PushClick) => void): () => void; ready?(): unknown };
  sessionRecording: { getCurrentSessionURL?(): Promise<string | null | undefined> };
}
