import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { hiddenFromRecordings } from '@/foundation/analytics';
import { useAfter } from '@/foundation/here';
import { down } from '@/foundation/look';
import { fontSize, width } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { type ColorName, useColors } from '@/foundation/theme';
import { type TestResultRecord } from '@/server/assessments';
import { ActionButton } from '@/ui-kit/button/ActionButton';
import { Sheet, type SheetState } from '@/ui-kit/sheets/Sheet';
import { AppText } from '@/ui-kit/text/AppText';
import { calculateProgress, getResultText, getResultTextDesc } from '../scales/results';
import { ScoreRing } from '../scales/ScoreRing';
import { resultInWords, scaleName } from './result-words';
import { savedAt } from './TestItem';

/** The sheet has colours of its own: names of the palette, or what isn't in it. */
const ringColors: Partial<Record<string, string>> = {
  'burnout-test': 'burnoutColor',
  'selfEsteem-test': 'GreenBase',
  'phq-test': 'BlueBase',
  'ocd-test': 'CyanBase',
  'gad-test': 'OrangeBase',
  'shyness-scale-test': 'Support-3/Base',
  'npd-test': 'BlueBase',
  'meaning-of-life-test': '#E53068',
  'psychological-wellBeing-test': '#8080D0',
  'marriage-readiness-test': '#6349FA',
  'marriage-problem-solving-test': '#E53068',
  'love-language-test': '#13C06D',
};

/** All about one saved result. */
export const TestItemModal = ({ state }: { state: SheetState<TestResultRecord> }) => (
  <Sheet
    state={state}
    title={strings.details3}
    action={<ActionButton btnText={strings.back} onPress={state.onClose} />}
  >
    {(item) => <SavedResult item={item} />}
  </Sheet>
);

function SavedResult({ item }: { item: TestResultRecord }) {
  const { kind, total } = item;
  const colors = useColors();
  const [isFilling, setIsFilling] = useState(false);
  // The sheet is up by then.
  useAfter(400, () => setIsFilling(true));
  const color = ringColors[kind] ?? 'Gray03';
  return (
    <View {...hiddenFromRecordings} style={styles.contents}>
      <AppText look="text" strong textAlign="center">
        {scaleName(kind)}
      </AppText>
      <View accessible role="img" aria-label={resultInWords(kind, total) || strings.noRecord}>
        <ScoreRing
          total={total ?? undefined}
          share={calculateProgress(kind, total)}
          color={colors[color as ColorName] ?? color}
          size={Math.round(width(180))}
          thickness={Math.round(width(12))}
          decimals={kind === 'burnout-test' ? 2 : 0}
          isFilling={isFilling}
        >
          {(shown) => (
            <>
              <AppText look="body" strong textAlign="center" style={styles.number}>
                {total === null ? strings.noRecord : shown}
              </AppText>
              <AppText
                look="badge"
                variant="Black02"
                textAlign="center"
                numberOfLines={2}
                style={styles.band}
              >
                {getResultText(kind, total)}
              </AppText>
            </>
          )}
        </ScoreRing>
      </View>
      <AppText look="note" variant="Black02" textAlign="center" style={styles.time}>
        {savedAt(item)}
      </AppText>
      <AppText look="text" textAlign={kind === 'npd-test' ? 'center' : undefined}>
        {getResultTextDesc(kind, total).join('\n\n')}
      </AppText>
    </View>
  );
}

const styles = StyleSheet.create({
  contents: { gap: down.near },
  number: { lineHeight: Math.round(1.2 * fontSize(17)) },
  band: { maxWidth: width(120) },
  time: { marginVertical: down.near },
});
