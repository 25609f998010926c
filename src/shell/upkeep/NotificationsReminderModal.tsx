import { useEffect, useEffectEvent } from 'react';
import { AppState, StyleSheet, View } from 'react-native';
import { isStaging } from '@/foundation/constants';
import { down } from '@/foundation/look';
import { height } from '@/foundation/sizing';
import { useAppDispatch, useAppSelector } from '@/foundation/store';
import { strings } from '@/foundation/strings';
import { checkPermission, openAppSettings } from '@/platform/permissions';
import { useQueuedSheet } from '@/shared/window-queue/window-queue';
import { ActionButton } from '@/ui-kit/button/ActionButton';
import { RingingBell } from '@/ui-kit/images/RingingBell';
import { Sheet } from '@/ui-kit/sheets/Sheet';
import { AppText } from '@/ui-kit/text/AppText';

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

const WAIT = isStaging ? 60_000 : 86_400_000;

/** Calls `onDue` once on this device: a day after the sign-up, if notifications aren't allowed. */
export function useNotificationsReminder(onDue: () => void) {
  const dispatch = useAppDispatch();
  const signedUpAt = useAppSelector((state) => state.auth.user?.user?.created_at);
  const wasReminded = useAppSelector((state) => state.halvioPlusModal.isNotificationsReminderModalDisplayed);
  const isActive = Boolean(signedUpAt) && !wasReminded;

  const remind = useEffectEvent(() => {
    dispatch({ type: 'set-notifications-reminder-modal', payload: true });
    onDue();
  });

  useEffect(() => {
    if (!isActive) return undefined;
    let isOver = false;
    const check = async () => {
      const isDue = Number(signedUpAt) + WAIT <= Date.now();
      if (!isDue) return;
      const status = await checkPermission('notifications').catch(() => 'granted');
      if (isOver || status === 'granted') return;
      isOver = true;
      remind();
    };
    void check();
    const listener = AppState.addEventListener('change', (state) => {
      if (state === 'active') void check();
    });
    return () => {
      isOver = true;
      listener.remove();
    };
  }, [isActive, signedUpAt]);
}

const styles = StyleSheet.create({
  title: { marginTop: -down.far, marginBottom: down.near },
  buttons: { gap: down.near },
});
