type Stop = () => void;

/** The phone's own call screen, for calls that come while the app is behind others or closed. */
export interface SystemCalls {
  /** "no-account": the patient has to allow calls in the phone's settings first. */
  prepare(texts: { appName: string; notice: string }): Promise<'ready' | 'no-account' | 'failed'>;
  /** Leads to where the patient can allow what is missing. */
  openAccountSettings(): Promise<void>;
  /** Call pushes while the app is behind or closed. */
  onPush(listener: (push: CallPush) => void): Stop;
  /** iPhones only: the address for their call pushes. */
  onToken(listener: (token: string) => void): Stop;
  /** iPhones show the call by themselves. */
  show(call: SystemCall): void;
  /** Also reports an answer that was given before the listener was added. */
  onAnswered(listener: (id: string) => void): Stop;
  /** The patient declined or hung up on the phone's call screen. `end` and `endAll` never cause this. */
  onEnded(listener: (id: string) => void): Stop;
  /** The patient has muted the call on the phone's call screen, or wants to be heard again. `setMuted` never causes this. */
  onMuted(listener: (isMuted: boolean) => void): Stop;
  /** Whether the phone's call screen shows a call as muted, also one that the app has yet to open. */
  isMuted(): boolean;
  /** Has the phone's call screen show what was switched in the app. */
  setMuted(isMuted: boolean): void;
  /** Shows the app even on a locked phone, until `hideBehindLock` or `endAll`. */
  bringToFront(id: string): void;
  /** A locked phone no longer shows the app. Its calls go on. */
  hideBehindLock(): void;
  /** The app has opened the call that was answered there. */
  opened(id: string): void;
  end(id: string): void;
  /** Ends all calls that were open in the app. A call that rings or was only just answered goes on. */
  endAll(): void;
  /** Pages only. Each tab of a browser rings for itself, so one that has settled a call tells the others. */
  tellSettled(channelName: string): void;
  onSettled(listener: (channelName: string) => void): Stop;
}

/** `sentAt` in milliseconds since 1970, where the system tells it. */
export type CallPush = { id: string; data: Record<string, string>; sentAt?: number };

export type SystemCall = { id: string; caller: string; isVideo: boolean };
