/** A file that the app may read: on a phone a path, in a browser an address that lasts as long as the page. */
export type LocalFile = { uri: string; name: string; mimeType: string; size?: number };

/** Closing the dialog is an answer, not a failure; whatever fails rejects. */
export type Picked<File extends LocalFile = LocalFile> =
  { kind: 'picked'; file: File } | { kind: 'cancelled' };

/** Whose documents are asked for. The token is told to this server only. */
export type Owner = { server: string; token: string };

/** `opened`: the patient has it in front of them, and saves it from there. */
export type Kept = 'saved' | 'opened' | 'cancelled';
