import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, View } from 'react-native';
import { report } from '@/foundation/analytics';
import { homeEvents } from '@/foundation/analytics/events/home';
import { useRtl } from '@/foundation/language';
import { across, corner, down } from '@/foundation/look';
import { useRootNavigation } from '@/foundation/navigation/hooks';
import { height, useIsBigScreen, width, widthWithFloor } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { formatCompactNumber } from '@/foundation/text';
import { type TestKind } from '@/foundation/store/types';
import { type ColorName, useColors } from '@/foundation/theme';
import { FadeIn } from '@/platform/motion';
import { useTestsStats } from '@/server/assessments';
import { WebengageComponent } from '@/shared/WebengageComponent';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { circle, outline } from '@/ui-kit/icons/draw';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { Touchable } from '@/ui-kit/view/Touchable';
import { MentalHealthCard } from '../record';
import { scaleIntro } from '../scale-intro';
import { findScale, type Scale } from '../scales/catalogue';

/** A colour, and where it stands between the reading start, 0, and the reading end, 1. */
type Stop = [color: string, at: number];

interface Measure {
  kind: TestKind;
  stops: [Stop, Stop, ...Stop[]];
  /** Of the words: black, unless white is read better all along them. */
  ink?: ColorName;
  /** Offered in Arabic alone. Links open it in both languages. */
  isArabic?: boolean;
}

const measures: Measure[] = [
  {
    kind: 'love-language-test',
    isArabic: true,
    stops: [
      ['#13C06D', 0],
      ['#ADDAE9', 1],
    ],
  },
  {
    kind: 'marriage-problem-solving-test',
    isArabic: true,
    stops: [
      ['#E53068', 0],
      ['#FF9559', 1],
    ],
  },
  {
    kind: 'marriage-readiness-test',
    isArabic: true,
    stops: [
      ['#6349FA', 0],
      ['#ADDAE9', 1],
    ],
  },
  {
    kind: 'meaning-of-life-test',
    isArabic: true,
    stops: [
      ['#E53068', 0],
      ['rgba(229, 48, 104, 0.5)', 1],
    ],
  },
  {
    kind: 'psychological-wellBeing-test',
    stops: [
      ['#8080D0', 0],
      ['rgba(128, 128, 208, 0.5)', 1],
    ],
  },
  {
    kind: 'npd-test',
    stops: [
      ['#2970FF', 0],
      ['#92B0EB', 1],
    ],
  },
  {
    kind: 'phq-test',
    ink: 'WhiteBase',
    stops: [
      ['#6349FA', 0.52],
      ['#664FF5', 0.64],
      ['#6F60E8', 0.8],
      ['#7E7DD2', 0.98],
      ['#8080D0', 1],
    ],
  },
  {
    kind: 'shyness-scale-test',
    ink: 'WhiteBase',
    stops: [
      ['#006837', 0],
      ['#07874A', 0.25],
      ['#0DA65D', 0.56],
      ['#12B969', 0.82],
      ['#13C06D', 1],
    ],
  },
  {
    kind: 'gad-test',
    stops: [
      ['#EA7B86', 0],
      ['#F1CFD2', 1],
    ],
  },
  {
    kind: 'ocd-test',
    stops: [
      ['#00B0C5', 0],
      ['#9CD8E7', 1],
    ],
  },
  {
    kind: 'burnout-test',
    stops: [
      ['#FF7925', 0],
      ['#FF8028', 0.25],
      ['#FD932F', 0.6],
      ['#FBB03B', 1],
    ],
  },
  {
    kind: 'selfEsteem-test',
    stops: [
      ['#FCB404', 0],
      ['#FCBB07', 0.24],
      ['#FCCE11', 0.58],
      ['#FCED20', 1],
    ],
  },
];

/** The measures to choose from, and below them the way to earlier results. */
export function MeasuresSection() {
  const rtl = useRtl();
  const navigation = useRootNavigation();
  const { isBigScreen, screenWidth } = useIsBigScreen();
  const { data: takers } = useTestsStats();
  const columns = isBigScreen ? 3 : 2;
  const cardWidth = Math.floor((screenWidth - widthWithFloor((columns + 1) * 16)) / columns);
  const open = ({ slug }: Scale) => {
    report(homeEvents.serviceOpened, { type: 'Assessment' });
    navigation.navigate('toMyGAD', scaleIntro(slug));
  };
  return (
    <View style={styles.section}>
      <View style={styles.words}>
        <AppText accessibilityRole="header" look="subject">
          {strings.mentalHealthIsImportant}
          <AppText look="subject" variant="BlueBase">{` ${strings.halvio} `}</AppText>
          {strings.measures2}
        </AppText>
        <AppText look="text" variant="Black02">
          {strings.takeExercisesHint}
        </AppText>
      </View>
      <Row style={styles.cards}>
        {measures
          .filter(({ isArabic }) => rtl || !isArabic)
          .map(({ kind, stops, ink }) => {
            const scale = findScale('kind', kind)!;
            return (
              <MeasureCard
                key={kind}
                scale={scale}
                stops={stops}
                ink={ink}
                takers={takers?.[scale.count] ?? 0}
                cardWidth={cardWidth}
                onPress={() => open(scale)}
              />
            );
          })}
      </Row>
      <MentalHealthCard />
      <WebengageComponent screenName="free-measurements" androidPropertyId="5" iosPropertyId={5} />
    </View>
  );
}

interface MeasureCardProps extends Pick<Measure, 'stops' | 'ink'> {
  scale: Scale;
  /** How many people have taken it; nothing is said of none. */
  takers: number;
  cardWidth: number;
  onPress: () => void;
}

const peopleIcon = (color: string) =>
  outline(
    `${circle(9, 7.75, 3.5)}M2.75 19.5a6.25 6 0 0 1 12.5 0M15.5 4.5a3.5 3.5 0 0 1 0 6.5M17.75 14a6 6 0 0 1 3.5 5.5`,
    { color },
  );

function MeasureCard({ scale, stops, takers, cardWidth, ...props }: MeasureCardProps) {
  const rtl = useRtl();
  const colors = useColors();
  const ink = colors[props.ink ?? 'BlackBase'];
  const name = strings[scale.name];
  const time = `${scale.minutes} ${strings.minutes2}`;
  const people = takers ? formatCompactNumber(takers) : '';
  const heard = [name, time, people && strings.formatString(strings.timesTaken, people)];
  const [start, end] = [
    { x: rtl ? 1 : 0, y: 0 },
    { x: rtl ? 0 : 1, y: 0 },
  ];
  return (
    <Touchable
      activeOpacity={0.8}
      aria-label={heard.filter(Boolean).join('. ')}
      onPress={props.onPress}
      style={{ width: cardWidth }}
    >
      <LinearGradient
        colors={stops.map(([color]) => color) as [string, string]}
        locations={stops.map(([, at]) => at) as [number, number]}
        start={start}
        end={end}
        style={styles.card}
      >
        <View style={[styles.icon, rtl ? { left: across.near } : [{ right: across.near }, styles.mirrored]]}>
          <AppIcon icon={scale.icon} size={40} stroke={ink} />
        </View>
        <View style={styles.name}>
          <AppText look="text" strong numberOfLines={2} style={{ color: ink }}>
            {name}
          </AppText>
        </View>
        <Row alignItems="center" style={styles.facts}>
          <AppText look="tiny" style={{ color: ink }}>
            {time}
          </AppText>
          {people ? (
            <FadeIn duration={300}>
              <Row alignItems="center" style={styles.people}>
                <View style={[styles.dot, { backgroundColor: ink }]} />
                <AppIcon icon={peopleIcon(ink)} size={14} />
                <AppText look="tiny" style={{ color: ink }}>
                  {people}
                </AppText>
              </Row>
            </FadeIn>
          ) : null}
        </Row>
      </LinearGradient>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  section: { gap: down.apart },
  words: { gap: down.tight },
  cards: { flexWrap: 'wrap', gap: widthWithFloor(16) },
  card: {
    minHeight: height(136),
    padding: across.near,
    borderRadius: corner.box,
    justifyContent: 'flex-end',
  },
  icon: { position: 'absolute', top: down.near },
  mirrored: { transform: [{ scaleX: -1 }] },
  name: { minHeight: width(45), justifyContent: 'flex-end' },
  facts: { flexWrap: 'wrap', columnGap: across.close },
  people: { gap: across.tight },
  dot: { width: width(4), height: width(4), borderRadius: width(2) },
});
