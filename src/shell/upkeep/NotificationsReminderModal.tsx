import { StyleSheet, View } from 'react-native';
import { down } from '@/foundation/look';
import { height } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { openAppSettings } from '@/platform/permissions';
import { useQueuedSheet } from '@/shared/window-queue/window-queue';
import { ActionButton } from '@/ui-kit/button/ActionButton';
import { Sheet } from '@/ui-kit/sheets/Sheet';
import { AppText } from '@/ui-kit/text/AppText';
import { RingingBell } from './RingingBell';
import { useNotificationsReminder } from './use-notifications-reminder';

export function NotificationsReminderModal() {
  const sheet = useQueuedSheet();
  useNotificationsReminder(sheet.open);
  return (
    <Sheet
      hidesTitle
      state={sheet}
      title={strings.weCareMessageForNotifications}
      action={
        <View style={styles.buttons}>
          <ActionButton btnText={strings.goToSettings} onPress={() => void openAppSettings()} />
          <ActionButton kind="secondary" btnText={strings.notNow} onPress={sheet.onClose} />
        </View>
      }
    >
      <RingingBell size={height(388)} />
      <AppText accessibilityRole="header" look="title" textAlign="center" style={styles.title}>
        {strings.weCareMessageForNotifications}
      </AppText>
      <AppText look="text" variant="GrayBase" textAlign="center">
        {strings.allowNotificationsFromSettings}
      </AppText>
    </Sheet>
  );
}

const styles = StyleSheet.create({
  title: { marginTop: -down.far, marginBottom: down.near },
  buttons: { gap: down.near },
});
