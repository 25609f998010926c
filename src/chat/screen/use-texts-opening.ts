import { useEffect, useState } from 'react';
import { type ChatDisplayMessage } from '@/shared/conversation/message';
import { newestClosed } from '../conversation/newest-closed';

/** Milliseconds. On a new device the keys can take longer than anybody wants to wait. */
const PATIENCE = 1000;

/** The messages of a chat that opens often arrive a moment before the key that makes them readable. */
export function useTextsOpening(chatLoading: boolean, messages: ChatDisplayMessage[]) {
  const [isOver, setIsOver] = useState(false);
  const isOpening = !isOver && !chatLoading && newestClosed(messages) !== undefined;
  if (!isOver && !chatLoading && !isOpening) setIsOver(true);
  useEffect(() => {
    if (!isOpening) return undefined;
    const timer = setTimeout(() => setIsOver(true), PATIENCE);
    return () => clearTimeout(timer);
  }, [isOpening]);
  return isOpening;
}
