import { formatDate } from '@/foundation/text';
import { SERVER_PATH } from '@/server/client';
import { type AppointmentFilesEntry } from '@/server/medical';

type StoredFile = AppointmentFilesEntry['files'][number];

/** A document of an appointment, as its card shows it. */
export type FileCardRecord = StoredFile & { id: string; fileType: string };

const DOCUMENTS = ['pdf', 'doc', 'docx'];

/** The documents among the files of an appointment. Pictures and recordings stay in the chat. */
export const filteredFiles = (files: readonly StoredFile[]): FileCardRecord[] =>
  files.flatMap((file, at) => {
    const fileType = file.uri.split('.').pop()!.toLowerCase();
    if (!DOCUMENTS.includes(fileType)) return [];
    const name = file.name || formatDate(Date.now(), 'DD-MM-YYYY', 'en');
    return {
      ...file,
      id: String(at),
      fileType,
      name: /\.(pdf|docx|doc)$/.test(name) ? name : `${name}.${fileType}`,
      uri: file.uri.startsWith('http') ? file.uri : `${SERVER_PATH}assets/${file.uri}`,
    };
  });
