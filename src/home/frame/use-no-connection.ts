import { useEffect, useState } from 'react';
import { useAppSettings } from '@/server/account';
import { useWindowTurn } from '@/shared/window-queue/window-queue';

/** A connection that comes back at once isn't worth a word. */
const PATIENCE = 1500;

/**
 * Says that there is no connection: at once to whoever presses what needs one, by itself when the home waits for its
 * settings. It takes the word back when these arrive.
 */
export function useNoConnection() {
  const { isLoading, isPaused } = useAppSettings();
  const isWaiting = isLoading && isPaused;
  const [isPressed, setPressed] = useState(false);
  const [isLate, setLate] = useState(false);
  const hasTurn = useWindowTurn(isLate);
  const onClose = () => {
    setPressed(false);
    setLate(false);
  };
  const [wasWaiting, setWasWaiting] = useState(isWaiting);
  if (isWaiting !== wasWaiting) {
    setWasWaiting(isWaiting);
    if (!isWaiting) onClose();
  }
  useEffect(() => {
    if (!isWaiting) return undefined;
    const timer = setTimeout(() => setLate(true), PATIENCE);
    return () => clearTimeout(timer);
  }, [isWaiting]);
  return { show: isPressed || hasTurn, onClose, sayOffline: () => setPressed(true) };
}
