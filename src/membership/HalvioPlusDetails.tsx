import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { pause, useUserId } from '@/foundation/here';
import { locked } from '@/foundation/locked';
import { useHoldBack, useRemoveScreen, useReplaceThis } from '@/foundation/navigation/hooks';
import { useCustomInsets } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { useAppSettings } from '@/server/account';
import { errorText, isUncertain, RequestError } from '@/server/failures';
import {
  getHalvioPlusSubscriptionApi,
  halvioPlusSubscriptionKey,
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
  const { data: settings } = useAppSettings();
  const { data, isHalvioPlusSubscribed, isError, isPaused, isLoading } = useHalvioPlusSubscription();
  const { top } = useCustomInsets();
  const membership = useEnding();
  const replaceThis = useReplaceThis();
  const isStranger = !isLoading && !isError && !isHalvioPlusSubscribed && !membership.isBusy;
  const goOn = useEffectEvent(() => replaceThis('halvioPlus', {}));
  useEffect(() => {
    if (isStranger) goOn();
  }, [isStranger]);

  if (!data || !isHalvioPlusSubscribed) {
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
        data={data}
        onUnsubscribe={membership.end}
        deletingHalvioPlusLoading={membership.isBusy}
      />
      <ErrorWindow state={membership.problem} />
    </>
  );
}

/** Whether the membership is over, for who got no answer to its end. */
const hasEnded = () => getHalvioPlusSubscriptionApi().then((usage) => !usage || usage.expired);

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
      if (!isUncertain(failure)) throw failure;
      // The server may have ended it all the same.
      const isOver = await hasEnded().catch(() => undefined);
      if (isOver === undefined) throw new UnknownEndError(strings.endNotConfirmed);
      if (!isOver) throw failure;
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
