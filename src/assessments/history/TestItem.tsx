import { StyleSheet } from 'react-native';
import { across, corner, down, looks } from '@/foundation/look';
import { fontSize, width } from '@/foundation/sizing';
import { formatDate } from '@/foundation/text';
import { asMoment } from '@/server/app-types';
import { type TestResultRecord } from '@/server/assessments';
import { RowIcon } from '@/ui-kit/icons/RowIcon';
import { npdIcon } from '@/ui-kit/icons/scales';
import { rowLook } from '@/ui-kit/text/row-look';
import { PlainText, PlainView } from '@/ui-kit/view/Plain';
import { Touchable } from '@/ui-kit/view/Touchable';
import { findScale } from '../scales/catalogue';
import { getResultText, hasScore } from '../scales/meanings';
import { scaleName } from './result-words';

/** When a result was saved: "2024.03.05 . 01:30pm". */
export function savedAt({ createdAt }: TestResultRecord) {
  const moment = asMoment(createdAt);
  return moment === undefined ? '' : formatDate(moment, 'YYYY.MM.DD . hh:mma');
}

/** The emblems are white, for a ground of their colour; here they have that colour themselves. */
function iconOf(kind: string) {
  const { icon = npdIcon, color = '#2970FF' } = findScale('kind', kind) ?? {};
  return icon.replaceAll('#FFFFFF', color);
}

interface TestItemProps {
  item: TestResultRecord;
  onPress: () => void;
}

/** A saved result in a list, which can grow long. */
export function TestItem({ item, onPress }: TestItemProps) {
  const { kind, total } = item;
  const look = useLook();
  const name = scaleName(kind);
  const band = getResultText(kind, total, kind);
  return (
    <Touchable activeOpacity={0.7} onPress={onPress} style={look.row}>
      <PlainView aria-hidden style={look.badge}>
        <RowIcon icon={iconOf(kind)} size={24} />
      </PlainView>
      <PlainView style={look.result}>
        {hasScore(kind, total) ? <PlainText style={look.strong}>{total}</PlainText> : null}
        {band ? <PlainText style={look.strong}>{band}</PlainText> : null}
        {/* Several measures use the same words, so the name tells them apart. */}
        {name ? <PlainText style={look.name}>{name}</PlainText> : null}
      </PlainView>
      <PlainText style={look.time}>{savedAt(item)}</PlainText>
    </Touchable>
  );
}

const lineOf = (size: number) => Math.round(1.5 * fontSize(size));

const useLook = rowLook((colors, { row, text: plain }) => {
  const text = (look: 'text' | 'note' | 'tiny', color: string, weight?: 500) => ({
    ...plain(looks[look].size, color, weight),
    lineHeight: lineOf(looks[look].size),
  });
  return StyleSheet.create({
    row: { ...row, alignItems: 'center', gap: across.near, marginTop: down.edge },
    badge: {
      width: width(48),
      height: width(48),
      borderRadius: corner.round,
      alignItems: 'center',
      justifyContent: 'center',
      backgroundColor: colors.Gray02,
    },
    result: { flex: 1 },
    strong: text('text', colors.BlackBase, 500),
    name: text('note', colors.Black02),
    time: { ...text('tiny', colors.Black02), flexShrink: 0 },
  });
});
