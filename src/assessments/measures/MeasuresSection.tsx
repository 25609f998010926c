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
import { useColors } from '@/foundation/theme';
import { FadeIn } from '@/platform/motion';
import { useTestsStats } from '@/server/assessments';
import { WebengageComponent } from '@/shared/WebengageComponent';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { circle, outline } from '@/ui-kit/icons/draw';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { Touchable } from '@/ui-kit/view/Touchable';
import { MentalHealthCard } from '../record-card';
import { scaleIntro } from '../scale-intro';
import { type Scale, scales } from '../scales/catalogue';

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
        {scales
          .filter(({ card }) => rtl || !card.isArabic)
          .map((scale) => (
            <MeasureCard
              key={scale.kind}
              scale={scale}
              takers={takers?.[scale.count] ?? 0}
              cardWidth={cardWidth}
              onPress={() => open(scale)}
            />
          ))}
      </Row>
      <MentalHealthCard />
      <WebengageComponent screenName="free-measurements" androidPropertyId="5" iosPropertyId={5} />
    </View>
  );
}

interface MeasureCardProps {
  scale: Scale;
  /** How many people have taken it; 0 isn't shown. */
  takers: number;
  cardWidth: number;
  onPress: () => void;
}

const peopleIcon = (color: string) =>
  outline(
    `${circle(9, 7.75, 3.5)}M2.75 19.5a6.25 6 0 0 1 12.5 0M15.5 4.5a3.5 3.5 0 0 1 0 6.5M17.75 14a6 6 0 0 1 3.5 5.5`,
    { color },
  );

function MeasureCard({ scale, takers, cardWidth, onPress }: MeasureCardProps) {
  const { stops } = scale.card;
  const rtl = useRtl();
  const colors = useColors();
  const ink = colors[scale.card.ink ?? 'BlackBase'];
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
      onPress={onPress}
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
    // A small window makes the card lower, but not the letters: two lines would reach the icon.
    paddingTop: down.near + height(40),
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
