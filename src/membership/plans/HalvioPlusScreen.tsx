import { StyleSheet } from 'react-native';
import { corner, down } from '@/foundation/look';
import { useCustomInsets } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { useHalvioPlusPlans } from '@/server/membership';
import { AppStatusBar } from '@/ui-kit/screen/AppStatusBar';
import { usePageTitle } from '@/ui-kit/screen/use-page-title';
import { AppLoading } from '@/ui-kit/states/AppLoading';
import { VariantView } from '@/ui-kit/view/VariantView';
import { LeavingProblem } from '../LeavingProblem';
import { BlueGround, HalvioPlusPlans, PlusHeader } from './HalvioPlusPlans';

/** Where a plan of the membership is chosen. */
export default function HalvioPlusScreen() {
  usePageTitle(strings.halvioPlus);
  return (
    <>
      <AppStatusBar barStyle="light-content" />
      <HalvioPlusHOC />
    </>
  );
}

function HalvioPlusHOC() {
  const { data, isError, isPaused } = useHalvioPlusPlans();
  const { top, bottom, ongoingCallHeaderHeight } = useCustomInsets();
  // The bar of a call lies on the dark ground above the page.
  const room = {
    ...(ongoingCallHeaderHeight > 0 ? { marginTop: top } : { paddingTop: top }),
    paddingBottom: bottom,
  };
  if (data?.length) return <HalvioPlusPlans data={data} top={room} />;
  // Without plans there is nothing to choose.
  const hasFailed = isError || isPaused || data?.length === 0;
  return (
    <VariantView variant="WhiteBase" style={[styles.page, room]}>
      <BlueGround />
      <PlusHeader />
      <VariantView variant="WhiteBase" style={styles.panel}>
        {hasFailed ? <LeavingProblem /> : <AppLoading />}
      </VariantView>
    </VariantView>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  // Where the benefits will stand.
  panel: {
    flex: 1,
    marginTop: down.far,
    borderTopLeftRadius: corner.sheet,
    borderTopRightRadius: corner.sheet,
  },
});
