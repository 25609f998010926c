import { useState } from 'react';
import { locked, useLocked } from '@/foundation/locked';
import { strings } from '@/foundation/strings';
import { errorText, isUncertain, writeErrorText } from '@/server/failures';
import { useCheck } from './use-check';

/** A code works once. After a reply that got lost it may be used up, and only a new one is sure to help. */
class CodeInDoubt extends Error {}

const problemOf = (failure: unknown) =>
  failure instanceof CodeInDoubt ? strings.codeMayBeUsedUp : writeErrorText(failure);

/** For the step that checks a code from an e-mail, and can have a new one sent. */
export function useMailedCode(name: string, sendAgain: () => Promise<unknown>) {
  const { check, refuse, page } = useCheck(name, problemOf);
  const [isInDoubt, setIsInDoubt] = useState(false);
  const sending = `${name}, a new one`;
  const onResend = () =>
    void locked(sending, async () => {
      try {
        await sendAgain();
        if (isInDoubt) page.setErrorMessage('');
        setIsInDoubt(false);
      } catch (failure) {
        refuse(errorText(failure));
      }
    });
  return {
    check,
    /** Waits for what the server says of the code. */
    verified: async (reply: Promise<unknown>) => {
      try {
        await reply;
      } catch (failure) {
        if (!isUncertain(failure)) throw failure;
        setIsInDoubt(true);
        throw new CodeInDoubt();
      }
    },
    /** For `ValidationEmailCode`. */
    page: { ...page, isInDoubt, onResend, resendLoading: useLocked(sending) },
  };
}
