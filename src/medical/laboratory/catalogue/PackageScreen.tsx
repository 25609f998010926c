/*
 * Loads one package by its id and shows its tests as folding cards, with the price and the order
 * button in a foot that doesn't scroll away. The screen chooses between the package, a problem
 * with a retry, and a loading sign. Ordering passes the whole record on to the choice of a branch,
 * which reads the name and price from it without loading it again.
 */
import { ScrollView, StyleSheet, View } from 'react-native';
import { across, down } from '@/foundation/look';
import { navigate } from '@/foundation/navigation';
import { useRouteParams } from '@/foundation/navigation/hooks';
import { phoneWidth, useCustomInsets } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { localText } from '@/server/app-types';
import { useZiriduMedicalTestPackageDetails, type ZiriduPackageRecord } from '@/server/medical';
import { Amount } from '@/shared/price/Amount';
import { ActionButton } from '@/ui-kit/button/ActionButton';
import { AppHeader } from '@/ui-kit/header/AppHeader';
import { LoadProblem } from '@/ui-kit/lists/LoadProblem';
import { AppScreenContainer } from '@/ui-kit/screen/AppScreenContainer';
import { AppLoading } from '@/ui-kit/states/AppLoading';
import { AppText } from '@/ui-kit/text/AppText';
import { FoldingCard } from '@/ui-kit/view/FoldingCard';
import { Row } from '@/ui-kit/view/Row';
import { VariantView } from '@/ui-kit/view/VariantView';

/** One package of tests: what each test is for, what it costs, and the way to order it. */
export default function ZiriduMedicalTestPackageDetails() {
  // The title comes with the navigation, so the header has words while the package loads. An empty
  // title gives way to the loaded name.
  const { id, title } = useRouteParams<'ziriduMedicalTestPackageDetails'>();
  const { data, isError, isPaused, refetch } = useZiriduMedicalTestPackageDetails({ packageId: id });
  // The bottom inset is 0 here because the foot adds it to its own padding; otherwise it would
  // count twice. A loaded package is tested for first, so it stays in view even if the query also
  // reports an error. A paused query and an answer without an `_id` count as problems, since a
  // loading sign would never end for them.
  return (
    <AppScreenContainer bottomInsets={0}>
      <AppHeader hideBorder title={title || localText(data?.name)} />
      {data?._id ? (
        <>
          {/* Every test begins folded. */}
          <ZiriduMedicalTestPackageTests key={data._id} data={data} />
          <ZiriduMedicalTestPackageCheckNow testPackage={data} />
        </>
      ) : isError || isPaused || data ? (
        <LoadProblem
          namesPage={!title}
          title={strings.packageNotLoaded}
          isOffline={isPaused}
          onRetry={() => void refetch()}
        />
      ) : (
        <AppLoading />
      )}
    </AppScreenContainer>
  );
}

/**
 * The description stands in for the notes when these are empty as well as when they are missing,
 * because `||` passes over an empty text.
 */
const ZiriduMedicalTestPackageTests = ({ data }: { data: ZiriduPackageRecord }) => (
  <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.page}>
    <AppText look="text">{localText(data.notes) || localText(data.description)}</AppText>
    <VariantView variant="backgroundTests" borderVariant="Support-3/Base" style={styles.box}>
      <AppText look="body" strong accessibilityRole="header">
        {localText(data.name)}
      </AppText>
      {data.tests.map(({ _id, name, description }) => (
        <FoldingCard
          key={_id}
          title={localText(name)}
          grounds={['WhiteBase', 'WhiteSurface']}
          lines={['Gray03', 'Gray03']}
        >
          {localText(description)}
        </FoldingCard>
      ))}
    </VariantView>
  </ScrollView>
);

/** What the package costs, and the first step of its order: where to take it. */
function ZiriduMedicalTestPackageCheckNow({ testPackage }: { testPackage: ZiriduPackageRecord }) {
  // Used as padding inside the foot, so that its background reaches the lower edge of the screen
  // while the button stays above the inset.
  const { bottom } = useCustomInsets();
  // An undefined price puts a note in place of the amount and disables the button. A price of 0 is
  // shown and can be ordered. `pricedOrder` on the branch screen draws the same line, so a package
  // sent from here isn't refused there.
  const { price } = testPackage;
  return (
    <VariantView variant="WhiteBase" borderVariant="Gray03" style={[styles.foot, { paddingBottom: bottom }]}>
      <Row alignItems="center" style={styles.order}>
        {price === undefined ? (
          <AppText look="note" style={styles.half}>
            {strings.packageNotForSale}
          </AppText>
        ) : (
          <View style={styles.half}>
            <AppText look="note" variant="Black02">
              {strings.priceBeforeVat}
            </AppText>
            <Row>
              <Amount look="body">{String(price)}</Amount>
            </Row>
          </View>
        )}
        <ActionButton
          btnText={strings.checkNow}
          enabled={price !== undefined}
          onPress={() => navigate('select-ziridu-brenche-screen', { testPackage })}
          btnStyle={styles.half}
        />
      </Row>
    </VariantView>
  );
}

/**
 * `half` is on both the price, or its note, and the button, so that the two share the row equally.
 */
const styles = StyleSheet.create({
  page: { ...phoneWidth, gap: down.edge, padding: across.edge },
  box: { borderWidth: 1, borderRadius: 10, padding: across.edge },
  foot: { borderTopWidth: 1 },
  order: { ...phoneWidth, gap: across.edge, paddingHorizontal: across.edge, paddingVertical: down.near },
  half: { flex: 1 },
});
