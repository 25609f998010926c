import { useEffect, useEffectEvent } from 'react';
import { StyleSheet, View } from 'react-native';
import { useRtl } from '@/foundation/language';
import { across, down, tall } from '@/foundation/look';
import { strings } from '@/foundation/strings';
import { formatDate } from '@/foundation/text';
import { writeErrorText } from '@/server/failures';
import { arrowLeft, arrowRight } from '@/ui-kit/icons';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { SwitchRow } from '@/ui-kit/inputs/SwitchRow';
import { ErrorWindow } from '@/ui-kit/sheets/ErrorWindow';
import { useSheet } from '@/ui-kit/sheets/use-sheet';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { Touchable } from '@/ui-kit/view/Touchable';
import { TimeSheet } from '../pieces/TimeSheet';
import { useMoodSettings } from '../pieces/use-mood-settings';

/** Who reads the moods, and whether and when the patient is asked for one. */
export function MoodNotificationToggles() {
  const rtl = useRtl();
  const settings = useMoodSettings();
  const { shareMoodsWithConsultant, isMoodReminderEnabled, moodReminderTime } = settings;
  const { begin, change, isBusy } = settings;
  const clock = useSheet<string>();
  const problem = useSheet<string>();
  const save = async (...setting: Parameters<typeof change>) => {
    try {
      await change(...setting);
    } catch (error) {
      problem.open(writeErrorText(error));
    }
  };
  // The patient has changed nothing yet, so a failure is nothing to tell them about.
  const beginOnce = useEffectEvent(() => void begin().catch(() => {}));
  useEffect(() => beginOnce(), []);

  // The day doesn't matter: only the hour and minute are shown.
  const time = formatDate(`2000-01-01T${moodReminderTime}`, 'hh:mm a');
  return (
    <View style={styles.block}>
      <SwitchRow
        label={strings.shareFeelingWithConsultant}
        hint={strings.shareWithConsultantsSubtitle}
        isOn={shareMoodsWithConsultant}
        isDisabled={isBusy('shareMoodsWithConsultant')}
        onToggle={(isOn) => void save('shareMoodsWithConsultant', isOn)}
      />
      <SwitchRow
        label={strings.showNotifications2}
        isOn={isMoodReminderEnabled}
        isDisabled={isBusy('isMoodReminderEnabled')}
        onToggle={(isOn) => void save('isMoodReminderEnabled', isOn)}
      />
      <Touchable
        activeOpacity={0.7}
        disabled={isBusy('moodReminderTime')}
        aria-label={`${strings.notificationsTimeSend}, ${time}`}
        onPress={() => clock.open(moodReminderTime)}
      >
        <Row alignItems="center" style={styles.row}>
          <AppText look="body" style={styles.words}>
            {strings.notificationsTimeSend}
          </AppText>
          <AppText look="body" strong>
            {time}
          </AppText>
          <AppIcon icon={rtl ? arrowLeft : arrowRight} size={16} />
        </Row>
      </Touchable>
      <TimeSheet
        state={clock}
        title={strings.setTime}
        answer={strings.set}
        onChoose={(next) => {
          clock.close();
          if (next !== moodReminderTime) void save('moodReminderTime', next);
        }}
      />
      <ErrorWindow state={problem} />
    </View>
  );
}

const styles = StyleSheet.create({
  block: { gap: down.close },
  row: { gap: across.near, minHeight: tall.row },
  words: { flex: 1 },
});
