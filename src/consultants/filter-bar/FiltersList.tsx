import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { useInsuranceEligibility, useInsuranceList } from '@/consultants/search/insurance';
import { type OpenedList } from '@/consultants/search/use-consultants';
import { navigate } from '@/foundation/navigation';
import { useIsBigScreen, width, widthWithFloor } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { useColors } from '@/foundation/theme';
import { type SortChoice } from '@/server/consultants';
import { useMemberOffer } from '@/server/membership';
import { crownIcon } from '@/shared/consultant-card/card-icons';
import { Row } from '@/ui-kit/view/Row';
import { BarChip } from './BarChip';
import { ChosenKinds } from './ChosenCounts';
import { type QuickFilterProps, SubcategoriesList } from './SubcategoriesList';
import { arrowsIcon, insuranceIcon, slidersIcon } from './bar-icons';
import { LoadingFilters } from './LoadingFilters';

export interface FiltersListProps extends QuickFilterProps {
  /** What the list was opened for. */
  opened?: OpenedList;
  isLoading?: boolean;
  BusinessTypesIsLoading?: boolean;
  TypeIdLoading?: boolean;
  /** Opens the sort sheet. */
  handlePresentModalPress: () => void;
  /** The filter screen leads back here. */
  AllowBack?: unknown;
  isFromClinics?: boolean;
  showInsuranceConsultantsModal?: () => void;
  showHalvioPlusConsultantsModal?: () => void;
  /** No sort chip and no insurance chip. */
  isHalvioPlusScreen?: boolean;
  /** What the sheets have set. It lights their chips, and keeps them there to take it back. */
  sortBy?: SortChoice;
  isHalvioPlusConsultants?: boolean;
}

const isOrdered = ({ cost, rate, favCount }: SortChoice) => Boolean(cost || rate || favCount);

/** The bar above a list: all filters, the order, and then what helps this patient most. */
export function FiltersList(props: FiltersListProps) {
  const { isFromClinics = false, isHalvioPlusScreen = false, sortBy, isHalvioPlusConsultants } = props;
  const { showInsuranceConsultantsModal: openInsurance, showHalvioPlusConsultantsModal: openPlus } = props;
  const colors = useColors();
  const { isBigScreen } = useIsBigScreen();
  const { opened = {} } = props;
  const goToFilterScreen = () => openFilterScreen(opened, props);
  const cover = useOwnCover(Boolean(opened.insuranceData));
  const [chosen, setChosen] = useState<string>();
  const [hide, setHide] = useState(false);
  const [itemWidth, setItemWidth] = useState(75);

  if (props.isLoading || props.BusinessTypesIsLoading || props.TypeIdLoading) return <LoadingFilters />;

  // What the patient has may be known late, or end. Whatever limits the list by then keeps its chip.
  const isInsured = Boolean(sortBy?.insuranceConsultants);
  const hasInsurance = Boolean(openInsurance) && (cover.hasPolicy || isInsured);
  const hasPlus = Boolean(openPlus) && ((cover.isKnown && cover.hasFreeSession) || isHalvioPlusConsultants);
  const isKnown = cover.isKnown || !(openInsurance || openPlus);
  const showsStrip = chosen !== undefined || (isKnown && !hasInsurance && !hasPlus);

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
          isLit={sortBy && isOrdered(sortBy)}
          onPress={props.handlePresentModalPress}
          onLabelLayout={(labelWidth) => setItemWidth(2 * labelWidth)}
        />
      )}
      {showsStrip ? (
        <SubcategoriesList
          {...props}
          chosen={chosen}
          setChosen={setChosen}
          isCompanyList={Boolean(opened.companyId)}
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

const styles = StyleSheet.create({
  bar: { gap: width(8), paddingVertical: width(12), paddingHorizontal: width(16), borderTopWidth: 1 },
  clinic: { paddingVertical: width(8), borderTopWidth: 0 },
  wideClinic: { paddingHorizontal: 0, marginHorizontal: widthWithFloor(16) },
  covers: { flex: 1, gap: width(8) },
});

const nothing = () => {};

/** Who pays for this patient's sessions, as far as a list can be limited to it. */
function useOwnCover(isForPolicy: boolean) {
  // A list that was opened for a policy is limited to it already.
  const policies = useInsuranceList(nothing, !isForPolicy, false);
  const [policy] = (!isForPolicy && policies.data) || [];
  const { isError: isRefused } = useInsuranceEligibility(policy?._id, false);
  const { hasFreeSession } = useMemberOffer();
  return {
    isKnown: Boolean(policies.data) || !policies.isFetching,
    hasPolicy: Boolean(policy) && !isRefused,
    hasFreeSession,
  };
}

/** Opens all filters, for the kind of list that they are to narrow. */
function openFilterScreen(
  opened: OpenedList,
  {
    AllowBack,
    selfDevelopment,
    promotion,
  }: Pick<FiltersListProps, 'AllowBack' | 'selfDevelopment' | 'promotion'>,
) {
  const { transferredAppointmentId, companyId, mainClinics, subClinics, consultantTypeIds, clinicName } =
    opened;
  const { clinicColor, subCategories, isEmployee, insuranceData, isCoupleTherapyScreen = false } = opened;
  const { isOffer50Discount, canHavePackageAppointments } = opened;
  const { isCompanyConsultants, organizationId, hideSegments } = opened;
  navigate('consultants-filter-screen', {
    // Without it the patient would come back to book and pay a second session.
    transferredAppointmentId,
    companyId,
    isCompanyConsultants,
    // Nor at the price of everybody.
    organizationId,
    hideSegments,
    mainClinics,
    subClinics,
    consultantTypeIds,
    clinicName,
    clinicColor,
    subCategories,
    isEmployee,
    insuranceData,
    AllowBack,
    selfDevelopment,
    promotion,
    isCoupleTherapyScreen,
    isOffer50Discount,
    canHavePackageAppointments,
  });
}
