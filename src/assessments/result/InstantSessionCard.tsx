import { StyleSheet, View } from 'react-native';
import { report } from '@/foundation/analytics';
import { assessmentEvents } from '@/foundation/analytics/events/assessments';
import { useRtl } from '@/foundation/language';
import { across, corner, down } from '@/foundation/look';
import { navigate } from '@/foundation/navigation';
import { width } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { arrowLeft, arrowRight } from '@/ui-kit/icons/arrows';
import { circle, outline } from '@/ui-kit/icons/draw';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { Touchable } from '@/ui-kit/view/Touchable';
import { VariantView } from '@/ui-kit/view/VariantView';
import { TitledRow } from '../record-card/TitledRow';
import { SectionTitle } from '../history/SectionTitle';

const rocketIcon = outline(
  `M9 15.25l-2.75-2.75c1.1-4.7 5.1-8.9 13.25-9.75-.85 8.15-5.05 12.15-9.75 13.25zM8.25 9.5H4.9L2.75 12.25l3.5.25M14.75 15.75v3.35L12 21.25l-.25-3.5M5.5 16.25c-1.35.6-2 2.3-2 4.25 1.95 0 3.65-.65 4.25-2${circle(14.5, 9.5, 1.75)}`,
  { color: '#FFFFFF' },
);

/** For patients who get an instant session for less. */
export function InstantSessionCard() {
  const rtl = useRtl();
  const open = () => {
    report(assessmentEvents.instantCardPressed);
    navigate('instant-consultants-screen', { isInstantOfferEligible: true });
  };
  return (
    <View style={styles.section}>
      <SectionTitle title={strings.bookAnInstantSession} />
      <Touchable activeOpacity={0.7} onPress={open}>
        <VariantView variant="WhiteBase" borderVariant="Gray03" style={styles.card}>
          <VariantView variant="GreenBase" style={styles.strip} />
          <Row>
            <VariantView variant="GreenBase" style={[styles.badge, rtl ? styles.atRight : styles.atLeft]}>
              <AppText look="tiny" strong>{`15% ${strings.OFF}`}</AppText>
            </VariantView>
          </Row>
          <TitledRow
            emblem={
              <View style={styles.tile}>
                <AppIcon icon={rocketIcon} />
              </View>
            }
            title={strings.instantSession}
            hint={strings.bookNowToContactSpecialist}
            style={styles.row}
          >
            <AppIcon icon={rtl ? arrowLeft : arrowRight} />
          </TitledRow>
        </VariantView>
      </Touchable>
    </View>
  );
}

const styles = StyleSheet.create({
  section: { paddingHorizontal: across.edge, paddingTop: down.apart, gap: down.near },
  card: { borderWidth: 1, borderRadius: corner.box, overflow: 'hidden' },
  strip: { height: 4 },
  badge: { paddingHorizontal: across.close, paddingVertical: 2 },
  atLeft: { borderBottomRightRadius: corner.box },
  atRight: { borderBottomLeftRadius: corner.box },
  row: { padding: across.edge, paddingTop: down.near },
  tile: {
    width: width(48),
    height: width(48),
    borderRadius: corner.box,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: '#EA7B86',
  },
});
