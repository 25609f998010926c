/*
 * Reports a started audio to three services; without a title, `Audio_Title` is there but
 * undefined.
 */
import { type EventTable } from '../report';

export const audioEvents = {
  started: ({ title }: { title?: string }) => [
    ['engagement', 'Audio started', { Audio_Title: title }],
    ['recording', 'Audio started', { Audio_Title: title }],
    ['app', 'audioStarted', { Audio_Title: title }],
  ],
} satisfies EventTable;
