import { type Shareable } from './types';

/** Text and link as one message, for receivers that take nothing else. */
export const wordsOf = ({ text, link }: Shareable): string => [text, link].filter(Boolean).join('\n');
