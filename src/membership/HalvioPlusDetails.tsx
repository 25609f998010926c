import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { pause, useUserId, within } from '@/foundation/here';
import { locked } from '@/foundation/locked';
import { useHoldBack, useRemoveScreen, useReplaceThis } from '@/foundation/navigation/hooks';
import { useCustomInsets } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { useAppSettings } from '@/server/account';
import { errorText, isGone, isUncertain, settled } from '@/server/failures';
import {
  getHalvioPlusSubscriptionApi,
  halvioPlusSubscriptionKey,
  type HalvioPlusUsage,
  useDeleteHalvioPlus,
  useHalvioPlusSubscription,
} from '@/server/membership';
import { queryClient } from '@/server/query';
import { refreshWallet } from '@/server/wallet';
import { AppHeader } from '@/ui-kit/header/AppHeader';
import { AppStatusBar } from '@/ui-kit/screen/AppStatusBar';
import { ErrorWindow } from '@/ui-kit/sheets/ErrorWindow';
import { useSheet } from '@/ui-kit/sheets/use-sheet';
import { AppLoading } from '@/ui-kit/states/AppLoading';
import { HalvioPlusFlow2 } from './landing/HalvioPlusFlow2';
import { LeavingProblem } from './LeavingProblem';

/** A member's view of the membership, and the way to end it. A patient who has none goes on to the plans. */
export default function HalvioPlusDetails() {
  const { data: settings, isError: isSettingsError } = useAppSettings();
  const membership = useHalvioPlusSubscription();
  const { data, isHalvioPlusSubscribed, isError, isPaused, isLoading, isFetching } = membership;
  const { top } = useCustomInsets();
  const { isBusy, end, problem } = useEnding();
  const replaceThis = useReplaceThis();
  // A patient who has become a member on another device isn't known as one here before the server has
  // answered.
  const isKnown = !isLoading && !isFetching && !isError;
  const isStranger = isKnown && !isHalvioPlusSubscribed && !isBusy;
  const goOn = useEffectEvent(() => replaceThis('halvioPlus', {}));
  useEffect(() => {
    if (isStranger) goOn();
  }, [isStranger]);

  // The page stays as it is while it slides away from a membership that was ended on it.
  const [lastUsage, setLastUsage] = useState<HalvioPlusUsage>();
  if (data && isHalvioPlusSubscribed && data !== lastUsage) setLastUsage(data);
  const usage = isHalvioPlusSubscribed || isBusy ? lastUsage : undefined;
  if (!usage) {
    return (
      <View style={[styles.page, { paddingTop: top }]}>
        <AppHeader title={strings.halvioPlus} />
        {isError || isPaused ? <LeavingProblem /> : <AppLoading />}
      </View>
    );
  }
  return (
    <>
      <AppStatusBar barStyle="light-content" />
      <HalvioPlusFlow2
        halvioPlusPrice={settings?.halvioPlusPrice ?? { newPrice: 0, oldPrice: 0 }}
        isHalvioPlusSubscribed
        data={usage}
        onUnsubscribe={end}
        deletingHalvioPlusLoading={isBusy}
      />
      {(isError || isSettingsError) && !isBusy && !problem.visible ? <LeavingProblem /> : null}
      <ErrorWindow state={problem} />
    </>
  );
}

/** Milliseconds that a patient whose request got no answer waits to hear what has become of it. */
const PATIENCE = 10_000;

async function isOverNow() {
  try {
    const usage = await within(PATIENCE, getHalvioPlusSubscriptionApi());
    return !usage || usage.expired || undefined;
  } finally {
    // The next look asks the server again.
    void queryClient.invalidateQueries({ queryKey: halvioPlusSubscriptionKey(), refetchType: 'none' });
  }
}

/** The server may have ended it all the same, or another device has. */
const mayBeOver = (failure: unknown) => isUncertain(failure) || isGone(failure);

/** Ends the membership, once, and leaves the screen when that is done. */
function useEnding() {
  const { mutateAsync: endMembership } = useDeleteHalvioPlus(useUserId() ?? '');
  const removeScreen = useRemoveScreen();
  const problem = useSheet<string>();
  const [isBusy, setIsBusy] = useState(false);
  const [isOver, setIsOver] = useState(false);
  useHoldBack(isBusy && !isOver);
  const leave = useEffectEvent(removeScreen);
  useEffect(() => {
    if (isOver) leave();
  }, [isOver]);

  const end = () =>
    locked('end-membership', async () => {
      setIsBusy(true);
      await pause(300);
      try {
        await settled<unknown>(endMembership(), { find: isOverNow, mayHideYes: mayBeOver });
        void refreshWallet();
        // Screens below would otherwise go on showing a member's prices.
        void queryClient.resetQueries({ queryKey: halvioPlusSubscriptionKey() });
        return setIsOver(true);
      } catch (failure) {
        problem.open(isUncertain(failure) ? strings.endNotConfirmed : errorText(failure));
      }
      await pause(500);
      setIsBusy(false);
    });
  return {
    isBusy,
    end: () => void end(),
    problem: { ...problem, onClose: () => problem.close(removeScreen) },
  };
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: 'white' } });
