import { useEffect, useEffectEvent } from 'react';
import { store } from '@/foundation/store';
import { strings } from '@/foundation/strings';
import { onTokenRefused } from '@/server/client';
import { queryClient } from '@/server/query';
import { endSession, refreshToken } from '@/server/session';
import { ErrorWindow } from '@/ui-kit/sheets/ErrorWindow';
import { useSheet } from '@/ui-kit/sheets/use-sheet';

const presentToken = () => store.getState().auth.user?.access_token;

const loadFailedAgain = () =>
  queryClient.refetchQueries({ type: 'active', predicate: ({ state }) => state.status === 'error' });

/** Milliseconds. If a token this new is refused, there is another reason, such as a wrong code. */
const NEW = 60_000;

/**
 * One refused request proves little, so this asks the server for a new token. Only if it gives none is the
 * session over.
 */
function useSessionOver(tell: () => void) {
  const onOver = useEffectEvent(tell);
  useEffect(() => {
    let settled: { token?: string; isOver: boolean; at: number } | undefined;
    let isAsking = false;

    return onTokenRefused(async () => {
      const token = presentToken();
      const isKnown = settled?.token === token;
      if (isKnown && settled?.isOver) return onOver();
      if (isKnown && Date.now() - settled!.at < NEW) return;
      if (isAsking) return;
      isAsking = true;
      const isOver = (await refreshToken()) === 'refused';
      isAsking = false;
      const isRenewed = presentToken() !== token;
      if (!isOver && !isRenewed) return;
      settled = { token: presentToken(), isOver: !isRenewed, at: Date.now() };
      if (isRenewed) void loadFailedAgain();
      else onOver();
    });
  }, []);
}

/** Asks the patient to sign in when the server ends the session. Otherwise every list would stay failed. */
export function SignInAgain() {
  const sheet = useSheet();
  useSessionOver(sheet.open);
  if (!sheet.visible) return null;
  const signInAgain = () => {
    sheet.onClose();
    void endSession({ reason: 'expired' });
  };
  return (
    <ErrorWindow
      state={sheet}
      message={strings.signInAgain}
      buttonTitle={strings.logIn}
      onPress={signInAgain}
    />
  );
}
