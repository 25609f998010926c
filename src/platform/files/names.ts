const MIME_TYPES: Record<string, string> = {
  pdf: 'application/pdf',
  doc: 'application/msword',
  docx: 'application/vnd.openxmlformats-officedocument.wordprocessingml.document',
  xls: 'application/vnd.ms-excel',
  xlsx: 'application/vnd.openxmlformats-officedocument.spreadsheetml.sheet',
  ppt: 'application/vnd.ms-powerpoint',
  pptx: 'application/vnd.openxmlformats-officedocument.presentationml.presentation',
  txt: 'text/plain',
  jpg: 'image/jpeg',
  jpeg: 'image/jpeg',
  png: 'image/png',
  webp: 'image/webp',
  heic: 'image/heic',
  m4a: 'audio/mp4',
  mp3: 'audio/mpeg',
  aac: 'audio/aac',
  webm: 'audio/webm',
  mp4: 'video/mp4',
  mov: 'video/quicktime',
};

const UNKNOWN = 'bin';
const LONGEST = 60;

const endingOf = (name: string) => /\.([^.]+)$/.exec(name)?.[1]?.toLowerCase() ?? '';

export const mimeTypeOf = (name: string): string => MIME_TYPES[endingOf(name)] ?? 'application/octet-stream';

/**
 * The sender of a file chooses its name. This takes out whatever could lead out of the folder, hide what kind
 * of file it is, or be too long for the device.
 */
export function safeName(name: string): string {
  const ending = endingOf(name);
  const known = Object.hasOwn(MIME_TYPES, ending);
  const stem = (known ? name.slice(0, -ending.length - 1) : name)
    .replace(/[^\p{L}\p{M}\p{N}_-]+/gu, ' ')
    .trim()
    .slice(0, LONGEST)
    .trim();
  return `${stem || 'file'}.${known ? ending : UNKNOWN}`;
}
