import { StyleSheet, View } from 'react-native';
import { scaleIntro } from '@/assessments';
import { report } from '@/foundation/analytics';
import { homeEvents } from '@/foundation/analytics/events/home';
import { useRtl } from '@/foundation/language';
import { across, corner, down } from '@/foundation/look';
import { useRootNavigation } from '@/foundation/navigation/hooks';
import { width } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { useColors } from '@/foundation/theme';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { arrowLeft, arrowRight } from '@/ui-kit/icons/arrows';
import { burnoutIcon, GADIcon, PHQIcon, selfEsteem, Y_BOCS } from '@/ui-kit/icons/scales';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { Touchable } from '@/ui-kit/view/Touchable';
import { VariantView } from '@/ui-kit/view/VariantView';
import { HomeRow } from './HomeRow';

/** The measures that are shown first. */
export function TestsSection() {
  const navigation = useRootNavigation();
  const { CyanBase, GreenBase, burnoutColor } = useColors();
  const open = (id: string, color: string) => {
    report(homeEvents.serviceOpened, { type: 'Assessment' });
    navigation.navigate('toMyGAD', { ...scaleIntro(id), color });
  };
  const tests = [
    { id: 'phq', color: '#486DF6', name: strings.depressionMeasurement, icon: PHQIcon },
    { id: 'gad', color: '#FEB603', name: strings.anxietyMeasurement, icon: GADIcon },
    { id: 'OCD', color: CyanBase, name: strings.ObsessiveCompulsiveDisorder, icon: Y_BOCS },
    { id: 'SelfEsteem', color: GreenBase, name: strings.SelfEsteem, icon: selfEsteem },
    { id: 'burnout', color: burnoutColor, name: strings.burnout, icon: burnoutIcon },
  ];
  return (
    <HomeRow title={strings.measuresMentalHealth}>
      {tests.map(({ id, ...test }) => (
        <TestCard key={id} {...test} onPress={() => open(id, test.color)} />
      ))}
    </HomeRow>
  );
}

interface TestCardProps {
  icon: string;
  color: string;
  name: string;
  onPress: () => void;
}

/** The colour is that of the scale; on the home page it stays small, so that the page remains calm. */
function TestCard({ icon, color, name, onPress }: TestCardProps) {
  const rtl = useRtl();
  return (
    <Touchable activeOpacity={1} onPress={onPress} style={styles.place}>
      <VariantView variant="WhiteBase" borderVariant="Gray03" style={styles.card}>
        <Row alignItems="center" justifyContent="space-between">
          <View style={[styles.tile, { backgroundColor: color }]}>
            <AppIcon icon={icon} size={24} />
          </View>
          <AppIcon icon={rtl ? arrowLeft : arrowRight} />
        </Row>
        <AppText look="text" strong>
          {name}
        </AppText>
      </VariantView>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  // Two stand side by side, and the next one looks in.
  place: { width: width(167) },
  card: { flex: 1, gap: down.near, padding: across.near, borderWidth: 1, borderRadius: corner.box },
  tile: {
    width: width(40),
    height: width(40),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: corner.box,
  },
});
