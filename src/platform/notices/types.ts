/** A push message as it reached the device; every value of its data is a text. */
export type RemoteMessage = {
  messageId?: string;
  /** Milliseconds since 1970; on an iPhone when it arrived. Browsers don't tell it. */
  sentAt?: number;
  data: Record<string, string>;
  notification?: { title?: string; body?: string };
};

export type NoticeData = Record<string, unknown>;

export type DeviceNotice = {
  /** A notice with the id of an earlier one takes its place. */
  id?: string | number;
  title: string;
  body: string;
  /** A short line beside the title, such as the time. */
  subtitle?: string;
  data?: NoticeData;
  /** The name of a sound; without one the notice is silent. */
  sound?: string;
  channel?: string;
};

export type ScheduledNotice = DeviceNotice & { date: Date };

/** A notice as the device reports it: pressed, still shown or waiting for its time. */
export type ReportedNotice = { id: string; title: string; body: string; data: NoticeData };

type NoticesSettings = {
  /** Where the local service sends pushes from. Only local builds have it. */
  pushSource?: string;
  /** What the system settings call the notices of this app. */
  channelName?: string;
};

export type NoticesPermission = 'granted' | 'denied' | 'blocked' | 'limited' | 'unavailable';

/** Removes the listener that was added. */
export type Stop = () => void;

/** What each platform provides. */
export interface NoticesService {
  configure(settings: NoticesSettings): void;
  getToken(): Promise<string>;
  systemToken(): string | undefined;
  deleteToken(): Promise<void>;
  onTokenRefresh(listener: (token: string) => void): Stop;
  onForegroundMessage(listener: (message: RemoteMessage) => void): Stop;
  onBackgroundMessage(listener: (message: RemoteMessage) => void): Stop;
  onMessageOpened(listener: (message: RemoteMessage) => void): Stop;
  getLaunchMessage(): Promise<RemoteMessage | null>;
  onPressed(listener: (notice: ReportedNotice) => void): Stop;
  show(id: string, notice: DeviceNotice): Promise<void>;
  schedule(id: string, notice: ScheduledNotice): Promise<void>;
  cancel(id: string): Promise<void>;
  cancelAll(): Promise<void>;
  listScheduled(): Promise<(ReportedNotice & { date: Date | null })[]>;
  listDelivered(): Promise<ReportedNotice[]>;
  removeDelivered(ids?: string[]): Promise<void>;
  getBadge(): Promise<number>;
  setBadge(count: number): Promise<void>;
}
