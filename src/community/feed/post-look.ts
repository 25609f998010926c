import { StyleSheet } from 'react-native';
import { across, corner, down, looks } from '@/foundation/look';
import { fontSize, width } from '@/foundation/sizing';
import { rowLook } from '@/ui-kit/text/row-look';

const lineOf = (size: number) => Math.round(1.5 * fontSize(size));

/** The diameter of an author's face. */
export const FACE = 40;

/** How posts look, of which hundreds can stand in one list. */
export const usePostLook = rowLook((colors, { rtl, row, text: plain }) => {
  const text = (size: number, color: string, weight?: 500) => ({
    ...plain(size, color, weight),
    lineHeight: lineOf(size),
  });
  const centred = { ...row, alignItems: 'center' } as const;
  const badge = { ...text(looks.badge.size, colors.WhiteBase, 500), paddingHorizontal: across.close };
  const side = width(FACE);

  return StyleSheet.create({
    card: {
      position: 'relative',
      marginBottom: down.edge,
      borderWidth: 1,
      borderRadius: corner.box,
      backgroundColor: colors.WhiteBase,
      borderColor: colors.Gray03,
    },
    /** At the head of the post's own page. */
    bare: { borderWidth: 0, marginBottom: 0 },
    /** Lies below everything, so that a tap beside the buttons opens the post. */
    ground: { position: 'absolute', top: 0, bottom: 0, left: 0, right: 0, borderRadius: corner.box },
    /** Lets taps through wherever it holds no button. */
    contents: { padding: across.edge, gap: down.near, pointerEvents: 'box-none' },

    head: { ...row, alignItems: 'flex-start', gap: across.near, pointerEvents: 'box-none' },
    about: { flex: 1, gap: down.tight, pointerEvents: 'box-none' },
    face: {
      width: side,
      height: side,
      borderRadius: side / 2,
      alignItems: 'center',
      justifyContent: 'center',
      backgroundColor: colors['Support-1/02'],
    },
    emoji: { fontSize: fontSize(22), lineHeight: fontSize(22) * 1.4 },
    who: { ...centred, gap: across.tight, pointerEvents: 'none' },
    name: { ...text(15, colors.BlackBase, 500), flexShrink: 1 },
    type: {
      ...badge,
      minHeight: width(22),
      lineHeight: width(22),
      borderRadius: corner.round,
      overflow: 'hidden',
    },
    when: { ...centred, flexWrap: 'wrap', columnGap: across.tight, pointerEvents: 'none' },
    /** On a ground that comes with the data. */
    BlackBase: { color: colors.BlackBase },
    WhiteBase: { color: colors.WhiteBase },
    topic: { ...badge, borderRadius: corner.round, overflow: 'hidden' },
    time: text(12, colors.Black02),
    dot: { ...text(13, colors.Black02, 500) },

    body: { pointerEvents: 'box-none' },
    words: text(14, colors.BlackBase),
    /** People write in both languages, whichever the app speaks. */
    arabic: { textAlign: 'right' },
    english: { textAlign: 'left' },
    tags: text(14, colors.BlueBase),
    /** Around texts, since Android's own text takes each touch. */
    untouched: { pointerEvents: 'none' },
    /** What can be pressed is as wide as its words. */
    atStart: { alignSelf: rtl ? 'flex-end' : 'flex-start' },

    line: { height: 1, backgroundColor: colors.Gray03, pointerEvents: 'none' },
    reactions: { ...row, flexWrap: 'wrap', gap: across.close, pointerEvents: 'box-none' },
    chip: {
      ...centred,
      justifyContent: 'center',
      minWidth: width(57),
      minHeight: width(32),
      paddingHorizontal: across.close,
      gap: across.tight,
      borderRadius: corner.round,
      backgroundColor: colors.Gray02,
    },
    used: { backgroundColor: colors.Orange02 },
    reaction: { fontSize: fontSize(16), lineHeight: fontSize(16) * 1.4 },
    count: text(12, colors.BlackBase, 500),
    more: text(12, colors.Black02, 500),
    veiled: { opacity: 0.4 },
    answers: { ...centred, gap: across.close },
    answersText: text(looks.note.size, colors.Black02),
  });
});
