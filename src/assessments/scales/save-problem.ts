import { strings } from '@/foundation/strings';
import { errorText, isUncertain } from '@/server/failures';

/** Why answers weren't saved. Where no reply came, nothing has to be checked first: they can just be sent again. */
export const saveProblem = (failure: unknown) =>
  isUncertain(failure) ? strings.answersStillHere : errorText(failure);
