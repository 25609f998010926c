import { StyleSheet } from 'react-native';
import { across, corner, down } from '@/foundation/look';
import { width } from '@/foundation/sizing';
import { type ColorName, useColors } from '@/foundation/theme';
import { informationIcon } from '@/ui-kit/icons/marks';
import { RowIcon } from '@/ui-kit/icons/RowIcon';
import { rowLook } from '@/ui-kit/text/row-look';
import { PlainText, PlainView } from '@/ui-kit/view/Plain';
import { Touchable } from '@/ui-kit/view/Touchable';

interface PillColors {
  ground?: ColorName;
  text?: ColorName;
}

/** The stages of anything that takes time: a session, an order, a ticket, a request. */
const stages = {
  coming: { ground: 'pending_BackGroundColor', text: 'BlackBase' },
  running: { ground: 'on-going_BackGroundColor', text: 'BlackBase' },
  over: { ground: 'Support-3/Base', text: 'WhiteBase' },
  done: { ground: 'Green02', text: 'BlackBase' },
  waiting: { ground: 'Blue03', text: 'BlueBase' },
  refused: { ground: 'Red02', text: 'RedBase' },
} satisfies Record<string, PillColors>;

interface StatusPillProps {
  /** The stage, or the colours of a status that has its own. */
  look: keyof typeof stages | PillColors;
  /** The colour of an information mark before the word, which shows that a tap explains it. */
  mark?: ColorName;
  onPress?: () => void;
  children: string;
}

/** One word that says how far something is. Simple enough for every row of a long list. */
export function StatusPill({ look, mark, onPress, children }: StatusPillProps) {
  const colors = useColors();
  const styles = useStyles();
  const { ground, text }: PillColors = typeof look === 'string' ? stages[look] : look;
  const pill = [styles.pill, ground ? { backgroundColor: colors[ground] } : null];
  const word = (
    <>
      {mark ? <RowIcon icon={informationIcon} size={14} color={mark} /> : null}
      <PlainText style={[styles.word, text ? { color: colors[text] } : null]}>{children}</PlainText>
    </>
  );
  if (!onPress) return <PlainView style={pill}>{word}</PlainView>;
  return (
    <Touchable onPress={onPress} style={pill}>
      {word}
    </Touchable>
  );
}

const useStyles = rowLook((colors, { row, text }) =>
  StyleSheet.create({
    pill: {
      ...row,
      alignItems: 'center',
      gap: width(4),
      maxWidth: width(150),
      borderRadius: corner.round,
      paddingHorizontal: across.close,
      paddingVertical: down.tight,
    },
    word: { ...text(11, colors.BlackBase, 500), flexShrink: 1 },
  }),
);
