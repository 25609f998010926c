import { useIsBigScreen } from '@/foundation/sizing';

/** On a tablet the contents of a page grow no wider, so that its lines can be read. */
const MOST = 680;

export const pageWidth = { width: '100%', maxWidth: MOST, alignSelf: 'center' } as const;

/** How wide the contents are, and what is free at either side of them. */
export function usePageWidth() {
  const { screenWidth } = useIsBigScreen();
  const contents = Math.min(screenWidth, MOST);
  return { contents, beside: (screenWidth - contents) / 2 };
}
