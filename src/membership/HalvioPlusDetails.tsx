import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { pause, useUserId, within } from '@/foundation/here';
import { locked } from '@/foundation/locked';
import { useHoldBack, useRemoveScreen, useReplaceThis } from '@/foundation/navigation/hooks';
import { useCustomInsets } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { useAppSettings } from '@/server/account';
import { errorText, isGone, isUncertain, RequestError } from '@/server/failures';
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

/** A member's view of the membership, and the way to end it. Who has none goes on to the plans. */
export default function HalvioPlusDetails() {
  const { data: settings, isError: isSettingsError } = useAppSettings();
  const membership = useHalvioPlusSubscription();
  const { data, isHalvioPlusSubscribed, isError, isPaused, isLoading, isFetching } = membership;
  const { top } = useCustomInsets();
  const { isBusy, end, problem } = useEnding();
  const replaceThis = useReplaceThis();
  // Who has become a member on another device isn't known as one here before the server has answered.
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
      <AppStatusBar barStyle="light-content" translucent />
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

const isOverNow = () =>
  within(PATIENCE, getHalvioPlusSubscriptionApi()).then(
    (usage) => !usage || usage.expired,
    () => undefined,
  );

class UnknownEndError extends RequestError {}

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

  async function send() {
    try {
      await endMembership();
    } catch (failure) {
      // The server may have ended it all the same, or another device has.
      if (!isUncertain(failure) && !isGone(failure)) throw failure;
      const hasEnded = await isOverNow();
      if (hasEnded) return;
      // The next look asks the server again.
      void queryClient.invalidateQueries({ queryKey: halvioPlusSubscriptionKey(), refetchType: 'none' });
      throw hasEnded === undefined ? new UnknownEndError(strings.endNotConfirmed) : failure;
    }
  }

  const end = () =>
    locked('end-membership', async () => {
      setIsBusy(true);
      await pause(300);
      try {
        await send();
        void refreshWallet();
        // Screens below would otherwise go on showing a member's prices.
        void queryClient.resetQueries({ queryKey: halvioPlusSubscriptionKey() });
        return setIsOver(true);
      } catch (failure) {
        problem.open(errorText(failure));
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
