import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { ZoomIn, ZoomOut } from 'react-native-reanimated';
import { usePolicies } from '@/consultants/search/use-policies';
import { type ListSearch } from '../search/use-consultants';
import { useRtl } from '@/foundation/language';
import { corner } from '@/foundation/look';
import { navigate } from '@/foundation/navigation';
import { useIsBigScreen, width, widthWithFloor } from '@/foundation/sizing';
import { useAppSelector } from '@/foundation/store';
import { type ConsultantFilterSelection } from '@/foundation/store/slices/consultants-filters';
import { strings } from '@/foundation/strings';
import { useColors } from '@/foundation/theme';
import { type SortChoice } from '@/server/consultants';
import { replyOf } from '@/server/failures';
import { useInsuranceEligibility } from '@/server/insurance';
import { useMemberOffer } from '@/server/membership';
import { crownIcon } from '@/shared/consultant-card/card-icons';
import { type OpenedList } from '@/shared/opened-list';
import { AppText } from '@/ui-kit/text/AppText';
import { AnimatedVariantView } from '@/ui-kit/view/AnimatedVariantView';
import { Row } from '@/ui-kit/view/Row';
import { arrowsIcon, insuranceIcon, slidersIcon } from './bar-icons';
import { BarChip } from './BarChip';
import { LoadingFilters } from './LoadingFilters';
import { SubcategoriesList, useQuickFilters } from './SubcategoriesList';

export interface FiltersListProps extends ListSearch {
  opened: OpenedList;
  /** Opens the sort sheet. */
  handlePresentModalPress: () => void;
  /** Without them the list can't be limited to what pays for the patient, and shows the quick filters in their place. */
  showInsuranceConsultantsModal?: () => void;
  showHalvioPlusConsultantsModal?: () => void;
  /** No sort chip and no insurance chip. */
  isHalvioPlusScreen?: boolean;
}

const isOrdered = ({ cost, rate, favCount }: SortChoice) => Boolean(cost || rate || favCount);

/** The bar above a list: all filters, the order, and then what helps this patient most. */
export function FiltersList(props: FiltersListProps) {
  const { opened, choices, choose, isHalvioPlusScreen = false } = props;
  const { showInsuranceConsultantsModal: openInsurance, showHalvioPlusConsultantsModal: openPlus } = props;
  const { sortBy, isHalvioPlusConsultants } = choices;
  const colors = useColors();
  const { isBigScreen } = useIsBigScreen();
  const quickFilters = useQuickFilters(opened);
  const cover = useOwnCover(Boolean(opened.insuranceData));
  const [hide, setHide] = useState(false);
  const [itemWidth, setItemWidth] = useState(75);

  if (quickFilters.isLoading) return <LoadingFilters />;

  const isFromClinics = Boolean(opened.mainClinics || opened.subClinics);
  const chosen = choices.subcategory ?? choices.typeId ?? choices.businessType ?? undefined;
  // What the patient has may be known late, or end. Whatever limits the list by then keeps its chip.
  const isInsured = Boolean(sortBy.insuranceConsultants);
  const hasInsurance = Boolean(openInsurance) && (cover.hasPolicy || isInsured);
  const hasPlus = Boolean(openPlus) && ((cover.isKnown && cover.hasFreeSession) || isHalvioPlusConsultants);
  const isKnown = cover.isKnown || !(openInsurance || openPlus);
  const showsStrip = chosen !== undefined || (isKnown && !hasInsurance && !hasPlus);
  const goToFilterScreen = () => navigate('consultants-filter-screen', { ...opened, AllowBack: true });

  return (
    <Row
      alignItems="center"
      style={[
        styles.bar,
        { backgroundColor: colors.WhiteBase, borderTopColor: colors.Gray03 },
        isFromClinics && styles.clinic,
        isFromClinics && isBigScreen && styles.wideClinic,
      ]}
    >
      <BarChip icon={slidersIcon} label={strings.filter} hideLabel={hide} onPress={goToFilterScreen}>
        <ChosenKinds />
      </BarChip>
      {isHalvioPlusScreen ? null : (
        <BarChip
          icon={arrowsIcon}
          label={strings.sort}
          hideLabel={hide}
          isLit={isOrdered(sortBy)}
          onPress={props.handlePresentModalPress}
          onLabelLayout={(labelWidth) => setItemWidth(2 * labelWidth)}
        />
      )}
      {showsStrip ? (
        <SubcategoriesList
          quickFilters={quickFilters}
          chosen={chosen}
          choose={choose}
          itemWidth={itemWidth}
          setHide={setHide}
          goToFilterScreen={goToFilterScreen}
        />
      ) : (
        <Row reversed style={styles.covers}>
          {hasInsurance && !isHalvioPlusScreen ? (
            <BarChip
              fades
              icon={insuranceIcon}
              label={strings.insurance}
              isLit={isInsured}
              onPress={openInsurance}
            />
          ) : null}
          {hasPlus ? (
            <BarChip
              fades
              icon={crownIcon}
              label={strings.plus}
              isLit={isHalvioPlusConsultants}
              onPress={openPlus}
            />
          ) : null}
        </Row>
      )}
    </Row>
  );
}

/** Who pays for this patient's sessions, as far as a list can be limited to it. */
function useOwnCover(isForPolicy: boolean) {
  // A list that was opened for a policy is limited to it already.
  const policies = usePolicies({ enabled: !isForPolicy, retryOnMount: false });
  const [policy] = (!isForPolicy && policies.data) || [];
  const { error } = useInsuranceEligibility(policy?._id, false);
  const { hasFreeSession } = useMemberOffer();
  return {
    isKnown: Boolean(policies.data) || !policies.isFetching,
    // Only the insurer's own reply refuses: without a connection the check fails as well.
    hasPolicy: Boolean(policy) && !replyOf(error),
    hasFreeSession,
  };
}

/** Two chosen feelings are one kind of filter. */
const countKinds = (selection: ConsultantFilterSelection) =>
  Object.values(selection).filter((chosen) => (Array.isArray(chosen) ? chosen.length > 0 : chosen)).length;

/** The red number at the corner of the filter chip. */
function ChosenKinds() {
  const rtl = useRtl();
  const count = useAppSelector(({ consultantsFilters }) => countKinds(consultantsFilters.selectedItems));
  if (!count) return null;
  return (
    <AnimatedVariantView
      key={count}
      entering={ZoomIn.springify()}
      exiting={ZoomOut}
      variant="RedBase"
      style={[styles.badge, rtl ? { left: -width(4) } : { right: -width(4) }]}
    >
      <AppText look="badge" size={10} variant="WhiteBase">
        {count}
      </AppText>
    </AnimatedVariantView>
  );
}

const styles = StyleSheet.create({
  bar: { gap: width(8), paddingVertical: width(12), paddingHorizontal: width(16), borderTopWidth: 1 },
  clinic: { paddingVertical: width(8), borderTopWidth: 0 },
  wideClinic: { paddingHorizontal: 0, marginHorizontal: widthWithFloor(16) },
  covers: { flex: 1, gap: width(8) },
  badge: {
    position: 'absolute',
    top: -width(6),
    minWidth: width(16),
    height: width(16),
    borderRadius: corner.round,
    alignItems: 'center',
    justifyContent: 'center',
    pointerEvents: 'none',
  },
});
