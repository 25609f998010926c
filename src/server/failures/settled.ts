import { errorText, isUncertain } from './error-text';
import { NotConfirmedError, NotDoneError } from './errors';
import { mapAxiosError } from './map-axios-error';

interface Look<Reply> {
  /** Reads what the reply would have said. Gives nothing if the change wasn't made. */
  find: (failure: unknown) => Promise<Reply | undefined>;
  /** The failures after which the change may have been made. By default those without a reply. */
  mayHideYes?: (failure: unknown) => boolean;
}

/**
 * Waits for a change. After a failure that may hide a success, it first asks the server whether the change
 * was made. Otherwise a patient could miss a session that was moved, or press again and get a thing twice.
 */
export async function settled<Reply>(
  request: Promise<Reply>,
  { find, mayHideYes = isUncertain }: Look<Reply>,
): Promise<Reply> {
  try {
    return await request;
  } catch (failure) {
    if (!mayHideYes(failure)) throw failure;
    const isLost = isUncertain(failure);
    const found = await find(failure).catch(() => {
      throw isLost ? new NotConfirmedError() : failure;
    });
    if (found !== undefined) return found;
    // After a time-out the server may still be working on it.
    const isOver = !(mapAxiosError(failure) instanceof NotConfirmedError);
    throw isLost && isOver ? new NotDoneError(errorText(failure), failure) : failure;
  }
}
