import { asRecord, textOf } from '@/server/app-types/read';

export type MessageField = 'error' | 'msg' | 'message' | 'err';

/** The first of the named fields that holds a text, in the current language where the server sends one for each. */
export function serverMessage(body: unknown, fields: MessageField[]): string | undefined {
  const record = asRecord(body);
  return fields.map((field) => textOf(record[field])).find((text) => text !== '');
}

/** The checks of a form answer with a list; its first entry is the one to mend first. */
export function firstFieldMessage(body: unknown): string | undefined {
  const { errors } = asRecord(asRecord(body).err);
  return Array.isArray(errors) ? textOf(asRecord(errors[0]).msg) || undefined : undefined;
}
