import { useIsBigScreen } from '@/foundation/sizing';

/** Points of the device. On a tablet the contents of a page grow no wider, so that lines stay readable. */
const MOST = 680;

export const pageWidth = { width: '100%', maxWidth: MOST, alignSelf: 'center' } as const;

/** The width of the contents, and the space on each side of them. */
export function usePageWidth() {
  const { screenWidth } = useIsBigScreen();
  const contents = Math.min(screenWidth, MOST);
  return { contents, beside: (screenWidth - contents) / 2 };
}
