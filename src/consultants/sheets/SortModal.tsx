/*
 * Shows a bottom sheet with two price orders and holds the tapped one as pending until the button
 * confirms it. A tap goes through `choose` and `withOrder` into `pending`; `confirm` reports the
 * choice, hands it to the caller's `setSortBy` and closes. Closing in another way leaves the
 * list's order untouched. Doctors and therapists have separate pending choices, so one mounted
 * sheet can serve both lists.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { report } from '@/foundation/analytics';
import { consultantEvents } from '@/foundation/analytics/events/consultants';
import { height, phoneWidth, width } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { useColors } from '@/foundation/theme';
import { noSortChoice, type SortChoice, type SortOrder } from '@/server/consultants';
import { ActionButton } from '@/ui-kit/button/ActionButton';
import { AppBottomSheet } from '@/ui-kit/sheets/AppBottomSheet';
import { ModalHeader } from '@/ui-kit/sheets/ModalHeader';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { Touchable } from '@/ui-kit/view/Touchable';

interface SortModalProps {
  show: boolean;
  /** Called with false when the sheet wants to close. */
  setShow: (show: boolean) => void;
  /** Doctors keep a choice of their own. */
  isDoctors?: boolean;
  /** The list's order when the sheet is made. */
  sortBy?: SortChoice;
  /** Receives the order once it is confirmed. */
  setSortBy: (sortBy: SortChoice) => void;
  /**
   * Needed by a host that unmounts the sheet after it closes; one that keeps it mounted can leave
   * it out.
   */
  onCloseAnimationFinished?: () => void;
  /** A company pays, so its list has no order by price. */
  isCompanyConsultants?: boolean;
}

/** Another tap on the same order takes it back. Prices and other orders exclude each other. */
function withOrder(choice: SortChoice, order: SortOrder): SortChoice {
  // With `cost` at 'ASC', a tap on 'ASC' gives null, and the other fields stay as they were.
  if (choice.cost === order) return { ...choice, cost: null };
  // With `cost` null and an order by `rate`, a tap on 'ASC' sets `cost` to 'ASC' and clears `rate`
  // and `favCount`. The spread keeps what is no order, such as `insuranceConsultants`.
  return { ...choice, cost: order, rate: null, favCount: null };
}

/** Orders a list by price. The list hears of it when the choice is confirmed. */
export function SortModal(props: SortModalProps) {
  const { show, setShow, isDoctors, sortBy = noSortChoice, setSortBy, isCompanyConsultants } = props;
  const kind = isDoctors ? 'doctors' : 'therapists';
  // `sortBy` is read on the first render only, so a later change of the prop doesn't show here. A
  // host that wants the list's current order in the sheet has to mount it anew for each opening.
  // Doctors start without an order, whatever `sortBy` says.
  const [pending, setPending] = useState({ doctors: noSortChoice, therapists: sortBy });
  const choice = pending[kind];

  // `setShow` gets nothing but false from here, which is why a host can pass a plain `onClose` for
  // it.
  const close = () => setShow(false);
  // Replaces the choice of the current kind and carries the other kind over.
  const choose = (order: SortOrder) => setPending({ ...pending, [kind]: withOrder(choice, order) });
  const confirm = () => {
    // False stands for 'DESC' and also for a choice without a price order.
    report(consultantEvents.orderConfirmed, { isLowestFirst: choice.cost === 'ASC' });
    setSortBy(choice);
    close();
  };

  return (
    <AppBottomSheet
      show={show}
      height={height(isCompanyConsultants ? 230 : 330)}
      onClose={close}
      onCloseAnimationFinished={props.onCloseAnimationFinished}
    >
      <ModalHeader title={strings.sortBy} onClose={close} />
      {isCompanyConsultants ? null : (
        <View style={styles.content}>
          <AppText size={15} weight="500">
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
          <ActionButton btnText={strings.showResults} onPress={confirm} btnStyle={styles.confirm} />
        </View>
      )}
    </AppBottomSheet>
  );
}

/**
 * `flex: 1` gives the content the free height of the sheet, and the automatic margin uses it to
 * push the button to the bottom.
 */
const styles = StyleSheet.create({
  content: {
    flex: 1,
    ...phoneWidth,
    padding: width(16),
    gap: height(12),
  },
  options: { gap: width(16) },
  confirm: { height: height(56), marginTop: 'auto' },
});

interface OrderOptionProps {
  label: string;
  isChosen: boolean;
  onPress: () => void;
}

/** One of two orders, with the mark of a single choice. */
function OrderOption({ label, isChosen, onPress }: OrderOptionProps) {
  const colors = useColors();
  // The border is there in both states and only changes colour, so a choice doesn't shift the
  // layout.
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
      style={[optionStyles.box, box]}
    >
      <Row alignItems="center" style={optionStyles.row}>
        <View style={[optionStyles.mark, mark]}>{isChosen ? <View style={optionStyles.dot} /> : null}</View>
        <AppText
          size={15}
          weight={isChosen ? '500' : '400'}
          variant={isChosen ? 'BlueBase' : 'GrayBase'}
          style={optionStyles.label}
        >
          {label}
        </AppText>
      </Row>
    </Touchable>
  );
}

/**
 * The mark and its dot take `width` for both sides, so that they stay round where the two scales
 * differ.
 */
const optionStyles = StyleSheet.create({
  box: {
    flex: 1,
    minHeight: height(48),
    paddingHorizontal: width(12),
    borderWidth: 1,
    borderRadius: 8,
    justifyContent: 'center',
  },
  row: { gap: width(8) },
  mark: {
    width: width(18),
    height: width(18),
    borderWidth: 1.5,
    borderRadius: 20,
    alignItems: 'center',
    justifyContent: 'center',
  },
  dot: { width: width(8), height: width(8), borderRadius: 8, backgroundColor: 'white' },
  label: { flexShrink: 1 },
});
