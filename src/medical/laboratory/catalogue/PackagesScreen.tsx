/*
 * Lists the packages page by page, below the home delivery strip and a hint. Pressing a card opens
 * that package with its id and its title, so the next screen can name itself before it has loaded.
 * `Placeholders` fills in twice: five cards before there is a list, and one in the footer while a
 * further page is fetched. Cards whose id is in `signs` get a coloured icon.
 */
import { StyleSheet, View } from 'react-native';
import { envConfig } from '@/foundation/env-config';
import { useRtl } from '@/foundation/language';
import { across, corner, down } from '@/foundation/look';
import { navigate } from '@/foundation/navigation';
import { height, phoneWidth, width } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { localText } from '@/server/app-types';
import { useZiriduMedicalTestPackage, type ZiriduPackageRecord } from '@/server/medical';
import { AppHeader } from '@/ui-kit/header/AppHeader';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { arrowLeft, arrowRight } from '@/ui-kit/icons/arrows';
import { PagedList } from '@/ui-kit/lists/PagedList';
import { AppScreenContainer } from '@/ui-kit/screen/AppScreenContainer';
import { AppShimmerPlaceholder } from '@/ui-kit/states/AppShimmerPlaceholder';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { Touchable } from '@/ui-kit/view/Touchable';
import { VariantView } from '@/ui-kit/view/VariantView';
import { TestsHomeDeliveryBanner } from '../TestsHomeDeliveryBanner';
import { circledHeartIcon, heldHeartIcon } from './icons';

/** What the partner laboratory offers: several tests at a time, each package for one question. */
export default function ZiriduMedicalTestPackage() {
  // `isFetchingNextPage` decides what the footer holds. Its view stays in either case and keeps a
  // minimum height, which leaves room below the last card.
  const packages = useZiriduMedicalTestPackage();
  return (
    <AppScreenContainer>
      <AppHeader hideBorder title={strings.medicalTestPackage} />
      <PagedList
        hideIndicator
        pages={packages}
        renderItem={renderItem}
        lineStyle={styles.line}
        placeholder={<Placeholders count={5} />}
        footer={
          <View style={styles.end}>{packages.isFetchingNextPage ? <Placeholders count={1} /> : null}</View>
        }
        ListHeaderComponent={
          <>
            <TestsHomeDeliveryBanner />
            <AppText look="text" style={styles.hint}>
              {strings.medicalTestHint}
            </AppText>
          </>
        }
      />
    </AppScreenContainer>
  );
}

/**
 * Stands outside the screen so that the list receives the same function at every render.
 */
const renderItem = ({ item }: { item: ZiriduPackageRecord }) => <ZiriduMedicalTestPackageCard item={item} />;

/** The two packages that most people come for have a sign of their own. */
const signs: Record<string, { icon: string; color: string } | undefined> = {
  [envConfig.ANXIETY_TEST_PACKAGE_ID]: { icon: heldHeartIcon, color: '#FEB603' },
  [envConfig.DEPRESSION_TEST_PACKAGE_ID]: { icon: circledHeartIcon, color: '#8080D0' },
};

/**
 * The whole card is one touch target. Its arrow points the way that reading goes: left where the
 * layout runs from right to left, otherwise right.
 */
function ZiriduMedicalTestPackageCard({ item }: { item: ZiriduPackageRecord }) {
  const rtl = useRtl();
  const title = localText(item.name);
  // Undefined for a package without a sign; the words then start at the card's edge. The keys of
  // `signs` are read from `envConfig` once, when this module loads, so a later change to the
  // config wouldn't reach them.
  const sign = signs[item._id];
  return (
    <Touchable
      activeOpacity={1}
      onPress={() => navigate('ziriduMedicalTestPackageDetails', { title, id: item._id })}
    >
      <Row alignItems="center" variant="WhiteBase" borderVariant="Gray03" style={styles.card}>
        {sign ? (
          <View style={[styles.sign, { backgroundColor: sign.color }]}>
            <AppIcon icon={sign.icon} size={24} />
          </View>
        ) : null}
        <View style={styles.words}>
          <AppText look="text" strong>
            {title}
          </AppText>
          <AppText look="note" variant="Black02">
            {localText(item.description)}
          </AppText>
        </View>
        <AppIcon icon={rtl ? arrowLeft : arrowRight} />
      </Row>
    </Touchable>
  );
}

/**
 * Wears the `line` and `card` styles of the real list, so that little moves when the packages
 * arrive. `waiting` comes after `card` because the later style wins, here for the gap. The index
 * will do as a key, since the cards are all alike and never change places.
 */
const Placeholders = ({ count }: { count: number }) =>
  Array.from({ length: count }, (_, at) => (
    <View key={at} style={styles.line}>
      <VariantView variant="WhiteBase" borderVariant="Gray03" style={[styles.card, styles.waiting]}>
        <AppShimmerPlaceholder width="50%" height={height(15)} />
        <AppShimmerPlaceholder width="80%" height={height(13)} />
      </VariantView>
    </View>
  ));

/**
 * Used for both width and height, which keeps the sign square whatever `width(40)` comes to.
 */
const SIGN = width(40);

const styles = StyleSheet.create({
  hint: { ...phoneWidth, padding: across.edge },
  line: { ...phoneWidth, paddingHorizontal: across.edge, marginBottom: down.near },
  end: { minHeight: height(40) },
  card: { gap: across.edge, padding: across.edge, borderWidth: 1, borderRadius: corner.box },
  waiting: { gap: down.close },
  sign: {
    width: SIGN,
    height: SIGN,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: corner.box,
  },
  words: { flex: 1, gap: down.tight },
});
