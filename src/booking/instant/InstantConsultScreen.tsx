import { useIsFocused } from '@react-navigation/native';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { INSTANT_CHOICES } from '@/checkout/routes';
import { report } from '@/foundation/analytics';
import { bookingEvents } from '@/foundation/analytics/events/booking';
import { down } from '@/foundation/look';
import { useRootNavigation, useRouteParams } from '@/foundation/navigation/hooks';
import { strings } from '@/foundation/strings';
import { leftUnsaved, useUnsaved } from '@/foundation/unsaved';
import { GoldenWarrantyInfoModal } from '@/matching/golden-warranty';
import { type AppSettings, type InstantServiceType, useAppSettings, useNoLoginUser } from '@/server/account';
import { getDurationId, useGetDurations } from '@/server/consultants';
import { errorText, gotNoReply } from '@/server/failures';
import { useHalvioPlusSubscription, useMemberOffer } from '@/server/membership';
import { useGuestStep } from '@/shared/guest-step';
import { PaymentMethods } from '@/shared/payment-marks/PaymentMethods';
import { AppHeader } from '@/ui-kit/header/AppHeader';
import { Page, PageRow } from '@/ui-kit/pages/PageRow';
import { useTurning } from '@/ui-kit/pages/use-turning';
import { AppScreenContainer } from '@/ui-kit/screen/AppScreenContainer';
import { AppStatusBar } from '@/ui-kit/screen/AppStatusBar';
import { ErrorWindow } from '@/ui-kit/sheets/ErrorWindow';
import { useBackKey } from '@/ui-kit/sheets/use-back-key';
import { useSheet } from '@/ui-kit/sheets/use-sheet';
import { DetailsPage } from './DetailsPage';
import { type InstantChoices, purchaseOf } from './instant-purchase';
import { choiceOf, isGeneral } from './instant-service';
import { DETAILS, ModalFooter, SERVICE, SPECIALIST } from './ModalFooter';
import { NewGoldenWarrantyBanner } from './NewGoldenWarrantyBanner';
import { InstantConsultStep1, SecondPage } from './ServicePages';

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

/** Asks for a session with whoever is free now: the service, the kind of specialist, and what they should know. */
export function InstantConsultScreen() {
  const { isInstantOfferEligible = false } = useRouteParams<'instant-consultants-screen'>();
  const navigation = useRootNavigation();
  const isFocused = useIsFocused();
  const [interrupted] = useState(() =>
    leftUnsaved<{ page: number; choices: InstantChoices }>(INSTANT_CHOICES),
  );
  const [page, setPage] = useState(interrupted?.page ?? SERVICE);
  const isTurning = useTurning(page);
  const [chosen, setChosen] = useState(interrupted?.choices ?? nothingChosen);
  const change = (changes: Partial<InstantChoices>) => setChosen((last) => ({ ...last, ...changes }));
  useUnsaved(INSTANT_CHOICES, { page, choices: chosen });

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
    // The general physician has symptoms of its own; what was chosen from the other list couldn't be taken back.
    const isOtherList = isGeneral(item.tag) !== isGeneral(tag);
    change({ ...choiceOf(item, settings), ...(isOtherList && { feelings: [] }) });
  };

  const goBack = () => {
    if (isTurning) return;
    if (page === SERVICE) navigation.goBack();
    else setPage(isGeneral(tag) ? SERVICE : page - 1);
  };
  useBackKey(isFocused && page > SERVICE, goBack);

  const booking = useBookNow(choices, { isInstantOfferEligible, isHalvioPlusSubscribed });
  const cards = { settings, selectedCard: choices.selectedCard, onSelect: select, offer };
  return (
    <AppScreenContainer>
      <AppStatusBar barStyle="dark-content" />
      <AppHeader title={strings.instantAppointment} action={goBack} />
      {settings?.showGuaranteeBanner && page === SERVICE ? <NewGoldenWarrantyBanner /> : null}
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
      {booking.problem.visible ? <ErrorWindow {...booking.problem} message={booking.problem.value} /> : null}
    </AppScreenContainer>
  );
}

type Offer = { isInstantOfferEligible: boolean; isHalvioPlusSubscribed: boolean };

/** Hands the choices to checkout. The screen stays behind it, with everything that was entered. */
function useBookNow(choices: InstantChoices, offer: Offer) {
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
      if (typeof found !== 'string') {
        const failure = found?.failure;
        return problem.open(gotNoReply(failure) ? strings.makeSureYourConnected : errorText(failure));
      }
      // The patient may have gone on to something else meanwhile.
      if (!navigation.isFocused()) return;
      durationId = found;
    }
    navigation.navigate('payment-screen', purchaseOf(choices, { ...offer, durationId }));
  };
  const go = useGuestStep((wasGuest: boolean) => {
    if (wasGuest) tell();
    void open();
  });

  const onBook = () => {
    tell();
    go(isGuest);
  };
  return { problem, button: { onBook, isBooking } };
}

// The marks keep their own distance from the edge.
const styles = StyleSheet.create({ marks: { marginHorizontal: -16, marginTop: down.near } });

export default InstantConsultScreen;
