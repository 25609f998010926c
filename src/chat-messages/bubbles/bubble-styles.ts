import { StyleSheet } from 'react-native';
import { across, down } from '@/foundation/look';
import { height, width } from '@/foundation/sizing';
import { letters } from '@/ui-kit/text/fonts';
import { rowLook } from '@/ui-kit/text/row-look';

const ROUND = 16;
/** On a tablet lines end where they do on a phone, so that the eye finds the next one. */
const widest = width(352);

export const useBubbleStyles = rowLook((colors, { text }) => {
  const small = { ...text(12, colors.GrayBase), textAlign: 'left' } as const;
  const file = { ...text(12, colors.WhiteBase), flexShrink: 1 } as const;
  const label = { ...text(11, colors.Blue03), textAlign: 'left' } as const;
  return StyleSheet.create({
    // The patient's messages stand on the right in both languages.
    mine: { alignItems: 'flex-end', paddingHorizontal: across.edge },
    theirs: { flexDirection: 'row', alignItems: 'flex-start', paddingHorizontal: across.edge },
    column: { maxWidth: '85%', alignItems: 'flex-end', gap: down.tight },
    theirColumn: { maxWidth: '90%', flexShrink: 1, alignItems: 'flex-start', gap: down.tight },

    face: {
      width: width(40),
      height: width(40),
      marginRight: across.close,
      borderRadius: width(20),
      overflow: 'hidden',
      alignItems: 'center',
      justifyContent: 'center',
      backgroundColor: colors.Blue03,
    },
    staff: { backgroundColor: colors.BlueBase },
    faceless: { width: width(48) },
    name: { ...text(12, colors.BlueBase, 500), textAlign: 'left' },

    bubble: {
      maxWidth: widest,
      borderRadius: ROUND,
      paddingHorizontal: across.near,
      paddingVertical: down.close,
    },
    myBubble: { backgroundColor: colors.BlueBase, borderBottomRightRadius: 0 },
    theirBubble: { backgroundColor: colors.Gray03, borderBottomLeftRadius: 0 },
    /** Letters and side by the language of the text itself. */
    arabic: { textAlign: 'right', ...letters(true, 400) },
    latin: { textAlign: 'left', ...letters(false, 400) },

    below: { flexDirection: 'row', alignItems: 'center', gap: across.tight, minHeight: height(16) },
    time: small,
    receivedTime: { ...small, paddingHorizontal: across.close },
    failure: { ...text(12, colors.RedBase), flexShrink: 1 },

    media: { width: width(202), borderRadius: ROUND, padding: width(4), gap: down.close },
    wide: { width: width(256) },
    myMedia: { backgroundColor: colors.BlueBase },
    theirMedia: { backgroundColor: colors.Gray03 },
    foot: {
      flexDirection: 'row',
      flexWrap: 'wrap',
      alignItems: 'center',
      justifyContent: 'space-between',
      columnGap: across.close,
      paddingHorizontal: across.tight,
      paddingBottom: down.tight,
    },
    /** On the right, also when the line is too short for both. */
    moment: { flexDirection: 'row', alignItems: 'center', gap: across.tight, marginLeft: 'auto' },
    myLabel: label,
    theirLabel: { ...label, color: colors.GrayBase },
    fileRow: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: across.tight,
      paddingHorizontal: across.tight,
      paddingTop: down.tight,
    },
    myFile: file,
    theirFile: { ...file, color: colors.BlackBase },
    cover: { position: 'absolute', inset: 0, alignItems: 'center', justifyContent: 'center' },
    picture: {
      height: width(87),
      borderRadius: ROUND - width(4),
      overflow: 'hidden',
      backgroundColor: colors.WhiteBase,
    },

    call: { flexDirection: 'row', alignItems: 'center', gap: across.close },
    myCall: text(15, colors.WhiteBase),
    theirCall: text(15, colors.BlackBase),
  });
});
