import { StyleSheet } from 'react-native';
import { height, width } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { openAppSettings } from '@/platform/permissions';
import { ActionButton } from '@/ui-kit/button/ActionButton';
import { AppBottomSheet } from '@/ui-kit/sheets/AppBottomSheet';
import { SheetWindow } from '@/ui-kit/sheets/SheetWindow';
import { useModalState } from '@/ui-kit/sheets/use-modal-state';
import { AppText } from '@/ui-kit/text/AppText';
import { VariantView } from '@/ui-kit/view/VariantView';
import { RingingBell } from './RingingBell';
import { useNotificationsReminder } from './use-notifications-reminder';

export function NotificationsReminderModal() {
  const sheet = useModalState();
  useNotificationsReminder(sheet.onShow);
  if (!sheet.visible) return null;
  return (
    <SheetWindow onRequestClose={sheet.onClose}>
      <AppBottomSheet
        show={sheet.show}
        height={height(733)}
        onClose={sheet.onClose}
        onCloseAnimationFinished={sheet.onCloseAnimationFinished}
      >
        <VariantView variant="WhiteBase" style={styles.content}>
          <RingingBell size={height(388)} />
          <AppText size={28} weight={500} textAlign="center" style={styles.title}>
            {strings.weCareMessageForNotifications}
          </AppText>
          <AppText size={15} variant="GrayBase" textAlign="center" style={styles.text}>
            {strings.allowNotificationsFromSettings}
          </AppText>
          <ActionButton
            btnText={strings.goToSettings}
            btnStyle={styles.button}
            onPress={() => void openAppSettings()}
          />
          <ActionButton
            kind="secondary"
            btnText={strings.notNow}
            btnStyle={styles.button}
            onPress={sheet.onClose}
          />
        </VariantView>
      </AppBottomSheet>
    </SheetWindow>
  );
}

const styles = StyleSheet.create({
  content: { flex: 1, paddingHorizontal: width(16), paddingBottom: height(24), gap: height(12) },
  title: { marginTop: -height(32) },
  text: { flex: 1 },
  button: { minHeight: height(56), borderRadius: 8 },
});
