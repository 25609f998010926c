import { type EventTable } from '../report';

/** The way from a prescription to its medicine. */
export const documentEvents = {
  drugRequestStarted: () => [
    ['engagement', 'drug request process started'],
    ['app', 'drugRequestProcessStarted'],
    ['attribution', 'drug_request_process_started'],
  ],
  /** For `recordAction`. */
  drugRequestRecorded: () => [['recording', 'drug request process started']],
} satisfies EventTable;

export const fileEvents = {
  /** So many appointments with files have been loaded. */
  filesLoaded: ({ count }: { count: number }) => [['product', 'files_count', { value: count }]],
} satisfies EventTable;
