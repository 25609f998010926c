import { StyleSheet, type TextStyle, type ViewStyle } from 'react-native';
import { fontSize, width, widthWithFloor } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { type Palette, useColors } from '@/foundation/theme';
import { letters } from '@/ui-kit/text/fonts';
import { plusBlue } from './card-icons';

/** Browsers scroll a row of one layer faster than one whose parts have their own. */
const layerless = { position: 'static', zIndex: 'auto' } as unknown as ViewStyle;

function makeLook(colors: Palette, rtl: boolean) {
  const text = (size: number, weight: 400 | 500 | 600 | 700, color: string): TextStyle => ({
    textAlign: rtl ? 'right' : 'left',
    color,
    fontSize: fontSize(size),
    ...letters(rtl, weight),
  });
  const row = { flexDirection: rtl ? 'row-reverse' : 'row' } as const;
  const centredRow = { ...row, alignItems: 'center' } as const;
  const atEnd = (distance: number) => (rtl ? { left: distance } : { right: distance });
  const side = width(56);
  const round = { width: side, height: side, borderRadius: side / 2 };

  return StyleSheet.create({
    card: {
      marginVertical: widthWithFloor(8),
      borderWidth: 1,
      borderRadius: 10,
      backgroundColor: colors.WhiteBase,
      borderColor: colors.Gray03,
    },
    content: { padding: width(16), ...layerless },
    reminder: { position: 'absolute', bottom: width(16), ...atEnd(width(16)) },

    // The face stands at the start and comes last.
    person: { flexDirection: rtl ? 'row' : 'row-reverse', gap: width(12), alignItems: 'flex-start' },
    portrait: {
      ...round,
      alignItems: 'center',
      justifyContent: 'center',
      backgroundColor: colors.Blue03,
    },
    /** Holds a mark at its edge. */
    marked: { position: 'relative' },
    preview: { ...round, position: 'absolute', overflow: 'hidden' },
    plus: {
      position: 'absolute',
      bottom: -width(2),
      padding: width(2),
      borderRadius: 20,
      backgroundColor: colors.WhiteBase,
      ...atEnd(0),
    },
    texts: { flex: 1, gap: width(4), alignItems: rtl ? 'flex-end' : 'flex-start' },
    name: text(15, 600, colors.BlackBase),
    field: text(13, 400, colors.GrayBase),
    // Rows without a mark are as high as those with one.
    marks: { ...centredRow, gap: width(4), minHeight: width(20) },
    rating: text(13, 500, colors.BlackBase),
    badge: {
      ...text(11, 500, colors.BlackBase),
      lineHeight: width(16),
      borderRadius: 20,
      paddingHorizontal: width(6),
      paddingVertical: width(2),
    },

    bottom: {
      ...centredRow,
      justifyContent: 'space-between',
      minHeight: width(32) + width(16) + 1,
      marginTop: width(16),
      paddingTop: width(16),
      borderTopWidth: 1,
      borderColor: colors.Gray03,
    },
    unit: text(12, 400, colors.GrayBase),
    amount: text(15, 700, colors.BlackBase),
    before: { textDecorationLine: 'line-through' },
    included: { ...centredRow, gap: width(6) },
    includedText: text(13, 600, plusBlue),
    time: {
      ...centredRow,
      height: width(32),
      borderRadius: 32,
      paddingHorizontal: width(12),
      gap: width(6),
      backgroundColor: colors.Blue03,
    },
    timeText: text(12, 500, colors.BlueBase),
  });
}

const looks = new Map<string, { colors: Palette; look: ReturnType<typeof makeLook> }>();

/**
 * The finished styles of every card. Rows come and go while somebody scrolls, and the kit's texts and rows, which watch
 * the language and merge their styles each for itself, made a card take half as long again. A new language draws all
 * screens anew, so it is enough to ask for it while drawing.
 */
export function useCardStyles() {
  const colors = useColors();
  const language = strings.getLanguage();
  const known = looks.get(language);
  if (known?.colors === colors) return known.look;
  const look = makeLook(colors, language === 'ar');
  looks.set(language, { colors, look });
  return look;
}
