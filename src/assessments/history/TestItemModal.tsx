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
import { calculateProgress, contentsOf, getResultText, getResultTextDesc } from '../scales/meanings';
import { ScoreRing } from '../scales/ScoreRing';
import { resultInWords, scaleName } from './result-words';
import { savedAt } from './TestItem';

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
  const { ringColor = 'Gray03', decimals, isCentred } = contentsOf(kind) ?? {};
  return (
    <View {...hiddenFromRecordings} style={styles.contents}>
      <AppText look="text" strong textAlign="center">
        {scaleName(kind)}
      </AppText>
      <View accessible role="img" aria-label={resultInWords(kind, total) || strings.noRecord}>
        <ScoreRing
          total={total ?? undefined}
          share={calculateProgress(kind, total)}
          color={colors[ringColor as ColorName] ?? ringColor}
          size={Math.round(width(180))}
          thickness={Math.round(width(12))}
          decimals={decimals}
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
      <AppText look="text" textAlign={isCentred ? 'center' : undefined}>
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
