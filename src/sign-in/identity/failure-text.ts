import { strings } from '@/foundation/strings';
import { replyOf } from '@/server/failures';

/** Too many attempts have a sentence of their own; after any other failure the patient looks at what was entered. */
export const isTooOften = (failure: unknown) => replyOf(failure)?.status === 429;

export const failureText = (failure: unknown) =>
  isTooOften(failure) ? strings.pleaseTryLater : strings.pleaseEnsureData;
