import { useNavigation } from '@react-navigation/native';
import { useEffect, useRef, useState } from 'react';
import { useRemoveScreen } from '@/foundation/navigation/hooks';
import { strings } from '@/foundation/strings';
import { useNoLoginUser } from '@/foundation/here';
import { locked } from '@/foundation/locked';
import { useGuestStep } from '@/shared/guest-step';
import { failureTeller } from '@/shared/tell-failure';
import { ErrorWindow } from '@/ui-kit/sheets/ErrorWindow';
import { NoInternetModal } from '@/ui-kit/sheets/NoInternetModal';
import { useSheet } from '@/ui-kit/sheets/use-sheet';
import { useConnectionCheck } from '../use-connection-check';
import { ReportModal } from './ReportModal';

export type MenuState<Value> = ReturnType<typeof useSheet<Value>>;

interface MenuAction {
  /** What the server is asked for. */
  request: () => Promise<unknown>;
  /** Takes away what the patient no longer wants to see. */
  onDone: () => unknown;
  /** A word of thanks follows. */
  isReport?: boolean;
  /** The screen shows what has gone, so it goes too. */
  leaves?: boolean;
}

/**
 * Does what a menu of the community offers. The menu can be closed meanwhile, and the patient can go on to another
 * screen: what was asked for is done all the same, and nothing opens or closes there.
 */
export function useMenuAction<Value>(menu: MenuState<Value>) {
  const isGuest = useNoLoginUser();
  const navigation = useNavigation();
  const removeScreen = useRemoveScreen();
  const { displayNoInternetModal, noInternet } = useConnectionCheck();
  const thanks = useSheet<boolean>();
  const problem = useSheet<string>();
  const [isRunning, setIsRunning] = useState(false);
  const latest = useRef(menu);
  useEffect(() => {
    latest.current = menu;
  });

  const act = useGuestStep((value: Value, { request, onDone, isReport, leaves = false }: MenuAction) => {
    if (displayNoInternetModal()) return;
    const fail = failureTeller(strings.communityStepFailed, problem.open);
    const finish = () => {
      if (isReport && navigation.isFocused()) thanks.open(leaves);
      else if (leaves) removeScreen();
    };
    void locked('community menu', async () => {
      setIsRunning(true);
      try {
        await request();
        await onDone();
        const { visible, value: shown, close } = latest.current;
        if (visible && shown === value) close(finish);
        else finish();
      } catch (failure) {
        fail(failure);
      } finally {
        setIsRunning(false);
      }
    });
  });

  return {
    isRunning,
    // The sign-in sheet needs the menu's place.
    run: (value: Value, action: MenuAction) =>
      isGuest ? menu.close(() => act(value, action)) : act(value, action),
    windows: (
      <>
        <ReportModal state={thanks} onClosed={() => thanks.value && removeScreen()} />
        <ErrorWindow state={problem} />
        <NoInternetModal {...noInternet} />
      </>
    ),
  };
}

/** The server answers "no content" when it has done it, and something else when it hasn't. */
export async function succeeds(request: Promise<{ success: boolean }>) {
  if (!(await request).success) throw new Error('The server has not done it.');
}
