/*
 * Collects a city, a branch in it and the patient's details, then hands them to the payment screen
 * with the tests. The city drives the list of branches. Confirming opens the details sheet if
 * `pricedOrder` accepts the order; the sheet calls `confirmDetails`, which asks the server about
 * an order that already exists before it calls `pay`. The patient ends at checkout, at the notice
 * that the order is paid, or at an error window.
 */
import { useEffect, useRef, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { rememberPlace } from '@/foundation/here';
import { across, down } from '@/foundation/look';
import { navigate } from '@/foundation/navigation';
import { useRouteParams } from '@/foundation/navigation/hooks';
import { phoneWidth } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { localText } from '@/server/app-types';
import { errorText } from '@/server/failures';
import {
  getZiriduOrderyId,
  useZiriduBranchesByCityName,
  useZiriduCities,
  type ZiriduBranchRecord,
  type ZiriduCityRecord,
} from '@/server/medical';
import { useGuestStep } from '@/shared/guest-step';
import { ActionButton } from '@/ui-kit/button/ActionButton';
import { AppHeader } from '@/ui-kit/header/AppHeader';
import { chevronDownIcon } from '@/ui-kit/icons/arrows';
import { AppInputButton } from '@/ui-kit/inputs/AppInputButton';
import { ListNote } from '@/ui-kit/lists/ListNote';
import { emptyIcon } from '@/ui-kit/lists/note-icons';
import { AppScreenContainer } from '@/ui-kit/screen/AppScreenContainer';
import { ErrorWindow } from '@/ui-kit/sheets/ErrorWindow';
import { InfoWindow } from '@/ui-kit/sheets/InfoWindow';
import { Sheet } from '@/ui-kit/sheets/Sheet';
import { useSheet } from '@/ui-kit/sheets/use-sheet';
import { AppText } from '@/ui-kit/text/AppText';
import { type CustomerDetails, InfoForPharmacy } from '../../contact-details/InfoForPharmacy';
import { SelectPickerBottomSheet } from './SelectPickerBottomSheet';

type Order = ReactNavigation.RootParamList['select-ziridu-brenche-screen'];

/** What checkout sells: plain texts, and nothing without a price. */
function pricedOrder({ testPackage, tests, appointments, order }: Order) {
  // A package has one price for all its tests.
  const isPriced = testPackage
    ? testPackage.price !== undefined
    : tests?.length && tests.every(({ originalCost }) => originalCost !== undefined);
  // A price of 0 counts as known, since the check is for undefined. Tests priced 80 and undefined
  // are refused together. An empty list is refused by its length of 0, because `every` alone would
  // be true for it.
  if (!isPriced) return undefined;
  // The price that decided the check above is known by here, so for it the fallback to 0 just
  // satisfies the types.
  return {
    package: testPackage
      ? { ...testPackage, name: localText(testPackage.name), price: testPackage.price ?? 0 }
      : undefined,
    tests: tests?.map((test) => ({
      ...test,
      name: localText(test.name),
      originalCost: test.originalCost ?? 0,
    })),
    appointments,
    order,
  };
}

/** Where the patient has the tests taken, and for whom they are: the last steps before checkout. */
export default function SelectZiriduBranch() {
  const params = useRouteParams<'select-ziridu-brenche-screen'>();
  const [city, setCity] = useState<ZiriduCityRecord>();
  const [branch, setBranch] = useState<ZiriduBranchRecord>();
  const cities = useZiriduCities();
  // The name is undefined until a city is chosen. The address field, which opens the branch
  // picker, is hidden for as long.
  const branches = useZiriduBranchesByCityName({ cityName: city?.name });
  const cityPicker = useSheet();
  const branchPicker = useSheet();
  const details = useSheet();
  const problem = useSheet<string>();
  const isPaid = useSheet();

  // Prices the order again to get it in the form that checkout takes, and stops quietly if that or
  // the branch is missing. Navigation is given to `close` as its callback instead of running
  // beside it, so that the sheet is dealt with before checkout opens.
  const pay = useGuestStep((customeDate: CustomerDetails) => {
    const order = pricedOrder(params);
    if (!order || !branch) return;
    details.close(() =>
      navigate('payment-screen', { isZiridu: true, ziriduData: { ...order, branch, customeDate } }),
    );
  });

  // Mirrors `details.show` for code that waits. `confirmDetails` goes on after a request, and its
  // closure still holds the `show` of the render in which it began.
  const isAsked = useRef(false);
  useEffect(() => {
    isAsked.current = details.show;
  }, [details.show]);

  // Without an order id there is nothing to ask the server, and payment follows directly. With
  // one, the answer counts only if the details sheet is still open and the patient hasn't left
  // this place; otherwise it is dropped.
  const confirmDetails = async (customeDate: CustomerDetails) => {
    if (!params.order) return pay(customeDate);
    const isStillHere = rememberPlace();
    const isWaiting = () => isAsked.current && isStillHere();
    try {
      // Tests that a consultant asks for may be paid by now, on another phone.
      const { order } = await getZiriduOrderyId(params.order);
      // Comes before the missing order is looked at, so that a patient who has closed the sheet
      // gets neither checkout nor a message.
      if (!isWaiting()) return undefined;
      if (!order) throw new Error('The order has gone');
      // The notice opens through the callback of `close`, in the same way as checkout in `pay`.
      return order.isPaid ? details.close(isPaid.open) : pay(customeDate);
    } catch (failure) {
      // The error thrown above lands here as well, so an order that has gone and a failed request
      // are both told in the error window. The details sheet isn't closed, which leaves the
      // patient free to try again.
      return isWaiting() ? problem.open(errorText(failure)) : undefined;
    }
  };

  return (
    <AppScreenContainer>
      <AppHeader title={strings.selectLocation} />
      <ScrollView contentContainerStyle={styles.contents}>
        <AppText look="text" variant="Black02" style={styles.question}>
          {strings.addYourInfo}
        </AppText>
        <AppInputButton
          titleText={strings.city}
          placeHolder={strings.city2}
          dataText={city?.name}
          clickSvgIcon={chevronDownIcon}
          onPress={() => cityPicker.open()}
        />
        {city?.name ? (
          <AppInputButton
            titleText={strings.address}
            placeHolder={strings.state2}
            dataText={branch?.address}
            clickSvgIcon={chevronDownIcon}
            onPress={() => branchPicker.open()}
          />
        ) : null}
      </ScrollView>
      <View style={styles.action}>
        <ActionButton
          btnText={strings.confirm}
          enabled={Boolean(branch?.address)}
          onPress={() => (pricedOrder(params) ? details.open() : problem.open(strings.noPriceYet))}
        />
      </View>
      <SelectPickerBottomSheet
        state={cityPicker}
        pages={cities}
        nameOf={({ name }) => name}
        title={strings.branches}
        searchTitle={strings.searchinCityName}
        onChoose={(chosen) => {
          // Closing comes first, so that the early return below leaves no open picker behind.
          cityPicker.close();
          // The same city chosen again keeps its branch. Ids are compared rather than objects,
          // because a list that is loaded again can hold new objects for the same cities.
          if (chosen._id === city?._id) return;
          setCity(chosen);
          // The patient would go to a branch in the city that they have just left.
          setBranch(undefined);
        }}
      />
      <SelectPickerBottomSheet
        // What was looked for in one city hides the branches of another.
        key={city?._id}
        state={branchPicker}
        pages={branches}
        nameOf={({ address }) => address}
        title={strings.address}
        searchTitle={strings.searchinStateName}
        empty={<ListNote icon={emptyIcon} title={strings.noBranchHere} hint={strings.noBranchHereHint} />}
        onChoose={(chosen) => {
          branchPicker.close();
          setBranch(chosen);
        }}
      />
      <Sheet isTall hidesTitle state={details} title={strings.confirm}>
        <InfoForPharmacy ziridu onConfirm={confirmDetails} />
      </Sheet>
      <InfoWindow state={isPaid} message={strings.sendTestRequestBefore} />
      <ErrorWindow state={problem} />
    </AppScreenContainer>
  );
}

const styles = StyleSheet.create({
  contents: { ...phoneWidth, flexGrow: 1, padding: across.edge },
  question: { marginBottom: down.apart },
  action: { ...phoneWidth, paddingHorizontal: across.edge, paddingVertical: down.edge },
});
