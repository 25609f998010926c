import { StyleSheet, View } from 'react-native';
import { recordedAs, report } from '@/foundation/analytics';
import { bookingEvents } from '@/foundation/analytics/events/booking';
import { vibrate } from '@/foundation/constants';
import { across, down } from '@/foundation/look';
import { phoneWidth, width } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { ActionButton } from '@/ui-kit/button/ActionButton';
import { ProgressLine } from '@/ui-kit/pages/ProgressLine';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { Touchable } from '@/ui-kit/view/Touchable';
import { type InstantChoices } from './instant-purchase';
import { isGeneral, isSpecialist, NewTag } from './instant-service';

/** The pages of the screen. The general physician's road leaves out the second. */
export const SERVICE = 0;
export const SPECIALIST = 1;
export const DETAILS = 2;

interface ModalFooterProps {
  page: number;
  setPage: (page: number) => void;
  /** The page has only just come: a hasty second tap isn't meant for it. */
  isTurning: boolean;
  choices: InstantChoices;
  onBack: () => void;
  onBook: () => void;
  isBooking: boolean;
}

/** How far the patient has come, and the way on. */
export function ModalFooter(props: ModalFooterProps) {
  const { page, setPage, isTurning, choices, onBack, onBook, isBooking } = props;
  const tag = choices.selectedCard?.tag;
  const steps = isGeneral(tag) ? 2 : 3;
  const isLast = page === DETAILS;
  const isComplete = isLast || (page === SPECIALIST ? isSpecialist(tag) : tag !== undefined && tag in NewTag);

  const goOn = () => {
    vibrate();
    if (isLast) return onBook();
    if (isGeneral(tag)) return setPage(DETAILS);
    report(bookingEvents.instantContinued, {
      gender: choices.gender,
      feelings: choices.feelings.map(({ name }) => name),
    });
    setPage(page + 1);
  };

  return (
    <View>
      <ProgressLine progress={Math.min(1, (page + 1) / steps)} isActive={tag !== undefined} />
      <Row alignItems="center" justifyContent="space-between" style={styles.row}>
        <Touchable onPress={onBack} hitSlop={across.edge} accessibilityRole="button">
          <AppText look="body" variant="GrayBase">
            {strings.back}
          </AppText>
        </Touchable>
        <View {...recordedAs(isLast ? 'Book_Now' : 'Instant_Counseling_Continue_Clicked')}>
          <ActionButton
            btnText={isLast ? strings.BookNow : strings.continue}
            enabled={isComplete && !isTurning}
            isLoading={isBooking}
            onPress={goOn}
            btnStyle={styles.button}
          />
        </View>
      </Row>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { ...phoneWidth, paddingHorizontal: across.edge, paddingVertical: down.near },
  button: { width: width(183) },
});
