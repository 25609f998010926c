import { useEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { type SharedValue, useSharedValue } from 'react-native-reanimated';
import { report, sessionRecorder } from '@/foundation/analytics';
import { pharmacyEvents } from '@/foundation/analytics/events/pharmacy';
import { patientId, useIsDrawn } from '@/foundation/here';
import { locked } from '@/foundation/locked';
import { across, corner, down } from '@/foundation/look';
import { navigate } from '@/foundation/navigation';
import { useHoldBack, useRemoveScreen, useReplaceThis, useRouteParams } from '@/foundation/navigation/hooks';
import { phoneWidth, useCustomInsets, width } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { localText } from '@/server/app-types';
import { errorText, isUncertain } from '@/server/failures';
import {
  type DispensingOrder,
  type PharmacyBranchRecord,
  useMedicationBranches,
  usePlaceMedicationOrder,
} from '@/server/medical';
import { tell } from '@/server/notifications/tell';
import { failureTeller } from '@/shared/tell-failure';
import { ActionButton } from '@/ui-kit/button/ActionButton';
import { AppHeader } from '@/ui-kit/header/AppHeader';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { ListNote } from '@/ui-kit/lists/ListNote';
import { emptyIcon } from '@/ui-kit/lists/note-icons';
import { PagedList } from '@/ui-kit/lists/PagedList';
import { AppStatusBar } from '@/ui-kit/screen/AppStatusBar';
import { RecedingPage } from '@/ui-kit/screen/RecedingPage';
import { ErrorWindow } from '@/ui-kit/sheets/ErrorWindow';
import { SearchSheet } from '@/ui-kit/sheets/SearchSheet';
import { Sheet, type SheetState } from '@/ui-kit/sheets/Sheet';
import { useSheet } from '@/ui-kit/sheets/use-sheet';
import { AppText } from '@/ui-kit/text/AppText';
import { Touchable } from '@/ui-kit/view/Touchable';
import { VariantView } from '@/ui-kit/view/VariantView';
import { pinIcon } from '../icons';
import { LoadingPlaces, PlaceRow } from '../PlaceRow';
import { PrescriptionDetailsModal } from '../prescriptions/PrescriptionDetailsModal';
import { comma, DirectionsPill, wayTo } from './directions';
import { useCoordinates } from './use-coordinates';

/** Where the patient orders the medicine of a prescription: they choose a branch of the pharmacy and confirm it. */
export default function SelectPharmacyScreen() {
  const { top, bottom, ongoingCallHeaderHeight } = useCustomInsets();
  const translateYModal = useSharedValue(0);
  const branches = useSheet();
  const branch = useSheet<PharmacyBranchRecord>();
  const earlier = useSheet<DispensingOrder | null>();
  const problem = useSheet<string>();
  const removeScreen = useRemoveScreen();
  const { isOrdering, order } = useOrder({
    showSuccess: (next) => {
      branch.close();
      branches.close(next);
    },
    showEarlier: (found) => {
      branch.close();
      branches.close(() => earlier.open(found));
    },
    showProblem: problem.open,
  });
  // The bar of a call lies on the dark ground above the page.
  const room = ongoingCallHeaderHeight > 0 ? { marginTop: top } : { paddingTop: top };
  return (
    <>
      <AppStatusBar barStyle={branches.show ? 'light-content' : 'dark-content'} translucent />
      <RecedingPage behind={translateYModal} style={[room, { paddingBottom: bottom }]}>
        <AppHeader title={strings.branch} hideBorder />
        <View style={styles.page}>
          <VariantView variant="Gray02" style={styles.badge}>
            <AppIcon icon={pinIcon} size={40} variant="BlueBase" variantType="stroke" />
          </VariantView>
          <AppText look="text" strong textAlign="center">
            {strings.chooseYourBranchMessage}
          </AppText>
          <ActionButton
            btnText={strings.selectNearestBranch}
            onPress={() => branches.open()}
            btnStyle={styles.button}
          />
        </View>
      </RecedingPage>
      <SelectModal
        state={branches}
        animatedValue={translateYModal}
        onChoose={branch.open}
        onAskForHelp={() => branches.close(() => navigate('HelpCenter'))}
      />
      <ConfirmBranchModal state={branch} isOrdering={isOrdering} onConfirm={order} />
      <PrescriptionDetailsModal
        // There is nothing left to choose.
        state={{ ...earlier, onClose: () => earlier.close(removeScreen) }}
        notice={strings.orderedBefore}
      />
      <ErrorWindow state={problem} />
    </>
  );
}

interface OrderEnds {
  /** Closes what is open, and then goes on. */
  showSuccess: (next: () => void) => void;
  /** The medicine was ordered before. */
  showEarlier: (order: DispensingOrder | null) => void;
  showProblem: (text: string) => void;
}

/** Orders the medicine at a branch, and sees to it that the patient learns what came of it. */
function useOrder({ showSuccess, showEarlier, showProblem }: OrderEnds) {
  const { prescriptionId, customerName, customerPhone } = useRouteParams<'select-pharmacy-screen'>();
  const { mutateAsync, isLoading: isOrdering } = usePlaceMedicationOrder();
  const replaceThis = useReplaceThis();
  const isScreenReplaced = useRef(false);
  const isDrawn = useIsDrawn();
  useHoldBack(isOrdering);

  // The recording began with the choice of a pharmacy; the page after an order ends it by itself.
  useEffect(
    () => () => {
      if (!isScreenReplaced.current) sessionRecorder.shutdown();
    },
    [],
  );

  const order = async (branch: PharmacyBranchRecord) => {
    const patient = patientId();
    const tellFailure = failureTeller(strings.medicineNotOrdered, showProblem, (failure) =>
      // The pharmacy's own words are not meant for patients.
      isUncertain(failure) ? errorText(failure) : strings.someThingWentWrong,
    );
    const { latitude, longitude, storeAddress } = branch;
    const orderData = {
      branchId: branch._id,
      prescriptionId,
      deliveryType: 'P',
      customerName,
      customerPhone,
      storeCode: branch.storeCode,
      shippingAddress: { cityName: branch.city, gpsLat: latitude, gpsLon: longitude },
    } as const;
    try {
      const outcome = await mutateAsync({ orderData });
      if (patientId() !== patient) return;
      if (!outcome.isNew) {
        if (!isDrawn()) void tell(strings.prescription, strings.orderedBefore);
        else showEarlier(outcome.order);
        return;
      }
      const { orderNo } = outcome;
      report(pharmacyEvents.ordered, { address: storeAddress, latitude, longitude, orderNo });
      // Whoever has left must hear of it too, or they would order again.
      if (!isDrawn()) {
        void tell(strings.sendSuccessfully, strings.prescriptionSentToPharmacy);
        return;
      }
      showSuccess(() => {
        isScreenReplaced.current = true;
        replaceThis('booking-success-screen', {
          title: strings.sendSuccessfully,
          subtitle: strings.prescriptionSentToPharmacy,
          isPrescription: true,
          latitude,
          longitude,
          storeAddress,
          orderNo,
        });
      });
    } catch (failure) {
      tellFailure(failure);
    }
  };
  return {
    isOrdering,
    // Both presses of a double tap would find the prescription free.
    order: (branch: PharmacyBranchRecord) => void locked('order medicine', () => order(branch)),
  };
}

/** Milliseconds after the last letter. */
const SEARCH_DELAY = 1000;

interface SelectModalProps {
  state: SheetState;
  animatedValue: SharedValue<number>;
  onChoose: (branch: PharmacyBranchRecord) => void;
  onAskForHelp: () => void;
}

/** The branches of the pharmacy, the nearest first where the patient's place is known. */
function SelectModal({ state, animatedValue, ...actions }: SelectModalProps) {
  const coordinates = useCoordinates();
  return (
    <SearchSheet
      state={state}
      title={strings.branch}
      animatedValue={animatedValue}
      placeholder={`${strings.searchFor} ${strings.branch2}`}
      delay={SEARCH_DELAY}
      keepsBlanks
    >
      {(search) => <Branches {...{ search, coordinates }} {...actions} />}
    </SearchSheet>
  );
}

interface BranchesProps extends Pick<SelectModalProps, 'onChoose' | 'onAskForHelp'> {
  search: string;
  coordinates: ReturnType<typeof useCoordinates>;
}

function Branches({ search, coordinates, onChoose, onAskForHelp }: BranchesProps) {
  const { status, latitude, longitude } = coordinates;
  const branches = useMedicationBranches(search, latitude, longitude, status !== 'loading');
  const renderItem = ({ item }: { item: PharmacyBranchRecord }) => {
    const address = localText(item.address);
    const showWay = wayTo(address, item);
    return (
      <PlaceRow name={[item.city, address].filter(Boolean).join(' - ')} onPress={() => onChoose(item)}>
        {showWay ? (
          <Touchable
            aria-label={`${strings.directions}, ${address}`}
            activeOpacity={0.7}
            hitSlop={down.close}
            onPress={showWay}
          >
            <DirectionsPill />
          </Touchable>
        ) : null}
      </PlaceRow>
    );
  };
  return (
    <PagedList
      pages={branches}
      renderItem={renderItem}
      placeholder={<LoadingPlaces />}
      empty={
        <ListNote
          icon={emptyIcon}
          title={search ? strings.placeNotFound : strings.noResult}
          hint={strings.noResultMessage}
        >
          <ActionButton btnText={strings.customerService2} onPress={onAskForHelp} btnStyle={styles.help} />
        </ListNote>
      }
      keyboardShouldPersistTaps="handled"
      noRefresh
      hideIndicator
    />
  );
}

interface ConfirmBranchModalProps {
  /** Of `useSheet`, opened with the chosen branch. */
  state: SheetState<PharmacyBranchRecord>;
  isOrdering: boolean;
  onConfirm: (branch: PharmacyBranchRecord) => void;
}

/** The last step. Once pressed, it stays until the pharmacy has answered. */
function ConfirmBranchModal({ state, isOrdering, onConfirm }: ConfirmBranchModalProps) {
  return (
    <Sheet
      state={state}
      title={strings.branch}
      isBusy={isOrdering}
      action={
        <ActionButton
          btnText={strings.confirmBranch}
          isLoading={isOrdering}
          onPress={() => state.value && onConfirm(state.value)}
        />
      }
    >
      {({ region, city, address }: PharmacyBranchRecord) => (
        <AppText look="body">
          {`${[region, city, localText(address)].filter(Boolean).join(`${comma()} `)}.`}
        </AppText>
      )}
    </Sheet>
  );
}

const styles = StyleSheet.create({
  page: {
    ...phoneWidth,
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: down.edge,
    padding: across.edge,
  },
  badge: {
    width: width(88),
    height: width(88),
    borderRadius: corner.round,
    alignItems: 'center',
    justifyContent: 'center',
  },
  button: { alignSelf: 'stretch' },
  help: { marginTop: down.apart, paddingHorizontal: across.far },
});
