import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { report } from '@/foundation/analytics';
import { consultantEvents } from '@/foundation/analytics/events/consultants';
import { across, corner, down } from '@/foundation/look';
import { height, width } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { useColors } from '@/foundation/theme';
import { noSortChoice, type SortChoice, type SortOrder } from '@/server/consultants';
import { ActionButton } from '@/ui-kit/button/ActionButton';
import { Sheet, type SheetState } from '@/ui-kit/sheets/Sheet';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { Touchable } from '@/ui-kit/view/Touchable';

interface SortModalProps {
  state: SheetState;
  /** Doctors keep a choice of their own. */
  isDoctors?: boolean;
  /** The list's order when the sheet is made. */
  sortBy?: SortChoice;
  /** Receives the order once it is confirmed. */
  setSortBy: (sortBy: SortChoice) => void;
  /** A company pays, so its list has no order by price. */
  isCompanyConsultants?: boolean;
}

/** Another tap on the same order takes it back. Prices and other orders exclude each other. */
function withOrder(choice: SortChoice, order: SortOrder): SortChoice {
  if (choice.cost === order) return { ...choice, cost: null };
  return { ...choice, cost: order, rate: null, favCount: null };
}

/** Orders a list by price. The list hears of it when the choice is confirmed. */
export function SortModal(props: SortModalProps) {
  const { state, isDoctors, sortBy = noSortChoice, setSortBy, isCompanyConsultants } = props;
  const kind = isDoctors ? 'doctors' : 'therapists';
  const [pending, setPending] = useState({ doctors: noSortChoice, therapists: sortBy });
  const choice = pending[kind];

  const choose = (order: SortOrder) => setPending({ ...pending, [kind]: withOrder(choice, order) });
  const confirm = () => {
    report(consultantEvents.orderConfirmed, { isLowestFirst: choice.cost === 'ASC' });
    setSortBy(choice);
    state.onClose();
  };

  return (
    <Sheet
      state={state}
      title={strings.sortBy}
      action={isCompanyConsultants ? null : <ActionButton btnText={strings.showResults} onPress={confirm} />}
    >
      {isCompanyConsultants ? null : (
        <View style={styles.content}>
          <AppText look="text" strong>
            {strings.thePrice}
          </AppText>
          <Row accessibilityRole="radiogroup" aria-label={strings.thePrice} style={styles.options}>
            <OrderOption
              label={strings.highest}
              isChosen={choice.cost === 'DESC'}
              onPress={() => choose('DESC')}
            />
            <OrderOption
              label={strings.lowest}
              isChosen={choice.cost === 'ASC'}
              onPress={() => choose('ASC')}
            />
          </Row>
        </View>
      )}
    </Sheet>
  );
}

interface OrderOptionProps {
  label: string;
  isChosen: boolean;
  onPress: () => void;
}

/** One of two orders, with the mark of a single choice. */
function OrderOption({ label, isChosen, onPress }: OrderOptionProps) {
  const colors = useColors();
  const box = isChosen
    ? { backgroundColor: colors.Blue03, borderColor: colors.Blue01 }
    : { backgroundColor: colors.Gray02, borderColor: colors.Gray02 };
  const mark = isChosen
    ? { backgroundColor: colors.BlueBase, borderColor: colors.BlueBase }
    : { borderColor: colors.lighterGrey };
  return (
    <Touchable
      accessibilityRole="radio"
      aria-checked={isChosen}
      aria-label={label}
      activeOpacity={0.7}
      onPress={onPress}
      style={[styles.box, box]}
    >
      <Row alignItems="center" style={styles.row}>
        <View style={[styles.mark, mark]}>{isChosen ? <View style={styles.dot} /> : null}</View>
        <AppText
          look="text"
          strong={isChosen}
          variant={isChosen ? 'BlueBase' : 'GrayBase'}
          style={styles.label}
        >
          {label}
        </AppText>
      </Row>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  content: { paddingVertical: down.close, gap: down.near },
  options: { gap: across.edge },
  box: {
    flex: 1,
    minHeight: height(48),
    paddingHorizontal: across.near,
    borderWidth: 1,
    borderRadius: corner.box,
    justifyContent: 'center',
  },
  row: { gap: across.close },
  mark: {
    width: width(18),
    height: width(18),
    borderWidth: 1.5,
    borderRadius: corner.round,
    alignItems: 'center',
    justifyContent: 'center',
  },
  dot: { width: width(8), height: width(8), borderRadius: corner.round, backgroundColor: 'white' },
  label: { flexShrink: 1 },
});
