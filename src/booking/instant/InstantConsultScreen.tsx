import { useIsFocused } from '@react-navigation/native';
import { LinearGradient } from 'expo-linear-gradient';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { recordedAs, report, sessionRecorder } from '@/foundation/analytics';
import { bookingEvents } from '@/foundation/analytics/events/booking';
import { vibrate } from '@/foundation/constants';
import { useRtl } from '@/foundation/language';
import { across, down, tall } from '@/foundation/look';
import { useNoSwipeBack, useRootNavigation, useRouteParams } from '@/foundation/navigation/hooks';
import { phoneWidth, width } from '@/foundation/sizing';
import { useAppDispatch } from '@/foundation/store';
import { onOpenModalGoldenWarrantyInfo } from '@/foundation/store/slices/utils';
import { strings } from '@/foundation/strings';
import { A_DAY, leftUnsaved, useUnsaved } from '@/foundation/unsaved';
import { GoldenWarrantyInfoModal } from '@/matching/golden-warranty';
import { goldenWarrantyIcon } from '@/matching/golden-warranty/icons';
import { type AppSettings, type InstantServiceType, useAppSettings, useNoLoginUser } from '@/server/account';
import { getDurationId, useGetDurations } from '@/server/consultants';
import { errorText, gotNoReply } from '@/server/failures';
import { useHalvioPlusSubscription, useMemberOffer } from '@/server/membership';
import { useGuestStep } from '@/shared/guest-step';
import { PaymentMethods } from '@/shared/payment-marks/PaymentMethods';
import { INSTANT_CHOICES } from '@/shared/purchase';
import { ActionButton } from '@/ui-kit/button/ActionButton';
import { AppHeader } from '@/ui-kit/header/AppHeader';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { informationIcon } from '@/ui-kit/icons/marks';
import { Page, PageRow } from '@/ui-kit/pages/PageRow';
import { ProgressLine } from '@/ui-kit/pages/ProgressLine';
import { useTurning } from '@/ui-kit/pages/use-turning';
import { AppScreenContainer } from '@/ui-kit/screen/AppScreenContainer';
import { AppStatusBar } from '@/ui-kit/screen/AppStatusBar';
import { ErrorWindow } from '@/ui-kit/sheets/ErrorWindow';
import { useBackKey } from '@/ui-kit/sheets/use-back-key';
import { useSheet } from '@/ui-kit/sheets/use-sheet';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { Touchable } from '@/ui-kit/view/Touchable';
import { DetailsPage } from './DetailsPage';
import {
  choiceOf,
  type InstantChoices,
  isGeneral,
  isSpecialist,
  NewTag,
  purchaseOf,
} from './instant-service';
import { InstantConsultStep1, SecondPage } from './ServicePages';

/** The pages of the screen. For a general physician the second is left out. */
const SERVICE = 0;
const SPECIALIST = 1;
const DETAILS = 2;

const nothingChosen: InstantChoices = {
  consultantType: '',
  counselingType: '',
  duration: 0,
  feelings: [],
  detailsText: '',
};

/** The price may have changed since the card was chosen. */
const asOffered = (card: InstantServiceType | undefined, settings: AppSettings | undefined) =>
  settings?.instantAppointmentsTypes.find(({ tag }) => tag === card?.tag) ?? card;

/** Asks for a session that begins now: the service, the kind of specialist, and what they should know. */
export default function InstantConsultScreen() {
  const { isInstantOfferEligible = false } = useRouteParams<'instant-consultants-screen'>();
  const navigation = useRootNavigation();
  const isFocused = useIsFocused();
  const [interrupted] = useState(() =>
    leftUnsaved<{ page: number; choices: InstantChoices }>(INSTANT_CHOICES, A_DAY),
  );
  const [page, setPage] = useState(interrupted?.page ?? SERVICE);
  const isTurning = useTurning(page);
  const [chosen, setChosen] = useState(interrupted?.choices ?? nothingChosen);
  const change = (changes: Partial<InstantChoices>) => setChosen((last) => ({ ...last, ...changes }));
  useUnsaved(INSTANT_CHOICES, { page, choices: chosen });
  // The recording began with the card that led here. This screen stays below checkout, which is therefore
  // recorded too.
  useEffect(() => sessionRecorder.shutdown, []);

  const { data: settings, isFetching, isPaused, refetch } = useAppSettings();
  const choices = { ...chosen, selectedCard: asOffered(chosen.selectedCard, settings) };
  const { isHalvioPlusSubscribed } = useHalvioPlusSubscription();
  const { amount: HalvioPlusSubscriptionPresentage } = useMemberOffer();
  const offer = {
    isHalvioPlusSubscribed,
    HalvioPlusSubscriptionPresentage,
    is15PercentageOff: isInstantOfferEligible,
  };

  const tag = choices.selectedCard?.tag;
  const select = (item: InstantServiceType) => {
    // The general physician has symptoms of its own; what was chosen from the other list could no longer be
    // taken back.
    const isOtherList = isGeneral(item.tag) !== isGeneral(tag);
    change({ ...choiceOf(item, settings), ...(isOtherList && { feelings: [] }) });
  };

  const goBack = () => {
    if (isTurning) return;
    if (page === SERVICE) navigation.goBack();
    else setPage(isGeneral(tag) ? SERVICE : page - 1);
  };
  useBackKey(isFocused && page > SERVICE, goBack);
  useNoSwipeBack(page > SERVICE);

  const booking = useInstantBooking(choices, { isInstantOfferEligible, isHalvioPlusSubscribed });
  const cards = { settings, selectedCard: choices.selectedCard, onSelect: select, offer };
  return (
    <AppScreenContainer>
      <AppStatusBar barStyle="dark-content" />
      <AppHeader title={strings.instantAppointment} action={goBack} />
      {/* A membership has terms of its own. */}
      {settings?.showGuaranteeBanner && !isHalvioPlusSubscribed && page === SERVICE ? (
        <NewGoldenWarrantyBanner />
      ) : null}
      <PageRow index={page}>
        <Page isActive={page === SERVICE}>
          <InstantConsultStep1 {...cards}>
            <View style={styles.marks}>
              <PaymentMethods withTamara />
            </View>
          </InstantConsultStep1>
        </Page>
        <Page isActive={page === SPECIALIST} takesFocus isWide>
          <SecondPage
            {...cards}
            duration={choices.duration}
            problem={
              settings || (isFetching && !isPaused)
                ? undefined
                : { isOffline: isPaused, onRetry: () => void refetch() }
            }
          />
        </Page>
        <Page isActive={page === DETAILS} takesFocus>
          <DetailsPage choices={choices} onChange={change} settings={settings} />
        </Page>
      </PageRow>
      <ModalFooter {...{ page, setPage, isTurning, choices }} onBack={goBack} {...booking.button} />
      <GoldenWarrantyInfoModal />
      <ErrorWindow state={booking.problem} />
    </AppScreenContainer>
  );
}

type Offer = { isInstantOfferEligible: boolean; isHalvioPlusSubscribed: boolean };

/** Hands the choices to checkout. The screen stays behind it, with everything that was entered. */
function useInstantBooking(choices: InstantChoices, offer: Offer) {
  const navigation = useRootNavigation();
  const isGuest = useNoLoginUser();
  const durations = useGetDurations();
  const problem = useSheet<string>();
  const [isBooking, setIsBooking] = useState(false);

  const tell = () => {
    const { price } = purchaseOf(choices, { ...offer, durationId: undefined });
    const { counselingType, consultantType, gender, feelings } = choices;
    const names = feelings.map(({ name }) => name);
    report(bookingEvents.instantStarted, {
      cost: price,
      counselingType,
      consultantType,
      gender,
      feelings: names,
    });
  };

  const { duration } = choices;
  const open = async () => {
    let durationId = durations.data?.find((known) => known.duration === duration)?._id;
    if (!durationId) {
      setIsBooking(true);
      const found = await getDurationId(duration).catch((failure: unknown) => ({ failure }));
      setIsBooking(false);
      // The patient may have gone on to something else meanwhile.
      if (!navigation.isFocused()) return;
      if (typeof found !== 'string') {
        const failure = found?.failure;
        return problem.open(gotNoReply(failure) ? strings.makeSureYourConnected : errorText(failure));
      }
      durationId = found;
    }
    navigation.navigate('payment-screen', purchaseOf(choices, { ...offer, durationId }));
  };
  const go = useGuestStep((wasGuest: boolean) => {
    // While signing in took, the patient may have left the screen, or come to checkout already.
    if (!navigation.isFocused()) return;
    if (wasGuest) tell();
    void open();
  });

  const onBook = () => {
    tell();
    go(isGuest);
  };
  return { problem, button: { onBook, isBooking } };
}

interface ModalFooterProps {
  page: number;
  setPage: (page: number) => void;
  /** The page has only just come: a hasty second tap isn't meant for it. */
  isTurning: boolean;
  choices: InstantChoices;
  onBack: () => void;
  onBook: () => void;
  isBooking: boolean;
}

/** How far the patient has come, and the way on. */
function ModalFooter(props: ModalFooterProps) {
  const { page, setPage, isTurning, choices, onBack, onBook, isBooking } = props;
  const tag = choices.selectedCard?.tag;
  const steps = isGeneral(tag) ? 2 : 3;
  const isLast = page === DETAILS;
  const isComplete = isLast || (page === SPECIALIST ? isSpecialist(tag) : tag !== undefined && tag in NewTag);

  const goOn = () => {
    vibrate();
    if (isLast) return onBook();
    if (isGeneral(tag)) return setPage(DETAILS);
    report(bookingEvents.instantContinued, {
      gender: choices.gender,
      feelings: choices.feelings.map(({ name }) => name),
    });
    setPage(page + 1);
  };

  return (
    <View>
      <ProgressLine progress={Math.min(1, (page + 1) / steps)} isActive={tag !== undefined} />
      <Row alignItems="center" justifyContent="space-between" style={styles.row}>
        <Touchable onPress={onBack} hitSlop={across.edge} accessibilityRole="button">
          <AppText look="body" variant="GrayBase">
            {strings.back}
          </AppText>
        </Touchable>
        <View {...recordedAs(isLast ? 'Book_Now' : 'Instant_Counseling_Continue_Clicked')}>
          <ActionButton
            btnText={isLast ? strings.BookNow : strings.continue}
            enabled={isComplete && !isTurning}
            isLoading={isBooking}
            onPress={goOn}
            btnStyle={styles.button}
          />
        </View>
      </Row>
    </View>
  );
}

/** Promises the money back to a patient who isn't satisfied; a tap says more. */
function NewGoldenWarrantyBanner() {
  const rtl = useRtl();
  const dispatch = useAppDispatch();
  const [name, promise, more] = strings.GoldenWarantyHint;
  return (
    <Touchable
      activeOpacity={1}
      accessibilityRole="button"
      onPress={() => dispatch(onOpenModalGoldenWarrantyInfo({ isOpenModal: true }))}
    >
      <LinearGradient
        colors={['#FFEEC3', '#FEF6E0']}
        start={{ x: rtl ? 1 : 0, y: 0 }}
        end={{ x: rtl ? 0 : 1, y: 0 }}
      >
        <Row alignItems="center" style={styles.banner}>
          <AppIcon icon={goldenWarrantyIcon} size={32} />
          <AppText look="note" style={styles.text}>
            <AppText strong>{name}</AppText>
            {promise} {more}
          </AppText>
          <AppIcon icon={informationIcon} size={16} opacity={0.5} />
        </Row>
      </LinearGradient>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  // The marks keep their own distance from the edge.
  marks: { marginHorizontal: -16, marginTop: down.near },
  row: { ...phoneWidth, paddingHorizontal: across.edge, paddingVertical: down.near },
  button: { width: width(183) },
  banner: {
    minHeight: tall.row,
    gap: across.close,
    paddingHorizontal: across.edge,
    paddingVertical: down.close,
  },
  text: { flex: 1 },
});
