import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useAfter } from '@/foundation/here';
import { across, down } from '@/foundation/look';
import { fontSize, width } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { useColors } from '@/foundation/theme';
import { type TestResultRecord } from '@/server/assessments';
import { AppSpinner } from '@/ui-kit/button/AppSpinner';
import { AppText } from '@/ui-kit/text/AppText';
import { ShowMoreShowLess } from '@/ui-kit/text/ShowMoreShowLess';
import { findScale } from '../scales/catalogue';
import {
  calculateProgress,
  contentsOf,
  getResultText,
  getResultTextDesc,
  isScored,
  titleOf,
} from '../scales/meanings';
import { ScoreRing } from '../scales/ScoreRing';
import { RefernceComponent } from './RefernceComponent';
import { resultInWords } from './result-words';
import { SectionTitle } from './SectionTitle';

type Result = Pick<TestResultRecord, 'kind' | 'total'>;

interface LastTestProps {
  /** The newest comes first, and is the only one that shows. */
  data: readonly Result[] | undefined;
  isLoading?: boolean;
  isError?: boolean;
  isRefetching?: boolean;
  /** The page names the source itself. */
  hidesReference?: boolean;
  /** The numbers to call already stand above the result. */
  hasHelpAbove?: boolean;
}

/** The newest result: how high it is, what it means and what to do next. */
export function LastTest({ data, isLoading, isError, isRefetching, ...props }: LastTestProps) {
  const result = data?.[0];
  if (isError) return null;
  return (
    <View style={styles.card}>
      <SectionTitle title={strings.lastTest} isRefetching={isRefetching} />
      <AppText
        aria-hidden={!result || isLoading || undefined}
        look="note"
        variant="Black02"
        textAlign="center"
        style={[styles.caption, (!result || isLoading) && styles.hidden]}
      >
        {strings.answersShow}
      </AppText>
      {isLoading ? (
        <View style={styles.waiting}>
          <AppSpinner />
        </View>
      ) : (
        // Another result fills the ring again from the start.
        <Score key={`${result?.kind} ${result?.total}`} result={result} />
      )}
      {result && !isLoading ? <Meaning {...result} hasHelpAbove={props.hasHelpAbove} /> : null}
      {result && !isLoading && !props.hidesReference ? <RefernceComponent kind={result.kind} /> : null}
    </View>
  );
}

function Score({ result }: { result: Result | undefined }) {
  const { Gray03 } = useColors();
  const [isFilling, setIsFilling] = useState(false);
  useAfter(result?.total ? 700 : undefined, () => setIsFilling(true));
  const { kind = '', total = null } = result ?? {};
  const band = getResultText(kind, total);

  if (!isScored(kind)) {
    return (
      <View style={styles.language}>
        <AppText look="subject" textAlign="center" numberOfLines={2}>
          {band}
        </AppText>
      </View>
    );
  }
  const scale = findScale('kind', kind);
  // Its band stands out below the number.
  const hasTitle = Boolean(titleOf(kind, total));
  return (
    <View accessible role="img" aria-label={resultInWords(kind, total) || strings.noRecord}>
      <ScoreRing
        total={total ?? undefined}
        share={calculateProgress(kind, total)}
        color={scale?.color ?? Gray03}
        rest={scale?.lightColor}
        size={Math.round(width(220))}
        thickness={Math.round(width(12))}
        isFilling={isFilling}
      >
        {(shown) =>
          total === null ? (
            <AppText look="title" textAlign="center">
              {strings.noRecord}
            </AppText>
          ) : (
            <>
              <AppText size={32} weight="500" textAlign="center" style={styles.number}>
                {shown}
              </AppText>
              <AppText
                look={hasTitle ? 'body' : 'text'}
                strong={hasTitle}
                variant={hasTitle ? 'BlackBase' : 'Black02'}
                textAlign="center"
                numberOfLines={2}
                style={styles.band}
              >
                {band}
              </AppText>
            </>
          )
        }
      </ScoreRing>
    </View>
  );
}

function Meaning({ kind, total, hasHelpAbove }: Result & Pick<LastTestProps, 'hasHelpAbove'>) {
  const { WhiteBase } = useColors();
  const title = titleOf(kind, total);
  const { isCentred, isFolded } = contentsOf(kind) ?? {};
  const text = getResultTextDesc(kind, total, hasHelpAbove).join('\n\n');
  if (!text) return null;
  return (
    <>
      {title ? (
        <AppText accessibilityRole="header" look="text" strong textAlign="center" style={styles.title}>
          {title}
        </AppText>
      ) : null}
      <View style={styles.meaning}>
        {isFolded ? (
          <ShowMoreShowLess text={text} numberOfLine={5} ground={WhiteBase} />
        ) : (
          <AppText look="text" textAlign={isCentred ? 'center' : undefined}>
            {text}
          </AppText>
        )}
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  card: { paddingHorizontal: across.edge, paddingVertical: down.apart },
  caption: { marginTop: down.near, marginBottom: down.near },
  hidden: { opacity: 0 },
  waiting: { height: width(116), justifyContent: 'center' },
  language: { minHeight: width(80), justifyContent: 'center' },
  number: { lineHeight: Math.round(1.2 * fontSize(32)) },
  band: { maxWidth: width(172), paddingBottom: down.close },
  title: { marginTop: down.apart },
  meaning: { marginTop: down.edge },
});
