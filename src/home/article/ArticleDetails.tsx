import { ScrollView, StyleSheet, View } from 'react-native';
import { across, corner, down } from '@/foundation/look';
import { useRootNavigation } from '@/foundation/navigation/hooks';
import { height, phoneWidth, useCustomInsets, width } from '@/foundation/sizing';
import { useAppSelector } from '@/foundation/store';
import { strings } from '@/foundation/strings';
import { ActionButton } from '@/ui-kit/button/ActionButton';
import { AppHeader } from '@/ui-kit/header/AppHeader';
import { SvgMarkup } from '@/ui-kit/icons/SvgMarkup';
import { AppScreenContainer } from '@/ui-kit/screen/AppScreenContainer';
import { usePageTitle } from '@/ui-kit/screen/use-page-title';
import { AppText } from '@/ui-kit/text/AppText';
import { BorderCard } from '../figures/BorderCard';
import { CompletedPrivacyCard } from '../figures/CompletedPrivacyCard';
import { CompletedPrivacyLogo } from '../figures/CompletedPrivacyLogo';
import { SoftBackdrop } from '../reassurance/SoftBackdrop';
import { questionsPicture } from './article-pictures';

/** What the questions about a relationship are for, before they begin. */
export default function ArticleDetails() {
  const navigation = useRootNavigation();
  const { bottom } = useCustomInsets();
  usePageTitle(strings.article_title_start);
  return (
    <AppScreenContainer bottomInsets={0}>
      <AppHeader hideBorder />
      <ScrollView contentContainerStyle={styles.contents}>
        <View style={styles.top}>
          <View aria-hidden style={styles.picture}>
            <SoftBackdrop colors={['#FFE0C2', '#FFF3E6']} />
            <View>
              <SvgMarkup xml={questionsPicture} width={width(120)} height={width(120)} />
            </View>
          </View>
          <BorderCard />
        </View>
        <AppText accessibilityRole="header" size={28} weight="500" textAlign="center">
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

const styles = StyleSheet.create({
  contents: { ...phoneWidth, gap: height(28), paddingHorizontal: width(22), paddingVertical: height(28) },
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
});
