import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, View } from 'react-native';
import { hiddenFromRecordings, report } from '@/foundation/analytics';
import { moodEvents } from '@/foundation/analytics/events/mood';
import { useClock } from '@/foundation/clock';
import { usePatient } from '@/foundation/here';
import { useRtl } from '@/foundation/language';
import { across, corner, down, tall } from '@/foundation/look';
import { useRootNavigation } from '@/foundation/navigation/hooks';
import { width } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { formatDate } from '@/foundation/text';
import { localText } from '@/server/app-types';
import { type ShownRecord } from '@/server/mood';
import { addDays, dayKey, useToday } from '@/shared/calendar/days';
import { outline } from '@/ui-kit/icons/draw';
import { SvgMarkup } from '@/ui-kit/icons/SvgMarkup';
import { ImageWithBlurhash } from '@/ui-kit/images/ImageWithBlurhash';
import { AppText } from '@/ui-kit/text/AppText';
import { clipped } from '@/ui-kit/view/clipped';
import { Row } from '@/ui-kit/view/Row';
import { Touchable } from '@/ui-kit/view/Touchable';
import { VariantView } from '@/ui-kit/view/VariantView';
import { skies } from './skies';

interface MyMoodComponentProps {
  /** Today's record. */
  myMoodData: ShownRecord;
  /** The records of the last seven days, newest first. */
  recordsData: readonly ShownRecord[];
  /** For the home in sections, which greets the patient already. */
  isV2?: boolean;
}

const isNightAt = (now: number) => {
  const hour = new Date(now).getHours();
  return hour >= 18 || hour < 6;
};

/** Today's mood under today's sky, and the week before it. Leads to the history. */
export function MyMoodComponent({ myMoodData, recordsData, isV2 = false }: MyMoodComponentProps) {
  const navigation = useRootNavigation();
  const rtl = useRtl();
  const isNight = useClock(isNightAt);
  const name = localText(myMoodData.mood.name);
  const sky = isNight ? skies.night : skies.day;
  const ink = isNight ? 'WhiteBase' : 'BlackBase';
  const open = () => {
    report(moodEvents.cardPressed);
    navigation.navigate('mood-history-screen');
  };
  const chip = (
    <Row variant="Orange02" alignItems="center" style={styles.chip}>
      <Face record={myMoodData} />
      <AppText look="text" strong numberOfLines={1} style={styles.name}>
        {name}
      </AppText>
    </Row>
  );
  return (
    <View style={styles.place} {...hiddenFromRecordings}>
      <Touchable activeOpacity={1} aria-label={`${name}, ${strings.mood_history}`} onPress={open}>
        <LinearGradient colors={sky.colors} style={styles.card}>
          <View style={[StyleSheet.absoluteFill, !rtl && styles.mirrored]}>
            <SvgMarkup xml={sky.picture} width="100%" height="100%" />
          </View>
          <Row alignItems="center" justifyContent="space-between" style={styles.top}>
            {isV2 ? chip : <Greeting ink={ink} />}
            <View style={styles.end}>
              {isV2 ? null : chip}
              <Row
                alignItems="center"
                borderVariant={isNight ? 'BlueBase' : 'Gray01'}
                variant={isNight ? 'BlueBase' : 'WhiteBase'}
                style={styles.button}
              >
                <AppText look="note" strong variant={ink}>
                  {strings.mood_history}
                </AppText>
                <View style={rtl && styles.mirrored}>
                  <SvgMarkup xml={chevron} stroke={isNight ? 'white' : '#5A6478'} />
                </View>
              </Row>
            </View>
          </Row>
          <Week records={recordsData} isNight={isNight} />
        </LinearGradient>
      </Touchable>
    </View>
  );
}

const chevron = outline('M6 3.5l4.500 4.500L6 12.500', { size: 16, grid: 16 });

function Greeting({ ink }: { ink: 'WhiteBase' | 'BlackBase' }) {
  const name = usePatient()?.name;
  return (
    <View style={styles.greeting}>
      <AppText look="text" variant={ink}>
        {strings.hi2}
      </AppText>
      {name ? (
        <AppText look="body" strong variant={ink} numberOfLines={2}>
          {name}
        </AppText>
      ) : null}
    </View>
  );
}

/** A face for each of the last seven days; a dot where nothing was recorded. */
function Week({ records, isNight }: { records: readonly ShownRecord[]; isNight: boolean }) {
  const today = useToday();
  const [ring, middle] = isNight ? ['#7C88DE', '#FFC050'] : ['#FFC050', 'white'];
  return (
    <Row justifyContent="space-between">
      {[-6, -5, -4, -3, -2, -1, 0].map((distance) => {
        const date = addDays(today, distance);
        const key = dayKey(date);
        const record = records.find((one) => dayKey(new Date(one.date)) === key);
        return (
          <View key={key} style={styles.day}>
            {record ? (
              <Face record={record} />
            ) : (
              <View style={[styles.face, styles.empty, { backgroundColor: ring }]}>
                <View style={[styles.dot, { backgroundColor: middle }]} />
              </View>
            )}
            <AppText look="tiny" variant={isNight ? 'WhiteBase' : 'BlackBase'} numberOfLines={1}>
              {formatDate(date, 'ddd')}
            </AppText>
          </View>
        );
      })}
    </Row>
  );
}

const Face = ({ record: { mood } }: { record: ShownRecord }) => (
  <VariantView variant="WhiteBase" style={styles.face}>
    <ImageWithBlurhash imageUri={mood.imageUri} blurhash={mood.blurhash} imageStyle={styles.face} />
  </VariantView>
);

const FACE = width(28);

const styles = StyleSheet.create({
  place: { width: '100%', maxWidth: 640, alignSelf: 'center', paddingHorizontal: across.edge },
  card: { gap: down.edge, padding: across.near, borderRadius: corner.box, ...clipped },
  mirrored: { transform: [{ scaleX: -1 }] },
  top: { gap: across.close },
  end: { alignItems: 'center', gap: down.tight },
  greeting: { flex: 1 },
  chip: {
    flexShrink: 1,
    gap: across.close,
    padding: across.tight,
    paddingHorizontal: across.close,
    borderRadius: corner.round,
  },
  name: { flexShrink: 1 },
  button: {
    minHeight: tall.chip,
    gap: across.tight,
    paddingHorizontal: across.near,
    borderWidth: 1,
    borderRadius: corner.round,
  },
  day: { alignItems: 'center', gap: down.tight },
  face: { width: FACE, height: FACE, borderRadius: FACE / 2 },
  empty: { alignItems: 'center', justifyContent: 'center' },
  dot: { width: width(8), height: width(8), borderRadius: width(4) },
});
