import { type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { recordedAs } from '@/foundation/analytics';
import { useRtl } from '@/foundation/language';
import { across, corner, down, tall } from '@/foundation/look';
import { phoneWidth, width } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { useColors } from '@/foundation/theme';
import { AppSpinner } from '@/ui-kit/button/AppSpinner';
import { ProgressLine } from '@/ui-kit/pages/ProgressLine';
import { AppText } from '@/ui-kit/text/AppText';
import { AnimatedColorView } from '@/ui-kit/view/AnimatedColorView';
import { Row } from '@/ui-kit/view/Row';
import { Touchable } from '@/ui-kit/view/Touchable';

interface ConsultModalFooterProps {
  /** How far the patient has come through the pages, from 0 to 1. */
  progress: number;
  /** Everything on the page is chosen. */
  isReady: boolean;
  /** The next step waits for an answer. */
  isBusy?: boolean;
  /** Called for every press, also while something is missing. */
  onNext: () => void;
  /** What is chosen so far. */
  children: ReactNode;
}

/** The foot of every booking sheet: how far it is, what is chosen, and the way on. */
export function ConsultModalFooter(props: ConsultModalFooterProps) {
  const { progress, isReady, isBusy = false, onNext, children } = props;
  const { Gray01, BlueBase } = useColors();
  return (
    <View>
      <ProgressLine progress={progress} isActive={isReady} />
      <Row alignItems="center" justifyContent="space-between" style={styles.row}>
        <View style={styles.summary}>{children}</View>
        <Touchable
          {...recordedAs('Book_Now_Next_Clicked')}
          onPress={onNext}
          disabled={isBusy}
          activeOpacity={isReady ? 0.75 : 1}
          aria-label={strings.next}
          aria-busy={isBusy}
          aria-disabled={!isReady || isBusy}
        >
          <AnimatedColorView state={isReady} colorRange={[Gray01, BlueBase]} style={styles.button}>
            {isBusy ? (
              <AppSpinner size={24} variant={isReady ? 'WhiteBase' : 'BlueBase'} />
            ) : (
              <AppText look="body" strong variant={isReady ? 'WhiteBase' : 'GrayBase'}>
                {strings.next}
              </AppText>
            )}
          </AnimatedColorView>
        </Touchable>
      </Row>
    </View>
  );
}

/** Leads back from the times, in the place where a chosen time will stand. */
export function BackLabel({ onPress }: { onPress: () => void }) {
  const alignSelf = useRtl() ? 'flex-end' : 'flex-start';
  return (
    <Touchable onPress={onPress} activeOpacity={0.7} hitSlop={16} style={{ alignSelf }}>
      <AppText look="body" strong>
        {strings.back}
      </AppText>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  row: { ...phoneWidth, paddingHorizontal: across.edge, paddingVertical: down.near, gap: across.near },
  summary: { flex: 1 },
  button: {
    width: width(183),
    height: tall.button,
    borderRadius: corner.box,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
