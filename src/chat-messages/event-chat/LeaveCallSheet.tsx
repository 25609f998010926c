import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { leaveHeldCall } from '@/calls/held-call';
import { across, down } from '@/foundation/look';
import { strings } from '@/foundation/strings';
import { ActionButton } from '@/ui-kit/button/ActionButton';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { warningIconSvg } from '@/ui-kit/icons/marks';
import { Sheet } from '@/ui-kit/sheets/Sheet';
import { type useSheet } from '@/ui-kit/sheets/use-sheet';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';

type Attempt = 'none' | 'running' | 'failed';

/** Asks before another call or meeting ends. The patient joins this one with the next tap. */
export function LeaveCallSheet({ state }: { state: ReturnType<typeof useSheet> }) {
  const [attempt, setAttempt] = useState<Attempt>('none');
  const leave = async () => {
    if (attempt === 'running') return;
    setAttempt('running');
    try {
      await leaveHeldCall();
      setAttempt('none');
      state.close();
    } catch {
      setAttempt('failed');
    }
  };
  const onCloseAnimationFinished = () => {
    setAttempt('none');
    state.onCloseAnimationFinished();
  };
  return (
    <Sheet
      state={{ ...state, onCloseAnimationFinished }}
      title={strings.joinCallWarning}
      hidesTitle
      action={
        <Row style={styles.buttons}>
          <ActionButton
            kind="secondary"
            btnText={strings.later}
            btnStyle={styles.button}
            onPress={() => state.close()}
          />
          <ActionButton
            kind="destructive"
            btnText={strings.leftCall}
            btnStyle={styles.button}
            isLoading={attempt === 'running'}
            onPress={() => void leave()}
          />
        </Row>
      }
    >
      <View style={styles.contents}>
        <AppIcon icon={warningIconSvg} size={66} />
        <AppText accessibilityRole="header" look="subject" textAlign="center">
          {strings.joinCallWarning}
        </AppText>
        {attempt === 'failed' ? (
          <AppText look="text" variant="RedBase" textAlign="center" role="alert">
            {strings.someThingWentWrong}
          </AppText>
        ) : null}
      </View>
    </Sheet>
  );
}

const styles = StyleSheet.create({
  contents: { alignItems: 'center', gap: down.edge, paddingBottom: down.edge },
  buttons: { gap: across.edge },
  button: { flex: 1 },
});
