/*
 * Shows a single message in a window over the chat. What decides whether anything is drawn is
 * `useDrawn` and not `show` itself, so the closing animation can play before the window goes.
 */
import { AppInfoModal } from '@/ui-kit/sheets/AppInfoModal';
import { SheetWindow } from '@/ui-kit/sheets/SheetWindow';
import { useDrawn } from '@/ui-kit/sheets/use-drawn';

interface ChatNoticeProps {
  show: boolean;
  message: string;
  onClose: () => void;
  onCloseAnimationFinished?: () => void;
}

/** Says one thing over the chat. */
export function ChatNotice({ show, message, onClose, onCloseAnimationFinished }: ChatNoticeProps) {
  const [isDrawn, onGone] = useDrawn(show);
  if (!isDrawn) return null;
  return (
    <SheetWindow name={message} onRequestClose={onClose}>
      <AppInfoModal
        show={show}
        message={message}
        onClose={onClose}
        onCloseAnimationFinished={() => {
          // The hook hears of the end first, then the caller, if it asked to.
          onGone();
          onCloseAnimationFinished?.();
        }}
      />
    </SheetWindow>
  );
}
