import { StyleSheet, type ViewStyle } from 'react-native';
import { width, widthWithFloor } from '@/foundation/sizing';
import { isPhoneApp } from '@/platform/device';
import { rowLook } from '@/ui-kit/text/row-look';
import { plusBlue } from './card-icons';

/** Browsers scroll a row faster if its parts have no layers of their own. Android takes only numbers here. */
const layerless = isPhoneApp ? {} : ({ position: 'static', zIndex: 'auto' } as unknown as ViewStyle);

export const useCardStyles = rowLook((colors, { rtl, row, text }) => {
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

    // The face comes last in the code, but stands at the start.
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
    name: text(15, colors.BlackBase, 600),
    field: text(13, colors.GrayBase),
    // Rows without a mark are as high as those with one.
    marks: { ...centredRow, gap: width(4), minHeight: width(20) },
    rating: text(13, colors.BlackBase, 500),
    badge: {
      ...text(11, colors.BlackBase, 500),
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
    unit: text(12, colors.GrayBase),
    amount: text(15, colors.BlackBase, 700),
    before: { textDecorationLine: 'line-through' },
    paid: text(13, colors.BlackBase, 600),
    included: { ...centredRow, gap: width(6) },
    includedText: text(13, plusBlue, 600),
    time: {
      ...centredRow,
      height: width(32),
      borderRadius: 32,
      paddingHorizontal: width(12),
      gap: width(6),
      backgroundColor: colors.Blue03,
    },
    timeText: text(12, colors.BlueBase, 500),
  });
});
