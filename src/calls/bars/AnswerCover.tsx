import { useEffect, useSyncExternalStore } from 'react';
import { StyleSheet } from 'react-native';
import { callOpening } from '@/calls/background/opening';
import { getCurrentRoute, navigationRef } from '@/foundation/navigation';
import { strings } from '@/foundation/strings';
import { isIos, isPhoneApp } from '@/platform/device';
import { systemCalls } from '@/platform/system-calls';
import { AppSpinner } from '@/ui-kit/button/AppSpinner';
import { SheetWindow } from '@/ui-kit/sheets/SheetWindow';
import { VariantView } from '@/ui-kit/view/VariantView';
import { callScreens } from './call-screens';

function keepBehindLock() {
  const name = getCurrentRoute()?.name;
  if (!callOpening.get() && !(name && callScreens.includes(name))) systemCalls.hideBehindLock();
}

/**
 * On Android an answered call shows the app even on a locked phone. Whoever has picked it up must see nothing but the
 * call: neither what was open before nor what could be opened from there.
 */
export function AnswerCover() {
  const isOpening = useSyncExternalStore(callOpening.watch, callOpening.get) !== undefined;
  useEffect(() => {
    keepBehindLock();
    const stops = [navigationRef.addListener('state', keepBehindLock), callOpening.watch(keepBehindLock)];
    return () => stops.forEach((stop) => stop());
  }, []);
  if (!isOpening || isIos || !isPhoneApp) return null;
  return (
    <SheetWindow name={strings.ongoingCall} onRequestClose={() => {}}>
      <VariantView variant="white" style={styles.cover}>
        <AppSpinner />
      </VariantView>
    </SheetWindow>
  );
}

const styles = StyleSheet.create({ cover: { flex: 1, alignItems: 'center', justifyContent: 'center' } });
