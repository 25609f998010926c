import { StyleSheet, View } from 'react-native';
import { useLang, useRtl } from '@/foundation/language';
import { across, corner, down } from '@/foundation/look';
import { useReplaceThis, useRootNavigation, useRouteParams } from '@/foundation/navigation/hooks';
import { width } from '@/foundation/sizing';
import { useReportedHeight } from '@/foundation/store/slices/snack-bar-status';
import { strings } from '@/foundation/strings';
import { HelpLineRows } from '@/shared/HelpLineRows';
import { ActionButton } from '@/ui-kit/button/ActionButton';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { arrowLeft, arrowRight } from '@/ui-kit/icons/arrows';
import { npdIcon } from '@/ui-kit/icons/scales';
import { usePageTitle } from '@/ui-kit/screen/use-page-title';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { Touchable } from '@/ui-kit/view/Touchable';
import { LiveView } from '@/ui-kit/view/LiveView';
import { VariantView } from '@/ui-kit/view/VariantView';
import { TestConsultantsList } from '../consultants/TestConsultantsList';
import { scaleIntro } from '../scale-intro';
import { NrsFrame } from './NrsFrame';
import { results } from './results';

/** What the answers say about the relationship, and what to do next. */
export default function NRSResult() {
  const { result } = useRouteParams<'nrs-result'>();
  const navigation = useRootNavigation();
  const language = useLang();
  const { picture, whomToCall, ...texts } = results[result];
  const [headline, ...paragraphs] = texts[language];
  usePageTitle(headline);
  return (
    <NrsFrame
      picture={picture}
      footer={
        result === 'narcissistic' ? (
          <NpdInvitation />
        ) : (
          <ActionButton btnText={strings.ok} onPress={() => navigation.goBack()} />
        )
      }
    >
      <AppText accessibilityRole="header" aria-level={1} look="headline" textAlign="center">
        {headline}
      </AppText>
      {paragraphs.map((paragraph, at) => (
        <AppText key={paragraph} look="text" strong={at === 0} textAlign="center">
          {paragraph}
        </AppText>
      ))}
      {whomToCall ? (
        <LiveView>
          <VariantView variant="Blue03" style={styles.helpLines}>
            <HelpLineRows lines={whomToCall} />
          </VariantView>
        </LiveView>
      ) : null}
      {result === 'neutral' ? null : (
        <View style={styles.wide}>
          <TestConsultantsList test="npd" />
        </View>
      )}
    </NrsFrame>
  );
}

/** Leads on to the measure of the patient's own personality. */
function NpdInvitation() {
  const rtl = useRtl();
  const replaceThis = useReplaceThis();
  const reportHeight = useReportedHeight('invitationHeight');
  return (
    <Touchable activeOpacity={0.8} onPress={() => replaceThis('toMyGAD', scaleIntro('npd'))}>
      <Row alignItems="center" variant="Blue03" onLayout={reportHeight} style={styles.invitation}>
        <VariantView variant="BlueBase" style={styles.picture}>
          <AppIcon icon={npdIcon} size={32} />
        </VariantView>
        <View style={styles.words}>
          <AppText size={16} weight="500">
            {strings.tryNpd}
          </AppText>
          <AppText look="tiny">{strings.tryNpd2}</AppText>
        </View>
        <VariantView variant="WhiteBase" style={styles.badge}>
          <AppIcon icon={rtl ? arrowLeft : arrowRight} size={20} />
        </VariantView>
      </Row>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  // The cards scroll out at the edges of the window.
  wide: { marginHorizontal: -across.edge, paddingTop: down.near },
  helpLines: { gap: down.close, padding: across.edge, borderRadius: corner.box },
  invitation: { gap: across.near, padding: across.near, borderRadius: corner.box },
  picture: {
    width: width(56),
    height: width(56),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: corner.box,
  },
  words: { flex: 1, gap: down.tight },
  badge: {
    width: width(32),
    height: width(32),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: width(16),
  },
});
