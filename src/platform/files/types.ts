/** A file that the app may read: on a phone a path, in a browser an address that lasts as long as the page. */
export type LocalFile = { uri: string; name: string; mimeType: string; size?: number };

/** Closing the dialog counts as an answer. Only a real failure rejects. */
export type Picked<File extends LocalFile = LocalFile> =
  { kind: 'picked'; file: File } | { kind: 'cancelled' };

/** The patient whose documents are asked for. Only this server is told the token. */
export type Owner = { server: string; token: string };

/** `opened`: the patient has it in front of them, and saves it from there. */
export type Kept = 'saved' | 'opened' | 'cancelled';
