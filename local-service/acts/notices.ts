import serverData from '../data/server';
import type { Text } from '../records';
import type { Service } from '../routing';

/** Tells a patient something by push, in the language they read. */
export const notices =
  ({ data, push }: Pick<Service, 'data' | 'push'>) =>
  (patient: string, fields: Record<string, string>, words: Text) => {
    const reader = data(serverData).patients.find(({ id }) => id === patient);
    const body = words[reader?.language === 'en' ? 'en' : 'ar'];
    push(patient, { data: fields, notification: { title: 'Halvio', body } });
  };
