import { StyleSheet } from 'react-native';
import { across, corner, down, looks } from '@/foundation/look';
import { rowLook } from '@/ui-kit/text/row-look';

export const usePaymentLook = rowLook((colors, { row, text }) =>
  StyleSheet.create({
    card: {
      ...row,
      alignItems: 'center',
      // As high as the card beside it.
      flexGrow: 1,
      gap: across.near,
      marginBottom: down.near,
      padding: across.edge,
      borderWidth: 1,
      borderColor: colors.Gray03,
      borderRadius: corner.box,
      backgroundColor: colors.WhiteBase,
    },
    texts: { flex: 1, gap: down.tight },
    title: text(looks.text.size, colors.BlackBase, 500),
    date: text(looks.note.size, colors.GrayBase),
    link: text(looks.note.size, colors.BlueBase, 500),
    // The sign stands left of the number in both languages.
    amount: { flexDirection: 'row', alignItems: 'center', gap: across.tight },
    figure: { ...text(looks.body.size, colors.BlackBase, 500), textAlign: 'left' },
  }),
);
