import { errorText, isUncertain } from './error-text';
import { NotConfirmedError, NotDoneError } from './errors';

interface Look<Reply> {
  /** Reads what the reply would have said, or gives nothing where the change wasn't made. */
  find: () => Promise<Reply | undefined>;
  /** Which failures may hide a yes; unless said otherwise those whose reply got lost. */
  mayHideYes?: (failure: unknown) => boolean;
}

/**
 * Waits for a change. A failure that may hide a yes isn't told before the server was asked whether the change was made:
 * who takes a moved session for one that wasn't moved misses it, and who presses again gets a thing twice.
 */
export async function settled<Reply>(
  request: Promise<Reply>,
  { find, mayHideYes = isUncertain }: Look<Reply>,
): Promise<Reply> {
  try {
    return await request;
  } catch (failure) {
    if (!mayHideYes(failure)) throw failure;
    const found = await find().catch(() => {
      throw isUncertain(failure) ? new NotConfirmedError() : failure;
    });
    if (found === undefined) throw isUncertain(failure) ? new NotDoneError(errorText(failure)) : failure;
    return found;
  }
}
