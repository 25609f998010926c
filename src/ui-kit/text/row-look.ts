import { type TextStyle } from 'react-native';
import { fontSize } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { type Palette, useColors } from '@/foundation/theme';
import { letters } from './fonts';

/** Everything that depends on the language. */
function inLanguage(rtl: boolean) {
  return {
    rtl,
    row: { flexDirection: rtl ? 'row-reverse' : 'row' } as const,
    text: (size: number, color: string, weight: 400 | 500 | 600 | 700 = 400): TextStyle => ({
      textAlign: rtl ? 'right' : 'left',
      color,
      fontSize: fontSize(size),
      ...letters(rtl, weight),
    }),
  };
}

/**
 * The complete styles of a row for long lists, made once for each language. The kit's texts and rows follow
 * the language and merge their styles one by one, which made a card take half as long again. A new language
 * draws all screens again, so it is enough to read it while drawing.
 */
export function rowLook<Look>(make: (colors: Palette, language: ReturnType<typeof inLanguage>) => Look) {
  const looks = new Map<string, { colors: Palette; look: Look }>();
  return function useRowLook() {
    const colors = useColors();
    const language = strings.getLanguage();
    const known = looks.get(language);
    if (known?.colors === colors) return known.look;
    const look = make(colors, inLanguage(language === 'ar'));
    looks.set(language, { colors, look });
    return look;
  };
}
