/*
 * Places the back button and the name field in one row, with a list's chips below when there are
 * any. It holds no state: text goes up through handleInputChange and returns as a prop.
 */
import { StyleSheet } from 'react-native';
import { FiltersList, type FiltersListProps } from '@/consultants/filter-bar/FiltersList';
import { width } from '@/foundation/sizing';
import { BackComponent } from '@/ui-kit/header/BackComponent';
import { Row } from '@/ui-kit/view/Row';
import { VariantView } from '@/ui-kit/view/VariantView';
import { ConsultantSearchField, type ConsultantSearchFieldProps } from './ConsultantSearchField';

/**
 * Picked from the field's own props, so the types stay in step.
 */
interface ConsultantsSearchHeaderProps extends Pick<
  ConsultantSearchFieldProps,
  'text' | 'onFocus' | 'autoFocus'
> {
  handleInputChange: (text: string) => void;
  /** The chips of a list; a plain search has none. */
  filters?: FiltersListProps;
}

/** The way back, the field for a name, and the chips of a list. */
export function ConsultantsSearchHeader(props: ConsultantsSearchHeaderProps) {
  // What remains in field is exactly what the search field takes, so the two other props must be
  // taken out first.
  const { handleInputChange, filters, ...field } = props;
  return (
    <VariantView variant="WhiteBase" borderVariant="Gray03" style={styles.band}>
      <Row alignItems="center" style={styles.row}>
        <BackComponent />
        <ConsultantSearchField {...field} onChangeText={handleInputChange} />
      </Row>
      {filters ? <FiltersList {...filters} /> : null}
    </VariantView>
  );
}

/**
 * The zIndex keeps the band above siblings that would otherwise be drawn over it.
 */
const styles = StyleSheet.create({
  band: { borderBottomWidth: 1, zIndex: 1 },
  row: { padding: width(16), gap: width(12) },
});
