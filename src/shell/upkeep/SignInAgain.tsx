import { useEffect, useEffectEvent } from 'react';
import { store } from '@/foundation/store';
import { strings } from '@/foundation/strings';
import { onTokenRefused } from '@/server/client';
import { queryClient } from '@/server/query';
import { endSession, refreshToken } from '@/server/session';
import { ErrorWindow } from '@/ui-kit/sheets/ErrorWindow';
import { useModalState } from '@/ui-kit/sheets/use-modal-state';

const presentToken = () => store.getState().auth.user?.access_token;

const loadFailedAgain = () =>
  queryClient.refetchQueries({ type: 'active', predicate: ({ state }) => state.status === 'error' });

/**
 * One refused request proves little, so the server is asked for a new token: only when it gives none is the session
 * over. A token is asked about once, and a new one not at all: what is refused to it has other reasons.
 */
function useSessionOver(tell: () => void) {
  const onOver = useEffectEvent(tell);
  useEffect(() => {
    let settled: { token?: string; isOver: boolean } | undefined;
    let isAsking = false;

    return onTokenRefused(async () => {
      const token = presentToken();
      if (settled?.token === token) {
        if (settled?.isOver) onOver();
        return;
      }
      if (isAsking) return;
      isAsking = true;
      const isOver = (await refreshToken()) === 'refused';
      isAsking = false;
      const isRenewed = presentToken() !== token;
      if (!isOver && !isRenewed) return;
      settled = { token: presentToken(), isOver: !isRenewed };
      if (isRenewed) void loadFailedAgain();
      else onOver();
    });
  }, []);
}

/** A session that the server no longer accepts would leave every list failed for good. */
export function SignInAgain() {
  const sheet = useModalState();
  useSessionOver(sheet.onShow);
  if (!sheet.visible) return null;
  const signInAgain = () => {
    sheet.onClose();
    void endSession({ reason: 'signed-out' });
  };
  return (
    <ErrorWindow {...sheet} message={strings.signInAgain} buttonTitle={strings.logIn} onPress={signInAgain} />
  );
}
