import { StyleSheet } from 'react-native';
import { across, corner, down, looks } from '@/foundation/look';
import { fontSize } from '@/foundation/sizing';
import { rowLook } from '@/ui-kit/text/row-look';

const lineOf = (size: number) => Math.round(1.5 * fontSize(size));

/** The styles of reviews, made once, since a list can have hundreds of them. */
export const useReviewLook = rowLook((colors, { rtl, row, text: plain }) => {
  const text = (look: 'text' | 'note', color: string, weight?: 500) => ({
    ...plain(looks[look].size, color, weight),
    lineHeight: lineOf(looks[look].size),
  });

  return StyleSheet.create({
    review: { paddingVertical: down.edge },
    line: { borderBottomWidth: 1, borderColor: colors.Gray03 },
    lineAbove: { borderTopWidth: 1, borderColor: colors.Gray02 },
    head: { ...row, justifyContent: 'space-between', gap: across.near, marginBottom: down.close },
    person: { flex: 1 },
    name: text('text', colors.BlackBase, 500),
    date: text('note', colors.GrayBase),
    stars: { ...row, gap: 2, height: lineOf(looks.text.size), alignItems: 'center' },
    words: text('text', colors.BlackBase),
    link: text('note', colors.BlueBase, 500),
    failed: { color: colors.RedBase },
    /** The inside of a button. */
    control: { ...row, alignItems: 'center', gap: across.close },
    /** Buttons are only as wide as their words. */
    atStart: { alignSelf: rtl ? 'flex-end' : 'flex-start' },

    reply: {
      marginTop: down.near,
      padding: across.near,
      gap: down.close,
      borderRadius: corner.box,
      backgroundColor: colors.Gray02,
    },
    replier: { ...row, alignItems: 'center', gap: across.close },
    replierName: { ...text('note', colors.BlackBase, 500), flex: 1 },
  });
});
