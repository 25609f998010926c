import { LinearGradient } from 'expo-linear-gradient';
import { ScrollView, StyleSheet, View } from 'react-native';
import { report } from '@/foundation/analytics';
import { assessmentEvents } from '@/foundation/analytics/events/assessments';
import { across, corner, down } from '@/foundation/look';
import { useReplaceThis, useRootNavigation, useRouteParams } from '@/foundation/navigation/hooks';
import { shareLink } from '@/foundation/share-links';
import { height, phoneWidth, useCustomInsets } from '@/foundation/sizing';
import { useAppSelector } from '@/foundation/store';
import { useOngoingAppointmentHeight } from '@/foundation/store/slices/snack-bar-status';
import { strings } from '@/foundation/strings';
import { countLabel } from '@/foundation/text';
import { localText } from '@/server/app-types';
import { ActionButton } from '@/ui-kit/button/ActionButton';
import { AppHeader } from '@/ui-kit/header/AppHeader';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { outline, ring } from '@/ui-kit/icons/draw';
import { AppScreenContainer } from '@/ui-kit/screen/AppScreenContainer';
import { usePageTitle } from '@/ui-kit/screen/use-page-title';
import { ErrorWindow } from '@/ui-kit/sheets/ErrorWindow';
import { useSheet } from '@/ui-kit/sheets/use-sheet';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { findScale } from '../scales/catalogue';
import { contentsOf } from '../scales/meanings';
import { UnknownScale } from '../scales/UnknownScale';
import { MolDetailsCard } from './MolDetailsCard';
import { ShareAction } from './ShareAction';

const questionsIcon = outline(`${ring}M8 8.5h.5M11.5 8.5H16M8 12h.5M11.5 12H16M8 15.5h.5M11.5 15.5H16`);
const stopwatchIcon = outline(
  'M4 13.25a8 8 0 1 0 16 0a8 8 0 1 0-16 0zM12 8.75v4.5l2.75 1.75M9.5 2.75h5M12 2.75v2.5M18.5 5.75l1.25 1.25',
);

/** What a measure is about, before its questions take this screen's place. */
export default function ToMyGAD() {
  const { testScreen, title = '', text } = useRouteParams<'toMyGAD'>();
  // Some openers give a colour of their own, so only the screen tells which measure it is.
  const scale = findScale('screen', testScreen);
  const navigation = useRootNavigation();
  const replaceThis = useReplaceThis();
  const { bottom } = useCustomInsets();
  const sessionCard = useOngoingAppointmentHeight();
  const problem = useSheet();
  const isConnected = useAppSelector(({ network }) => network.isConnected);
  usePageTitle(title);
  if (!scale) {
    return (
      <AppScreenContainer>
        <AppHeader title={title} />
        <UnknownScale namesPage={!title} />
      </AppScreenContainer>
    );
  }

  const start = () => {
    // The questions are fetched only now. Offline they wouldn't come, and this screen would be gone.
    if (!isConnected) return problem.open();
    // Two quick taps begin it once.
    if (!navigation.isFocused()) return;
    report(assessmentEvents.started, { title });
    replaceThis(scale.screen as 'myGAD', undefined);
  };
  const contents = contentsOf(scale.kind);
  const message = [
    localText(contents?.invitation),
    strings.tryAndShareWithMeAssessment,
    shareLink(`tests/${scale.slug}`),
  ].join(' ');
  return (
    <AppScreenContainer bottomInsets={0}>
      <AppHeader
        hideBorder
        secondIconComponent={<ShareAction message={message} label={strings.shareMeasure} />}
      />
      <ScrollView contentContainerStyle={[styles.contents, { paddingBottom: down.apart + sessionCard }]}>
        <LinearGradient aria-hidden colors={scale.ground} style={styles.picture}>
          <AppIcon icon={scale.icon} size={112} />
        </LinearGradient>
        <View style={styles.words}>
          <AppText accessibilityRole="header" aria-level={1} look="headline">
            {title}
          </AppText>
          <AppText look="body" variant="Black02">
            {text}
          </AppText>
        </View>
        <Row style={styles.cards}>
          <MolDetailsCard
            icon={questionsIcon}
            title={countLabel(scale.questions, strings.numberOfQuestions)}
            desc={strings.oneOnEachPage}
          />
          <MolDetailsCard
            icon={stopwatchIcon}
            title={`${scale.minutes} ${strings.minutes2}`}
            desc={strings.takeYourTime}
          />
        </Row>
        {contents?.reference?.isNamedFirst ? (
          <AppText look="tiny" variant="Black02">
            {localText(contents.reference.text)}
          </AppText>
        ) : null}
      </ScrollView>
      <View style={[styles.button, { paddingBottom: bottom + down.edge }]}>
        <ActionButton btnText={strings.startNow2} onPress={start} />
      </View>
      <ErrorWindow state={problem} message={strings.makeSureYourConnected} />
    </AppScreenContainer>
  );
}

const styles = StyleSheet.create({
  contents: {
    ...phoneWidth,
    gap: down.apart,
    paddingHorizontal: across.edge,
    paddingTop: down.close,
  },
  picture: {
    height: height(200),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: corner.sheet,
  },
  words: { gap: down.close },
  cards: { gap: across.edge },
  button: { ...phoneWidth, paddingHorizontal: across.edge, paddingTop: down.edge },
});
