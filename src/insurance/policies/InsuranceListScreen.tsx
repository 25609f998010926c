/*
 * Lists the patient's policies, lets one be chosen, and opens the booking of a session once its
 * cover is confirmed. The screen owns the choice, and the eligibility query follows it, so an
 * answer concerns that policy alone even though the warning stands on each card. The sheets lie
 * beside the page, not in it, and some are opened with what they work on: an id to delete, a
 * policy to book with, a problem to tell. Linking a policy passes the guest step and a check of
 * identity before its sheet opens.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSharedValue } from 'react-native-reanimated';
import { rememberPlace, useNoLoginUser, usePatient } from '@/foundation/here';
import { across, down, TOUCH } from '@/foundation/look';
import { navigate } from '@/foundation/navigation';
import { height, phoneWidth, useCustomInsets } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import {
  insuranceListKey,
  type InsurancePolicyRecord,
  useInsuranceEligibility,
  useInsuranceList,
} from '@/server/insurance';
import { useGuestStep } from '@/shared/guest-step';
import { ActionButton } from '@/ui-kit/button/ActionButton';
import { ScrollableContainer } from '@/ui-kit/collapsing/ScrollableContainer';
import { PagedList } from '@/ui-kit/lists/PagedList';
import { useRefresh } from '@/ui-kit/lists/use-refresh';
import { RecedingPage } from '@/ui-kit/screen/RecedingPage';
import { ErrorWindow } from '@/ui-kit/sheets/ErrorWindow';
import { useSheet } from '@/ui-kit/sheets/use-sheet';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { Touchable } from '@/ui-kit/view/Touchable';
import { VariantView } from '@/ui-kit/view/VariantView';
import { BookInstantModal } from '../instant/BookInstantModal';
import { useInsuredPerson } from '../insured-person';
import { coverProblem, insurerMessage } from '../insurer-message';
import { insurerName } from '../insurers';
import { AddInsuranceModal } from '../link/AddInsuranceModal';
import { ComplaintInsuranceModal } from './ComplaintInsuranceModal';
import { DeleteInsuranceModal } from './DeleteInsuranceModal';
import { InsuranceItem, LoadingInsuranceItem } from './InsuranceItem';
import { NoInsurance } from './NoInsurance';

/** The patient's policies, and a session that the chosen one pays for. */
export default function InsuranceListScreen() {
  const policies = usePolicies();
  // Keeps the id and not the record, so after a refresh the choice points to the new record. Until
  // the patient chooses, the first policy counts as chosen.
  const [chosenId, setSelectedInsurance] = useState<string>();
  const { data = [] } = policies;
  // One that has been deleted must not go on paying.
  const selectedInsurance = data.find(({ _id }) => _id === chosenId) ?? data[0];
  // Follows the selection: with another policy chosen, its data, error and fetching state speak of
  // that one.
  const eligibility = useInsuranceEligibility(selectedInsurance?._id);
  const refresh = useRefresh(async () => {
    // Both run side by side. Without a policy the second entry is undefined, which `Promise.all`
    // accepts as already done.
    await Promise.all([policies.refresh(), selectedInsurance && eligibility.refetch()]);
  });
  // Kept apart from `eligibility.isFetching`, so the button loads and the cards lock only while a
  // press is waiting, not during a refetch that the patient didn't ask for.
  const [isChecking, setIsChecking] = useState(false);
  const [linking, complaint] = [useSheet(), useSheet()];
  const [deletion, problem] = [useSheet<string>(), useSheet<string>()];
  const booking = useSheet<InsurancePolicyRecord>();
  // Given to the linking sheet and to the page behind it, so the page can move with the sheet. A
  // shared value changes without rendering the screen again.
  const translateYAddInsuranceModal = useSharedValue(0);
  const linkNow = useLinkNow(data.length > 0, () => linking.open());

  const checkEligibilityAndBookSession = async (policy: InsurancePolicyRecord) => {
    // Only a settled, successful answer is used as it is. Having data isn't enough, since the
    // query can hold an earlier answer while a newer attempt fails or is still running.
    if (!eligibility.data || eligibility.isError || eligibility.isFetching) {
      // Taken before the wait and asked after it, so that a patient who has moved on isn't met by
      // a sheet from this screen.
      const isStillHere = rememberPlace();
      setIsChecking(true);
      // A check that runs already is waited for: the insurer may take two minutes.
      const { error } = await eligibility.refetch({ cancelRefetch: false });
      // Reached after a failure too, as `refetch` hands the error back in its result by default.
      // It comes before the question of place, or the button would still be loading when the
      // patient returns.
      setIsChecking(false);
      if (!isStillHere()) return;
      if (error) return problem.open(coverProblem(error));
    }
    // Books with the policy that was pressed for, not with one looked up again after the wait.
    booking.open(policy);
  };

  // The stored answers go along as parameters, the occupation under the name `job`.
  const checkAgain = ({ _id, maritalStatus, occupation }: InsurancePolicyRecord) =>
    navigate('eligibility-screen', { insuranceId: _id, maritalStatus, job: occupation });
  // Selection is compared by identity, which works because `selectedInsurance` is taken from the
  // same `data`; a copied record would never count as selected.
  const renderItem = ({ item }: { item: InsurancePolicyRecord }) => (
    <InsuranceItem
      item={item}
      isSelected={item === selectedInsurance}
      isOnlyOne={data.length === 1}
      disabled={isChecking}
      setSelectedInsurance={setSelectedInsurance}
      setSelectedInsuranceToDelete={deletion.open}
      errorMessage={eligibility.isError ? warningOn(item, selectedInsurance, eligibility.error) : undefined}
      onCheckAgain={() => selectedInsurance && checkAgain(selectedInsurance)}
    />
  );
  // The list is a radio group only from two policies on, because a lone card isn't a radio button.
  // The sheets stand outside `RecedingPage`, so they don't move back with it. The pull indicator
  // is hidden while the query is paused, as it would go on without anything being loaded.
  return (
    <>
      <RecedingPage behind={translateYAddInsuranceModal}>
        <HeaderActions onComplain={() => complaint.open()} />
        <ScrollableContainer
          title={strings.healthInsurance}
          loading={refresh.isRefreshing && !policies.isPaused}
          onRefetch={refresh.onRefresh}
        >
          <View
            accessibilityRole={data.length > 1 ? 'radiogroup' : undefined}
            aria-label={data.length > 1 ? strings.choosePolicy : undefined}
            style={styles.list}
          >
            <PagedList
              noRefresh
              inColumns
              pages={policies}
              renderItem={renderItem}
              placeholder={<LoadingInsuranceItem />}
              empty={<NoInsurance onAddPress={linkNow} />}
              footer={policies.isFetchingNextPage ? <LoadingInsuranceItem /> : null}
              contentContainerStyle={styles.contents}
            />
          </View>
        </ScrollableContainer>
        {selectedInsurance ? (
          <Footer
            isLoading={isChecking}
            onPress={() => void checkEligibilityAndBookSession(selectedInsurance)}
          />
        ) : null}
      </RecedingPage>
      <AddInsuranceModal state={linking} translateYModal={translateYAddInsuranceModal} />
      <BookInstantModal state={booking} />
      <DeleteInsuranceModal state={deletion} />
      <ComplaintInsuranceModal state={complaint} />
      <ErrorWindow state={problem} />
    </>
  );
}

/** Stands on every card. What the insurer says is true of the chosen policy alone, so the others name whose it is. */
function warningOn(
  policy: InsurancePolicyRecord,
  chosen: InsurancePolicyRecord | undefined,
  problem: unknown,
) {
  // If the policy of insurer A is chosen and the message is 'Too old', its own card says 'Too old'
  // and the others say 'A: Too old'.
  const message = insurerMessage(problem);
  // Without words from the insurer the general sentence stands on each card, and no insurer is
  // named.
  if (!message) return strings.insuranceCoversSessionsError;
  return policy === chosen ? message : `${insurerName(chosen?.insuranceCompanyName ?? '')}: ${message}`;
}

const nothing = async () => {};
/**
 * Stands in for the query, so it needs each field that the screen and the list read from it. As a
 * constant it is the same object on every render.
 */
const noPolicies = {
  data: [],
  isError: false,
  isPaused: false,
  isRefetching: false,
  isFetchingNextPage: false,
  refetch: nothing,
  refresh: nothing,
};

/** A guest has none, whatever the patient before has left in the cache. */
function usePolicies() {
  const isGuest = useNoLoginUser();
  // Called for guests as well, since hooks must run in the same order on every render; `enabled`
  // keeps it from fetching for them.
  const policies = useInsuranceList({ enabled: !isGuest });
  // Disabling the query isn't enough, because it would still return what is cached.
  return isGuest ? noPolicies : policies;
}

/** Insurers know a patient by the ID number, so the identity comes first. */
function useLinkNow(hasPolicy: boolean, openSheet: () => void) {
  const person = useInsuredPerson();
  // Counts only while there is no person record. A record that isn't verified means no identity,
  // even if this number is present.
  const nationalId = usePatient()?.nationalId;
  // The server can read a number that is still sealed here.
  const hasIdentity = person ? person.isVerified : Boolean(nationalId);
  return useGuestStep(() => {
    // A guest who has signed in may turn out to have one, and there can be only one.
    if (hasPolicy) return;
    // The sheet asks for no ID number, so a patient without an identity is sent to a screen of its
    // own instead.
    if (hasIdentity) openSheet();
    else navigate('add-insurance-screen');
  }, insuranceListKey());
}

/** Stands in the blue bar, opposite the way back. */
function HeaderActions({ onComplain }: { onComplain: () => void }) {
  const { top } = useCustomInsets();
  // Approvals belong to a patient, so guests pass the guest step first, while the complaint sheet
  // opens for them directly.
  const openApprovals = useGuestStep(() => navigate('approvals-screen'));
  return (
    <Row alignItems="center" style={[styles.actions, { top }]}>
      {[
        { title: strings.insuranceApprovals, onPress: openApprovals },
        { title: strings.complain, onPress: onComplain },
      ].map(({ title, onPress }) => (
        <Touchable key={title} activeOpacity={0.7} onPress={onPress} style={styles.action}>
          <AppText look="text" strong variant="white">
            {title}
          </AppText>
        </Touchable>
      ))}
    </Row>
  );
}

/**
 * Drawn only when a policy is selected. The bottom inset is padding within the white bar, so its
 * ground reaches the edge of the screen while the button stays above the inset.
 */
const Footer = ({ isLoading, onPress }: { isLoading: boolean; onPress: () => void }) => {
  const { bottom } = useCustomInsets();
  return (
    <VariantView
      borderVariant="Gray03"
      variant="WhiteBase"
      style={[styles.footer, { paddingBottom: bottom }]}
    >
      <View style={styles.book}>
        <ActionButton btnText={strings.bookInsuredSession} isLoading={isLoading} onPress={onPress} />
      </View>
    </VariantView>
  );
};

/**
 * `actions` stands before the scrolling page in the tree and needs its `zIndex` to lie above it;
 * 'box-none' leaves the rest of its row open to presses on what is beneath. The `flexGrow` of
 * `list` and `contents` lets the empty state fill the height instead of shrinking to its text.
 */
const styles = StyleSheet.create({
  list: { flexGrow: 1 },
  contents: { flexGrow: 1, paddingHorizontal: across.edge },
  actions: {
    position: 'absolute',
    zIndex: 1,
    left: 0,
    right: 0,
    height: height(56),
    justifyContent: 'flex-end',
    gap: across.edge,
    paddingHorizontal: across.edge,
    pointerEvents: 'box-none',
  },
  action: { minHeight: TOUCH, justifyContent: 'center' },
  footer: { borderTopWidth: 1 },
  book: { ...phoneWidth, paddingHorizontal: across.edge, paddingVertical: down.edge },
});
