import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { locked } from '@/foundation/locked';
import { down } from '@/foundation/look';
import { serverNow } from '@/foundation/server-time';
import { height } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { formatDate } from '@/foundation/text';
import { writeErrorText } from '@/server/failures';
import { ActionButton } from '@/ui-kit/button/ActionButton';
import { RingingBell } from '@/ui-kit/images/RingingBell';
import { ErrorWindow } from '@/ui-kit/sheets/ErrorWindow';
import { useSheet } from '@/ui-kit/sheets/use-sheet';
import { AppText } from '@/ui-kit/text/AppText';
import { TimeSheet } from '../pieces/TimeSheet';
import { useMoodSettings } from '../pieces/use-mood-settings';
import { MoodPageFrame } from './MoodPageFrame';

interface FourthPageProps {
  /** The page is in view. */
  isActive: boolean;
  /** Closes the mood sheet. */
  onClose: () => void;
}

/** Offers to ask every day. */
export function FourthPage({ isActive, onClose }: FourthPageProps) {
  const time = useSheet<string>();
  // The time of now is offered: the patient had a moment for it today.
  const [now] = useState(() => formatDate(serverNow(), 'HH:mm', 'en'));
  return (
    <MoodPageFrame
      action={
        <>
          <ActionButton btnText={strings.turnOn} onPress={() => time.open(now)} />
          <ActionButton kind="secondary" btnText={strings.notNow} onPress={() => onClose()} />
        </>
      }
    >
      <View style={styles.page}>
        {/* The bell rings whenever the patient comes to this page. */}
        <View style={styles.bell}>{isActive ? <RingingBell size={BELL} /> : null}</View>
        <AppText look="title" accessibilityRole="header" textAlign="center">
          {strings.reminderOfMoodTracker}
        </AppText>
        <AppText look="text" variant="Black02" textAlign="center">
          {strings.reminderOfMoodTrackerSubtitle}
        </AppText>
      </View>
      <NotificationTimeModal state={time} onClose={onClose} />
    </MoodPageFrame>
  );
}

interface NotificationTimeModalProps {
  /** Opened with the time that is offered. */
  state: ReturnType<typeof useSheet<string>>;
  /** Closes the mood sheet too. */
  onClose: () => void;
}

/** Asks at which time the daily question comes. */
function NotificationTimeModal({ state, onClose }: NotificationTimeModalProps) {
  const { isBusy, remindAt } = useMoodSettings();
  const problem = useSheet<string>();
  const turnOn = (time: string) =>
    locked('mood reminder', async () => {
      await remindAt(time);
      state.close(onClose);
    }).catch((error) => problem.open(writeErrorText(error)));
  return (
    <>
      <TimeSheet
        state={state}
        title={strings.setNotificationTimeTitle}
        answer={strings.turnOn}
        isBusy={isBusy('moodReminderTime')}
        onChoose={(time) => void turnOn(time)}
      />
      <ErrorWindow state={problem} />
    </>
  );
}

const BELL = height(300);

const styles = StyleSheet.create({
  page: { flex: 1, justifyContent: 'center', gap: down.near },
  bell: { height: BELL },
});
