import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { crownIcon } from '@/consultants/card/icons';
import { type SortChoice } from '@/consultants/search';
import { widthWithFloor, useIsBigScreen, width } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { useColors } from '@/foundation/theme';
import { Row } from '@/ui-kit/view/Row';
import { BarChip } from './BarChip';
import { ChosenKinds } from './ChosenKinds';
import { arrowsIcon, insuranceIcon, slidersIcon } from './icons';
import { LoadingFilters } from './LoadingFilters';
import { type QuickFilterProps, SubcategoriesList } from './SubcategoriesList';
import { useFilterScreen } from './use-filter-screen';
import { useOwnCover } from './use-own-cover';

export interface FiltersListProps extends QuickFilterProps {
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
  const goToFilterScreen = useFilterScreen(props);
  const cover = useOwnCover();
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
