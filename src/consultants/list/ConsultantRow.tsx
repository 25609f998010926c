import { StyleSheet, View } from 'react-native';
import { ConsultantCard, type ConsultantCardProps } from '@/consultants/card/ConsultantCard';
import { type ConsultantCardItem } from '@/consultants/search';
import { width, widthWithFloor } from '@/foundation/sizing';
import { useColors } from '@/foundation/theme';
import { Row } from '@/ui-kit/view/Row';
import { PlainView } from '@/ui-kit/view/Plain';
import { CannotFindConsultant } from './CannotFindConsultant';

/** One line of a list: as many consultants as there are columns. */
export type ConsultantLine = {
  items: ConsultantCardItem[];
  /** Ten more consultants have passed, and none was the right one. */
  offersHelp: boolean;
};

/** What all cards of a list are told. */
export type CardSettings = Omit<ConsultantCardProps, 'item'>;

const HELP_AFTER = 10;

const drawn = new WeakMap<ConsultantCardItem, ConsultantLine>();

/** The line as it was before, if it holds the same: a new page then draws only what it brings. */
function lineOf(items: ConsultantCardItem[], offersHelp: boolean): ConsultantLine {
  const known = drawn.get(items[0]!);
  const isSame = known?.offersHelp === offersHelp && known.items.length === items.length;
  if (isSame && known.items.every((item, at) => item === items[at])) return known;
  const line = { items, offersHelp };
  drawn.set(items[0]!, line);
  return line;
}

export function linesOf(consultants: ConsultantCardItem[], columns: number, mayOfferHelp: boolean) {
  const lines: ConsultantLine[] = [];
  for (let at = 0; at < consultants.length; at += columns) {
    const offersHelp = mayOfferHelp && at > 0 && at % HELP_AFTER === 0;
    lines.push(lineOf(consultants.slice(at, at + columns), offersHelp));
  }
  return lines;
}

interface ConsultantRowProps {
  line: ConsultantLine;
  columns: number;
  card: CardSettings;
}

export function ConsultantRow({ line, columns, card }: ConsultantRowProps) {
  const colors = useColors();
  const { items, offersHelp } = line;
  const [first] = items;
  return (
    <PlainView style={[styles.line, { backgroundColor: colors.WhiteSurface }]}>
      {offersHelp ? <CannotFindConsultant /> : null}
      {columns === 1 && first ? (
        <ConsultantCard item={first} {...card} />
      ) : (
        <Row style={styles.columns}>
          {items.map((item, column) => (
            <View key={column} style={styles.cell}>
              <ConsultantCard item={item} {...card} />
            </View>
          ))}
          {items.length < columns ? <View style={styles.cell} /> : null}
        </Row>
      )}
    </PlainView>
  );
}

const styles = StyleSheet.create({
  line: { paddingHorizontal: widthWithFloor(16) },
  columns: { gap: width(16) },
  cell: { flex: 1 },
});
