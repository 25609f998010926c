import { useContext } from 'react';
import { StyleSheet, View } from 'react-native';
import { report } from '@/foundation/analytics';
import { chatEvents } from '@/foundation/analytics/events/chat';
import { useNow } from '@/foundation/clock';
import { isStaging } from '@/foundation/constants';
import { ChatContext } from '@/foundation/contexts';
import { useLang } from '@/foundation/language';
import { across, down, TOUCH } from '@/foundation/look';
import { type AppointmentRecord, useAppDispatch } from '@/foundation/store';
import { setAppointmentTag } from '@/foundation/store/slices/appointment-tag';
import { strings } from '@/foundation/strings';
import { ChatMoodTrackerBanner, MoodSettingsModal } from '@/mood/chat';
import { sessionStart } from '@/server/appointments';
import { useOpenProfile } from '@/shared/consultant-card/use-open-profile';
import { ActionButton } from '@/ui-kit/button/ActionButton';
import { useSheet } from '@/ui-kit/sheets/use-sheet';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { VariantView } from '@/ui-kit/view/VariantView';
import { startLabel } from './start-label';

interface ChatReBookAgainProps {
  /** Of the consultant. */
  id: string;
  appointment: AppointmentRecord;
}

/** Stands in place of the input: when the chat opens, or the way to another session. */
export function ChatReBookAgain({ id, appointment }: ChatReBookAgainProps) {
  return appointment.status === 'pending' ? <Early appointment={appointment} /> : <Over id={id} />;
}

function Over({ id }: { id: string }) {
  const { setShowConsultantErrorModal } = useContext(ChatContext);
  const dispatch = useAppDispatch();
  const { isOpening, open } = useOpenProfile({
    consultantId: id,
    isBookAgain: true,
    setShowErrorModal: setShowConsultantErrorModal,
  });
  const bookAgain = () => {
    dispatch(setAppointmentTag({ appointmentTag: 'REBOOK_SINGLE_SCHEDULED' }));
    void open();
  };
  return (
    <Row variant="Gray03" alignItems="center" justifyContent="space-between" style={styles.over}>
      <AppText look="note" style={styles.text}>
        {strings.AppointmentEnddedBookAgain}
      </AppText>
      <ActionButton
        btnText={strings.BookAgain}
        isLoading={isOpening}
        onPress={bookAgain}
        btnStyle={styles.button}
      />
    </Row>
  );
}

function Early({ appointment }: { appointment: AppointmentRecord }) {
  const language = useLang();
  const mood = useSheet();
  const now = useNow();
  const start = sessionStart(appointment);
  const openMood = () => {
    report(chatEvents.moodBannerPressed);
    mood.open();
  };
  return (
    <View>
      <View style={styles.early}>
        <ChatMoodTrackerBanner onPress={openMood} />
        {start === undefined ? null : (
          <AppText look="text" strong textAlign="center">
            {`${strings.sessionStart} ${startLabel(start, language, now)}`}
          </AppText>
        )}
      </View>
      <VariantView variant="Gray03" style={styles.note}>
        <AppText look="note" textAlign="center">
          {isStaging ? strings.chatOpen5Mins : strings.chatOpen12Hours}
        </AppText>
      </VariantView>
      <MoodSettingsModal state={mood} />
    </View>
  );
}

const styles = StyleSheet.create({
  over: { gap: across.near, paddingHorizontal: across.edge, paddingVertical: down.near },
  text: { flexShrink: 1, maxWidth: '60%' },
  button: { flexShrink: 0, height: TOUCH, paddingHorizontal: across.edge },
  early: { gap: down.near, paddingHorizontal: across.edge, paddingVertical: down.near },
  note: { paddingHorizontal: across.edge, paddingVertical: down.edge },
});
