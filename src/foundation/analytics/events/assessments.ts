import { type EventTable } from '../report';

export const assessmentEvents = {
  completed: ({ type, score }: { type: string; score: unknown }) => [
    ['product', 'Assessment', { Type: type, Completed: true, Score: score }],
  ],
} satisfies EventTable;
