import { Image } from 'expo-image';
import { StyleSheet, View } from 'react-native';
import { across, corner, down } from '@/foundation/look';
import { useWhenInFront } from '@/foundation/navigation/hooks';
import { height, width } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { useGetMoodRecordsSummary } from '@/server/mood';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { VariantView } from '@/ui-kit/view/VariantView';

/** What the patient has named as behind the moods of a period, most often first. */
export function FooterComponent({ startDate, endDate }: { startDate: number; endDate: number }) {
  const { data, refetch } = useGetMoodRecordsSummary(startDate, endDate);
  useWhenInFront(() => void refetch(), [startDate]);
  if (!data) return null;
  const reasons = [...data.summary].sort((one, other) => other.count - one.count);
  if (!reasons.length) {
    return (
      <View style={styles.part}>
        <Title>{strings.moodActivities}</Title>
        <AppText look="text" variant="Black02">
          {strings.noActivitiesMoodRegistered}
        </AppText>
      </View>
    );
  }
  return (
    <>
      <View style={styles.part}>
        <Title>{strings.makesYouShine}</Title>
        <Row style={styles.best}>
          {reasons.slice(0, 2).map(({ reason }) => (
            <VariantView key={reason.name} variant="Gray02" style={styles.tile}>
              <Image source={reason.image} accessibilityLabel="" style={styles.icon} />
              <AppText look="note" textAlign="center" numberOfLines={1}>
                {reason.name}
              </AppText>
            </VariantView>
          ))}
        </Row>
      </View>
      <View style={styles.part}>
        <Title>{strings.moodActivities}</Title>
        <Row style={styles.all}>
          {reasons.map(({ reason, count }) => (
            <Row key={reason.name} alignItems="center" style={styles.reason}>
              <VariantView variant="Gray02" style={styles.disc}>
                <Image source={reason.image} accessibilityLabel="" style={styles.icon} />
              </VariantView>
              <View style={styles.words}>
                <AppText look="text" strong numberOfLines={1}>
                  {reason.name}
                </AppText>
                <AppText look="note" variant="Black02">
                  {count}
                </AppText>
              </View>
            </Row>
          ))}
        </Row>
      </View>
    </>
  );
}

const Title = ({ children }: { children: string }) => (
  <AppText accessibilityRole="header" look="text" strong>
    {children}
  </AppText>
);

const DISC = width(48);

const styles = StyleSheet.create({
  part: { gap: down.near, paddingTop: down.edge },
  best: { gap: across.edge, flexWrap: 'wrap' },
  tile: {
    minWidth: width(80),
    minHeight: height(66),
    alignItems: 'center',
    justifyContent: 'center',
    gap: down.tight,
    paddingHorizontal: across.close,
    borderRadius: corner.box,
  },
  icon: { width: width(24), height: width(24) },
  all: { flexWrap: 'wrap', rowGap: down.apart },
  reason: { width: '50%', gap: across.edge },
  disc: {
    width: DISC,
    height: DISC,
    borderRadius: DISC / 2,
    alignItems: 'center',
    justifyContent: 'center',
  },
  words: { flex: 1 },
});
