import { StyleSheet } from 'react-native';
import { across, corner, down, looks } from '@/foundation/look';
import { fontSize, width } from '@/foundation/sizing';
import { rowLook } from '@/ui-kit/text/row-look';

const lineOf = (size: number) => Math.round(1.5 * fontSize(size));

/** How the rows of the wallet look, of which hundreds can stand in one list. */
export const useTransactionLook = rowLook((colors, { rtl, row, text: plain }) => {
  const text = (look: 'text' | 'note' | 'tiny', color: string, weight?: 500) => ({
    ...plain(looks[look].size, color, weight),
    lineHeight: lineOf(looks[look].size),
  });

  return StyleSheet.create({
    item: { paddingVertical: down.near, gap: down.close },
    head: { ...row, alignItems: 'center', gap: across.near },
    badge: {
      width: width(48),
      height: width(48),
      borderRadius: width(24),
      alignItems: 'center',
      justifyContent: 'center',
      backgroundColor: colors.WhiteBase,
    },
    turned: { transform: [{ rotate: '180deg' }] },
    texts: { flex: 1 },
    title: text('text', colors.BlackBase, 500),
    date: text('note', colors.GrayBase),
    // The sign stands left of the number in both languages.
    amount: { flexDirection: 'row', alignItems: 'center', gap: across.tight },
    figure: { ...text('text', colors.BlackBase, 500), textAlign: 'left' },
    struck: { textDecorationLine: 'line-through' },
    expiry: {
      ...row,
      alignItems: 'center',
      alignSelf: rtl ? 'flex-end' : 'flex-start',
      gap: across.tight,
      paddingHorizontal: across.close,
      paddingVertical: down.tight,
      borderRadius: corner.field,
      backgroundColor: colors.Gray02,
      [rtl ? 'marginRight' : 'marginLeft']: width(48) + across.near,
    },
    expiryText: text('tiny', colors.GrayBase),
  });
});
