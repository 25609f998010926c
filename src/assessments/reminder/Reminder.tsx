import { useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import { across, corner, down } from '@/foundation/look';
import { width } from '@/foundation/sizing';
import { useAppDispatch, useAppSelector } from '@/foundation/store';
import { type TestKind } from '@/foundation/store/types';
import { strings } from '@/foundation/strings';
import { createTestNotification, removeTestNotification } from '@/server/notifications/reminders';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { outline } from '@/ui-kit/icons/draw';
import { bell } from '@/ui-kit/icons/shapes';
import { ToggleSwitch } from '@/ui-kit/inputs/ToggleSwitch';
import { VariantView } from '@/ui-kit/view/VariantView';
import { TitledRow } from '../record-card/TitledRow';

const bellIcon = outline(bell, { color: '#FFFFFF' });

/** Reminds the patient to take the same measure again, every six weeks from the moment the result was shown. */
export function Reminder({ kind }: { kind: TestKind }) {
  const dispatch = useAppDispatch();
  const since = useAppSelector((state) => state.testsReminders[kind] ?? null);
  const [shownAt] = useState(Date.now);
  useEffect(() => {
    // A notice that has come is followed by the next one here: a device holds only what was planned.
    void (since === null ? removeTestNotification(kind) : createTestNotification(since, kind));
  }, [kind, since]);

  return (
    <VariantView variant="WhiteBase" borderVariant="Gray03" style={styles.card}>
      <TitledRow
        emblem={
          <VariantView variant="BlueBase" style={styles.badge}>
            <AppIcon icon={bellIcon} />
          </VariantView>
        }
        title={strings.remindMe}
        hint={strings.sendAlertEvery6Weeks}
      >
        <ToggleSwitch
          label={strings.remindMe}
          isOn={since !== null}
          onToggle={(isOn) => dispatch({ type: 'set-test-reminder', kind, payload: isOn ? shownAt : null })}
        />
      </TitledRow>
    </VariantView>
  );
}

const styles = StyleSheet.create({
  card: {
    marginHorizontal: across.edge,
    marginTop: down.apart,
    paddingHorizontal: across.edge,
    paddingVertical: down.edge,
    borderWidth: 1,
    borderRadius: corner.box,
  },
  badge: {
    width: width(48),
    height: width(48),
    borderRadius: corner.round,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
