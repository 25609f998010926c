/*
 * Shows a sheet in which a price order is picked and then confirmed. Taps on the two options
 * change only the pending choice held here; the confirm button reports that choice, passes it to
 * the list through setSortBy and closes the sheet. Doctors and therapists have separate pending
 * choices, and isDoctors selects the one that is shown, changed and confirmed.
 */
import { NavigationRouteContext } from '@react-navigation/native';
import { use, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { noSortChoice, type SortChoice, type SortOrder } from '@/consultants/search';
import { AnalyticsLogEvent, createIntercomEvent, SetAnalyticsLogEvent } from '@/foundation/analytics';
import { height, phoneWidth, width } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { ActionButton } from '@/ui-kit/button/ActionButton';
import { AppBottomSheet } from '@/ui-kit/sheets/AppBottomSheet';
import { ModalHeader } from '@/ui-kit/sheets/ModalHeader';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { OrderOption } from './OrderOption';

export interface SortModalProps {
  show: boolean;
  /** Called with false when the sheet wants to close. */
  setShow: (show: boolean) => void;
  /** Doctors keep a choice of their own. */
  isDoctors?: boolean;
  /** The list's order when the sheet is made. */
  sortBy?: SortChoice;
  /** Receives the order once it is confirmed. */
  setSortBy: (sortBy: SortChoice) => void;
  onCloseAnimationFinished?: () => void;
}

/** Another tap on the same order takes it back. Prices and other orders exclude each other. */
function withOrder(choice: SortChoice, order: SortOrder): SortChoice {
  if (choice.cost === order) return { ...choice, cost: null };
  return { ...choice, cost: order, rate: null, favCount: null };
}

function report({ cost }: SortChoice) {
  const isLowest = cost === 'ASC';
  createIntercomEvent('consultantFilter', { type: isLowest ? 'lowestFees' : 'highestFees' });
  SetAnalyticsLogEvent(
    isLowest ? AnalyticsLogEvent.userFilterByLowestsalary : AnalyticsLogEvent.userFilterByHighestSalary,
  );
}

/** Orders a list by price. The list hears of it when the choice is confirmed. */
export function SortModal(props: SortModalProps) {
  const { show, setShow, isDoctors, sortBy = noSortChoice, setSortBy, onCloseAnimationFinished } = props;
  // Reading the context directly gives undefined outside a screen, and the empty object then
  // stands in for the parameters, so the sheet can also be drawn there. With isCompanyConsultants
  // set, the sheet is lower and has neither the price options nor the button.
  const { isCompanyConsultants } = (use(NavigationRouteContext)?.params ?? {}) as {
    isCompanyConsultants?: boolean;
  };
  const kind = isDoctors ? 'doctors' : 'therapists';
  // sortBy is read on the first render only and fills the therapists' side; the doctors' side
  // starts without an order. Later changes of the prop don't reach this state.
  const [pending, setPending] = useState({ doctors: noSortChoice, therapists: sortBy });
  const choice = pending[kind];

  const close = () => setShow(false);
  // Replaces the current kind and keeps the other. With cost at 'ASC', a tap on 'DESC' gives cost
  // 'DESC' and sets rate and favCount to null; a second tap on 'DESC' sets cost to null and leaves
  // the rest as it is.
  const choose = (order: SortOrder) => setPending({ ...pending, [kind]: withOrder(choice, order) });
  // Passes on the whole choice, not just the price, so an order that was taken back reaches the
  // list as a cost of null. Closing by any other way skips this, and the list keeps the order it
  // has.
  const confirm = () => {
    report(choice);
    setSortBy(choice);
    close();
  };

  return (
    <AppBottomSheet
      show={show}
      height={height(isCompanyConsultants ? 230 : 330)}
      onClose={close}
      onCloseAnimationFinished={onCloseAnimationFinished}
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
