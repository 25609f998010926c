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

/** Milliseconds. What is refused to a token so new has other reasons, such as a wrong code. */
const NEW = 60_000;

/**
 * One refused request proves little, so the server is asked for a new token: only when it gives none is the session
 * over.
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

/** A session that the server no longer accepts would leave every list failed for good. */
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
