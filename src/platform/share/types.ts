import { type LocalFile } from '../files';

/** What is shared together. */
export type Shareable = { title?: string; text?: string; link?: string; file?: LocalFile };

/** What happened. If all are false, the patient changed their mind. */
export type Shared = {
  /** Handed to the device's own sharing. */
  shared: boolean;
  /** Text and link wait in the clipboard. */
  copied: boolean;
  /** The file lies among the browser's downloads. */
  saved: boolean;
};
