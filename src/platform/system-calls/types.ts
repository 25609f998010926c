type Stop = () => void;

/** The phone's own call screen, for calls that come while the app is behind others or closed. */
export interface SystemCalls {
  /** "no-account": the patient must first allow calls in the phone's settings. */
  prepare(texts: { appName: string; notice: string }): Promise<'ready' | 'no-account' | 'failed'>;
  openAccountSettings(): void;
  /** Call pushes while the app is behind or closed. */
  onPush(listener: (push: CallPush) => void): Stop;
  /** iPhones only: the address for their call pushes. */
  onToken(listener: (token: string) => void): Stop;
  /** iPhones show the call by themselves. */
  show(call: SystemCall): void;
  /** Also tells an answer that was given before it was called. */
  onAnswered(listener: (id: string) => void): Stop;
  /** The patient declined or hung up there. Never caused by `end` or `endAll`. */
  onEnded(listener: (id: string) => void): Stop;
  bringToFront(id: string): void;
  /** The call that was answered there is open in the app. */
  opened(id: string): void;
  end(id: string): void;
  /** Ends all calls that were open in the app. One that rings, or was answered just now, goes on. */
  endAll(): void;
  /** Pages only: each tab of a browser rings for itself, and the others learn here that one of them has settled it. */
  tellSettled(channelName: string): void;
  onSettled(listener: (channelName: string) => void): Stop;
}

export type CallPush = { id: string; data: Record<string, string> };

export type SystemCall = { id: string; caller: string; isVideo: boolean };
