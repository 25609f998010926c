import { StyleSheet } from 'react-native';
import { across, corner, down, looks, tall } from '@/foundation/look';
import { rowLook } from '@/ui-kit/text/row-look';

/** Address books hold hundreds of contacts. */
export const useContactLook = rowLook((colors, { row, text }) =>
  StyleSheet.create({
    card: {
      ...row,
      alignItems: 'center',
      gap: across.near,
      minHeight: tall.row,
      marginBottom: down.close,
      paddingHorizontal: across.edge,
      paddingVertical: down.close,
      borderWidth: 1,
      borderColor: colors.Gray03,
      borderRadius: corner.box,
      backgroundColor: colors.WhiteBase,
    },
    name: { ...text(looks.text.size, colors.BlackBase), flex: 1 },
  }),
);
