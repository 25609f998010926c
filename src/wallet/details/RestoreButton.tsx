import { useEffect, useEffectEvent, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { across, corner, tall } from '@/foundation/look';
import { strings } from '@/foundation/strings';
import { useColors } from '@/foundation/theme';
import { locked, useLocked } from '@/foundation/locked';
import { settled, writeErrorText } from '@/server/failures';
import { getTransactionById, refreshWallet, useRestoreTransactions } from '@/server/wallet';
import { AppSpinner } from '@/ui-kit/button/AppSpinner';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { outline, tick } from '@/ui-kit/icons/draw';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { Touchable } from '@/ui-kit/view/Touchable';
import { restoreIcon } from '../icons';

interface RestoreButtonProps {
  id: string;
  restoredAt: string | undefined;
  /** Called when the amount has come back. */
  setUpdatedItem: (change: { restoredAt: string }) => void;
  onFail: (message: string) => void;
}

/** Brings an expired amount back into the wallet, once. */
export function RestoreButton({ id, restoredAt, setUpdatedItem, onFail }: RestoreButtonProps) {
  const colors = useColors();
  const restore = useRestoreTransactions();
  const name = `restore ${id}`;
  const isRunning = useLocked(name);
  const isOwn = useRef(false);

  const look = useEffectEvent(async () => {
    const latest = await getTransactionById(id).catch(() => undefined);
    if (latest?.restoredAt) setUpdatedItem({ restoredAt: latest.restoredAt });
  });
  useEffect(() => {
    // The sheet of the button may have been closed meanwhile, and then can't say how it ended.
    if (!isRunning || isOwn.current) return undefined;
    return () => void look();
  }, [isRunning]);

  async function reclaim() {
    isOwn.current = true;
    const restored = restore.mutateAsync([id]).then(() => new Date().toISOString());
    const find = async () => {
      const latest = await getTransactionById(id);
      if (!latest.restoredAt) return undefined;
      void refreshWallet();
      return latest.restoredAt;
    };
    try {
      // After a lost reply the next press is refused: the amount is back already.
      setUpdatedItem({ restoredAt: await settled(restored, { find, mayHideYes: () => true }) });
    } catch (failure) {
      onFail(writeErrorText(failure));
    }
  }

  if (restoredAt) {
    return (
      <Row alignItems="center" style={[styles.pill, { backgroundColor: colors.lightGreenBackground }]}>
        <View style={[styles.tick, { backgroundColor: colors.GreenBase }]}>
          <AppIcon icon={tickIcon} size={12} />
        </View>
        <AppText look="note" strong>
          {strings.reclaimed}
        </AppText>
      </Row>
    );
  }
  return (
    <Touchable
      aria-label={strings.reclaim}
      aria-busy={isRunning}
      disabled={isRunning}
      hitSlop={8}
      onPress={() => void locked(name, reclaim)}
    >
      <Row alignItems="center" style={[styles.pill, { backgroundColor: colors.BlueBase }]}>
        <Row alignItems="center" style={[styles.words, isRunning && styles.covered]}>
          <AppIcon icon={restoreIcon} size={16} />
          <AppText look="note" strong variant="WhiteBase">
            {strings.reclaim}
          </AppText>
        </Row>
        {isRunning ? (
          <View style={styles.spinner}>
            <AppSpinner size={20} variant="WhiteBase" />
          </View>
        ) : null}
      </Row>
    </Touchable>
  );
}

const tickIcon = outline(tick, { color: '#FFFFFF', weight: 3 });

const styles = StyleSheet.create({
  pill: { height: tall.chip, paddingHorizontal: across.near, borderRadius: corner.round, gap: across.close },
  words: { gap: across.close },
  covered: { opacity: 0 },
  spinner: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
  tick: { width: 18, height: 18, borderRadius: 9, alignItems: 'center', justifyContent: 'center' },
});
