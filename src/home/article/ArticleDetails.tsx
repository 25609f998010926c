import { ScrollView, StyleSheet, View } from 'react-native';
import { useRtl } from '@/foundation/language';
import { across, corner, down } from '@/foundation/look';
import { useRootNavigation } from '@/foundation/navigation/hooks';
import { height, phoneWidth, useCustomInsets, width } from '@/foundation/sizing';
import { useAppSelector } from '@/foundation/store';
import { useOngoingAppointmentHeight } from '@/foundation/store/slices/snack-bar-status';
import { strings } from '@/foundation/strings';
import { useColors } from '@/foundation/theme';
import { WordMark } from '@/platform/splash/WordMark';
import { ActionButton } from '@/ui-kit/button/ActionButton';
import { AppHeader } from '@/ui-kit/header/AppHeader';
import { blue, outline, shield } from '@/ui-kit/icons/draw';
import { SvgMarkup } from '@/ui-kit/icons/SvgMarkup';
import { AppScreenContainer } from '@/ui-kit/screen/AppScreenContainer';
import { usePageTitle } from '@/ui-kit/screen/use-page-title';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { VariantView } from '@/ui-kit/view/VariantView';
import { CompletedPrivacyRealTimePart } from '../figures/CompletedPrivacyRealTimePart';
import { SoftBackdrop } from '../reassurance/SoftBackdrop';
import { questionsPicture } from './article-pictures';

/** What the questions about a relationship are for, before they begin. */
export default function ArticleDetails() {
  const navigation = useRootNavigation();
  const { bottom } = useCustomInsets();
  const sessionCard = useOngoingAppointmentHeight();
  usePageTitle(strings.article_title_start);
  return (
    <AppScreenContainer bottomInsets={0}>
      <AppHeader hideBorder />
      <ScrollView contentContainerStyle={[styles.contents, { paddingBottom: height(28) + sessionCard }]}>
        <View style={styles.top}>
          <View aria-hidden style={styles.picture}>
            <SoftBackdrop colors={['#FFE0C2', '#FFF3E6']} />
            <View>
              <SvgMarkup xml={questionsPicture} width={width(120)} height={width(120)} />
            </View>
          </View>
          <BorderCard />
        </View>
        <AppText accessibilityRole="header" aria-level={1} size={28} weight="500" textAlign="center">
          {strings.article_title_start}
        </AppText>
        <AppText size={18} textAlign="center">
          {strings.articleDetails1}
        </AppText>
        <AppText size={18} textAlign="center">
          {strings.articleDetails2}
        </AppText>
        <AppText size={18} weight="500" textAlign="center">
          {strings.articleDetails3}
        </AppText>
        <GoodCompany />
        <CompletedPrivacyLogo />
      </ScrollView>
      <View style={[styles.button, { paddingBottom: bottom + down.close }]}>
        <ActionButton btnText={strings.startNow} onPress={() => navigation.navigate('to-nrs')} />
      </View>
    </AppScreenContainer>
  );
}

/** How much the service has listened to others, as far as the home has read it. */
function GoodCompany() {
  const minutes = useAppSelector((state) => state.statisticsNumbers.totalAppointmentsDuration);
  if (!minutes) return null;
  return (
    <View style={styles.company}>
      <AppText look="text" textAlign="center">
        {strings.notAlone}
      </AppText>
      <CompletedPrivacyCard consultantNumber={minutes} />
      <AppText look="note" variant="GrayBase" textAlign="center">
        {strings.minutesOfConsultation}
      </AppText>
    </View>
  );
}

const rows = [
  ['privacyBorderColor1', 'privacyBorderColor2'],
  ['privacyBorderColor3', 'privacyBorderColor4'],
] as const;

/** Four pale colours near the lower edge of whatever holds it. */
const BorderCard = () => (
  <View style={styles.strip}>
    {rows.map((colors) => (
      <View key={colors[0]} style={styles.row}>
        {colors.map((color) => (
          <VariantView key={color} variant={color} style={styles.segment} />
        ))}
      </View>
    ))}
  </View>
);

/** A figure alone, for a place that says itself what it counts. */
const CompletedPrivacyCard = ({ consultantNumber }: { consultantNumber: number }) => (
  <CompletedPrivacyRealTimePart consultantNumber={consultantNumber} />
);

/** A closing line: what is said here stays here. */
function CompletedPrivacyLogo() {
  const { Gray03 } = useColors();
  const side = useRtl() ? { right: width(13) } : { left: width(13) };
  return (
    <Row alignItems="center" justifyContent="center" style={[styles.logoStrip, { borderColor: Gray03 }]}>
      <WordMark width={width(36)} />
      <AppText look="note">{strings.privacyNote}</AppText>
      <View aria-hidden style={[styles.shield, side]}>
        <SvgMarkup xml={shieldPicture} width={width(38)} height={width(38)} />
      </View>
    </Row>
  );
}

const shieldPicture = outline(`${shield}M8.5 12l2.5 2.5 4.5-5`, { color: blue, weight: 1 });

const styles = StyleSheet.create({
  contents: { ...phoneWidth, gap: height(28), paddingHorizontal: width(22), paddingTop: height(28) },
  top: { paddingBottom: height(24) },
  picture: {
    height: height(200),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: corner.sheet,
    overflow: 'hidden',
  },
  company: { gap: down.tight },
  button: { ...phoneWidth, paddingHorizontal: across.edge, paddingTop: down.close },
  strip: { position: 'absolute', bottom: height(24), left: 0, right: 0, zIndex: 1 },
  row: { flexDirection: 'row-reverse' },
  segment: { flex: 1, height: 3 },
  logoStrip: { height: height(47), gap: width(6), borderTopWidth: 1 },
  shield: { position: 'absolute', bottom: height(16) },
});
