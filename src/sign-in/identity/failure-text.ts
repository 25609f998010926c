import { isAxiosError } from 'axios';
import { strings } from '@/foundation/strings';

/** Too many attempts have a sentence of their own; after any other failure the patient looks at what was entered. */
export const isTooOften = (failure: unknown) => isAxiosError(failure) && failure.response?.status === 429;

export const failureText = (failure: unknown) =>
  isTooOften(failure) ? strings.pleaseTryLater : strings.pleaseEnsureData;
