import { StyleSheet, View } from 'react-native';
import { across, down } from '@/foundation/look';
import { strings } from '@/foundation/strings';
import { FadeIn } from '@/platform/motion';
import { ActionButton } from '@/ui-kit/button/ActionButton';
import { Sheet } from '@/ui-kit/sheets/Sheet';
import { useShownSheet } from '@/ui-kit/sheets/use-shown-sheet';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';

/** "options" asks whether the patient wants an alert, "done" says that it is there. */
export type CalendarView = 'options' | 'done';

interface CalendarModalProps {
  show: boolean;
  setShow: (show: boolean) => void;
  view: CalendarView;
  setView: (view: CalendarView) => void;
  addAlert: () => Promise<void>;
  onCloseAnimationFinished?: () => void;
}

/** Follows an entry in the patient's calendar: does it need an alert? `useCalendarEntry` gives its properties. */
export function CalendarModal({ show, setShow, view, setView, addAlert, ...props }: CalendarModalProps) {
  const close = () => setShow(false);
  const state = useShownSheet(show, close);
  const isDone = view === 'done';
  const finish = () => {
    state.onCloseAnimationFinished();
    // The next entry begins with the question again.
    setView('options');
    props.onCloseAnimationFinished?.();
  };
  return (
    <Sheet
      state={{ ...state, onCloseAnimationFinished: finish }}
      title={isDone ? strings.alert : strings.SuccessfullyAdded}
      action={
        isDone ? (
          <ActionButton btnText={strings.done} onPress={close} />
        ) : (
          <Row style={styles.buttons}>
            <View style={styles.half}>
              <ActionButton kind="secondary" btnText={strings.no} onPress={close} />
            </View>
            <View style={styles.half}>
              <ActionButton btnText={strings.yes} onPress={() => void addAlert()} />
            </View>
          </Row>
        )
      }
    >
      <FadeIn key={view} duration={300} style={styles.message}>
        <AppText look={isDone ? 'body' : 'subject'} textAlign="center" aria-live="polite">
          {isDone ? strings.alertSuccessfullyAdded : strings.addToAlertMessage}
        </AppText>
      </FadeIn>
    </Sheet>
  );
}

const styles = StyleSheet.create({
  message: { paddingVertical: down.apart, paddingHorizontal: across.near },
  buttons: { gap: across.near },
  half: { flex: 1 },
});
