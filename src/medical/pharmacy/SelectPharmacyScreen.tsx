import { useEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { type SharedValue, useSharedValue } from 'react-native-reanimated';
import { across, corner, down } from '@/foundation/look';
import { navigate } from '@/foundation/navigation';
import { useRemoveScreen } from '@/foundation/navigation/hooks';
import { phoneWidth, useCustomInsets, width } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { localText } from '@/server/app-types';
import { type DispensingOrder, type PharmacyBranchRecord, useMedicationBranches } from '@/server/medical';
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
import { comma, DirectionsPill, wayTo } from './directions';
import { PrescriptionDetailsModal } from './PrescriptionDetailsModal';
import { useCoordinates } from './use-coordinates';
import { useOrder } from './use-order';

/** Where the patient orders the medicine of a prescription: they choose a branch of the pharmacy and confirm it. */
export default function SelectPharmacyScreen() {
  const { top, bottom, ongoingCallHeaderHeight } = useCustomInsets();
  const translateYModal = useSharedValue(0);
  const branches = useSheet();
  const branch = useSheet<PharmacyBranchRecord>();
  const earlier = useSheet<DispensingOrder | null>();
  const problem = useSheet<string>();
  const removeScreen = useRemoveScreen();
  const isListOpen = useRef(false);
  useEffect(() => {
    isListOpen.current = branches.visible;
  }, [branches.visible]);
  const closeAll = (next: () => void) => {
    branch.close();
    // The patient may have closed the list while the pharmacy was taking its time.
    if (isListOpen.current) branches.close(next);
    else next();
  };
  const { isOrdering, order } = useOrder({
    showSuccess: closeAll,
    showEarlier: (found) => closeAll(() => earlier.open(found)),
    showProblem: problem.open,
  });
  // The bar of a call lies on the dark ground above the page.
  const room = ongoingCallHeaderHeight > 0 ? { marginTop: top } : { paddingTop: top };
  return (
    <>
      <AppStatusBar barStyle={branches.show ? 'light-content' : 'dark-content'} />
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

/** The last step. The order goes on without the sheet, and no second one begins before it has ended. */
function ConfirmBranchModal({ state, isOrdering, onConfirm }: ConfirmBranchModalProps) {
  return (
    <Sheet
      state={state}
      title={strings.branch}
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
