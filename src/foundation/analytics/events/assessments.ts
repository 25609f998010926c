/*
 * Builds the messages for a self-assessment from its start to its result, and for the instant
 * card. The callers send them; the only thing read here besides the arguments is the current time.
 */
import { type EventTable } from '../report';
import { now, underscored } from './properties';

export const assessmentEvents = {
  started: ({ title }: { title: string }) => {
    // The time is read once and shared, so the four services get the same moment.
    const properties = { 'Test Name': title, 'Date & Time': now() };
    return [
      ['engagement', 'Measurement Test Started', properties],
      ['recording', 'Measurement Test Started', underscored(properties)],
      ['app', 'measurementTestStarted', properties],
      ['attribution', 'Measurement_Test_Started', properties],
    ];
  },
  /** The questions were left half-way. */
  left: ({ type }: { type: string }) => [['product', 'Assessment', { Type: type, completed: false }]],
  // The score is passed on as it comes, whatever its shape.
  completed: ({ type, score }: { type: string; score: unknown }) => [
    ['product', 'Assessment', { Type: type, Completed: true, Score: score }],
  ],
  /** The patient sees a result. */
  measured: ({ name, total }: { name: string; total: number }) => {
    // `total` goes out as a number under 'Test Value'. Attribution hears of a result twice: once
    // by a bare name, once with these properties.
    const properties = { 'Test Name': name, 'Test Value': total, 'Date & Time': now() };
    return [
      ['attribution', 'measured_successful'],
      ['engagement', 'Measurement Test Completed', properties],
      ['recording', 'Measurement Test Completed', underscored(properties)],
      ['app', 'measurementTestCompleted', properties],
      ['attribution', 'Measurement_Test_Completed', properties],
    ];
  },
  instantCardPressed: () => [
    ['recording', 'Assessment Instant Card Clicked'],
    ['app', 'assessmentInstantCardClicked'],
    ['engagement', 'Assessment Instant Card Clicked'],
    ['attribution', 'Assessment_Instant_Card_viewed'],
  ],
} satisfies EventTable;
