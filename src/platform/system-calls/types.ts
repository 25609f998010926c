type Stop = () => void;

/** The phone's own call screen, for calls that come while the app is behind others or closed. */
export interface SystemCalls {
  /** "no-account": the patient must first allow calls in the phone's settings. */
  prepare(texts: { appName: string; notice: string }): Promise<'ready' | 'no-account' | 'failed'>;
  openAccountSettings(): void;
  /** Call pushes while the app is behind or closed. */
  onPush(listener: (push: { id: string; data: Record<string, string> }) => void): Stop;
  /** iPhones only: the address for their call pushes. */
  onToken(listener: (token: string) => void): Stop;
  /** iPhones show the call by themselves. */
  show(call: { id: string; caller: string; isVideo: boolean }): void;
  /** Also tells an answer that was given before anybody listened. */
  onAnswered(listener: (id: string) => void): Stop;
  /** The patient declined or hung up there. Never caused by `end` or `endAll`. */
  onEnded(listener: (id: string) => void): Stop;
  bringToFront(id: string): void;
  end(id: string): void;
  endAll(): void;
}
