import { useDrawn } from './use-drawn';

/** The state of a `Sheet` whose host only holds whether it wants it open, and closes it when asked to. */
export function useShownSheet(show: boolean, onClose: () => void) {
  const [visible, onCloseAnimationFinished] = useDrawn(show);
  return { show, visible, onClose, onCloseAnimationFinished };
}
