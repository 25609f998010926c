import { StyleSheet, View } from 'react-native';
import { across, down } from '@/foundation/look';
import { useIsBigScreen, widthWithFloor } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { type ConsultantQualityStats, useGetConsultantScore } from '@/server/consultants';
import { AppSpinner } from '@/ui-kit/button/AppSpinner';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';

/** In the order in which they show. */
const SCORES = [
  'timeAttendance',
  'quietSurroundings',
  'empathySkills',
  'respectCustomerThought',
  'listeningSkills',
  'feelingSaveDuringSession',
] as const;

export const ConsultantProfileScoreSectionHOC = ({ consultantId }: { consultantId: string }) => (
  <ConsultantProfileScoreSection {...useGetConsultantScore(consultantId)} />
);

interface ConsultantProfileScoreSectionProps {
  data: ConsultantQualityStats | undefined;
  isFetching: boolean;
}

/** How sessions with the consultant go, in per cent. A new consultant has none yet, and six zeros would be unfair. */
export function ConsultantProfileScoreSection({ data, isFetching }: ConsultantProfileScoreSectionProps) {
  const { isBigScreen, screenWidth } = useIsBigScreen();
  if (!data || !Object.keys(data).length || SCORES.every((name) => data[name] === 0)) return null;
  const side = isBigScreen ? (screenWidth - widthWithFloor(64)) / 2 : '100%';
  return (
    <View>
      <Row alignItems="center" style={styles.title}>
        <AppText accessibilityRole="header" look="body" strong>
          {strings.performance}
        </AppText>
        {isFetching ? <AppSpinner size={18} /> : null}
      </Row>
      <Row justifyContent="space-between" style={styles.scores}>
        {SCORES.map((name) => {
          const value = data[name];
          return value === undefined ? null : (
            <Row key={name} alignItems="center" style={[styles.score, { width: side }]}>
              <AppText look="note" style={styles.label}>
                {strings[name]}
              </AppText>
              <AppText look="tiny" variant="GrayBase">
                {`${Math.ceil(value)}%`}
              </AppText>
              <Bar value={value} />
            </Row>
          );
        })}
      </Row>
    </View>
  );
}

function colorOf(value: number) {
  if (value < 21) return '#F05151';
  return value < 71 ? '#F5BA20' : '#486DF6';
}

const Bar = ({ value }: { value: number }) => (
  <Row variant="Gray01" style={styles.track}>
    <View style={[styles.fill, { width: `${Math.ceil(value)}%`, backgroundColor: colorOf(value) }]} />
  </Row>
);

const styles = StyleSheet.create({
  title: { gap: across.tight, marginBottom: down.edge },
  scores: { flexWrap: 'wrap', rowGap: down.edge },
  score: { gap: across.edge },
  label: { flex: 1 },
  track: { width: widthWithFloor(104), height: 6, borderRadius: 3, overflow: 'hidden' },
  fill: { borderRadius: 3 },
});
