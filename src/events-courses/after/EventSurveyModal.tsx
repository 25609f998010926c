import { StyleSheet } from 'react-native';
import { across } from '@/foundation/look';
import { navigate } from '@/foundation/navigation';
import { strings } from '@/foundation/strings';
import { ActionButton } from '@/ui-kit/button/ActionButton';
import { Sheet } from '@/ui-kit/sheets/Sheet';
import { type useSheet } from '@/ui-kit/sheets/use-sheet';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';

interface EventSurveyModalProps {
  state: ReturnType<typeof useSheet>;
  eventId: string;
  eventRate?: number;
}

/** Invites to the questions about an event that is over. */
export function EventSurveyModal({ state, eventId, eventRate }: EventSurveyModalProps) {
  return (
    <Sheet
      state={state}
      title={strings.eventSurveyModalMessage}
      hidesTitle
      action={
        <Row style={styles.buttons}>
          <ActionButton
            kind="secondary"
            btnText={strings.notNow}
            btnStyle={styles.button}
            onPress={() => state.close()}
          />
          <ActionButton
            btnText={strings.startRate}
            btnStyle={styles.button}
            onPress={() => state.close(() => navigate('event-survey', { eventId, eventRate }))}
          />
        </Row>
      }
    >
      <AppText accessibilityRole="header" look="body" textAlign="center">
        {strings.eventSurveyModalMessage}
      </AppText>
    </Sheet>
  );
}

const styles = StyleSheet.create({ buttons: { gap: across.edge }, button: { flex: 1 } });
