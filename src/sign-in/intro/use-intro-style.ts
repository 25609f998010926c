import { useColors } from '@/foundation/theme';
import { useLiveWindow } from '@/platform/window';
import { style } from './style';

/** The shared boxes for the window as it is held now. */
export function useIntroStyle() {
  const window = useLiveWindow();
  return style(useColors(), window.width > window.height);
}
