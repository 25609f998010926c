import { StyleSheet } from 'react-native';
import { typeOptions } from '@/consultants/list/consultant-types';
import { type ListChoices, type ListSearch } from '../search/use-consultants';
import { report } from '@/foundation/analytics';
import { consultantEvents } from '@/foundation/analytics/events/consultants';
import { envConfig } from '@/foundation/env-config';
import { width } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { localText } from '@/server/app-types';
import {
  type NamedRecord,
  useBusinessTypes,
  useFindConsultantType,
  useSubcategories,
} from '@/server/consultants';
import { type OpenedList } from '@/shared/opened-list';
import { AppText } from '@/ui-kit/text/AppText';
import { Touchable } from '@/ui-kit/view/Touchable';
import { VariantView } from '@/ui-kit/view/VariantView';
import { chipLook, chipSlop } from './BarChip';
import { StripScroll } from './StripScroll';

type Chip = { id: string; name: string; kind: 'subcategory' | 'typeId' | 'businessType' };

const MOST = 5;

/** A clinic names its feelings in an order of its own. */
const feelingsOf = (all: NamedRecord[], { mainClinics, subClinics, subCategories = [] }: OpenedList) =>
  mainClinics || subClinics ? subCategories.flatMap((id) => all.find(({ _id }) => _id === id) ?? []) : all;

const chipOf =
  (kind: Chip['kind']) =>
  ({ _id, name }: NamedRecord): Chip => ({ id: _id, name: localText(name), kind });

/** The filters of one tap: types of specialists for a company's employees, feelings for all others. */
export function useQuickFilters(opened: OpenedList) {
  const { companyId, consultantTypeIds, selfDevelopment, promotion } = opened;
  const subcategories = useSubcategories();
  const types = useFindConsultantType();
  const businessTypes = useBusinessTypes();
  const needed = companyId ? [subcategories, types, businessTypes] : [subcategories];

  const feelings = feelingsOf(subcategories.data ?? [], opened);
  const promoted = promotion?.query?.subcategories ?? [];
  const isMeant = ({ _id }: NamedRecord) =>
    (!selfDevelopment || envConfig.selfDevelopmentIds.some((id) => id === _id)) &&
    (!promoted.length || promoted.includes(_id));
  const chips = companyId
    ? [
        ...typeOptions(types.data ?? [], Boolean(consultantTypeIds)).map(({ label, value }): Chip => ({
          id: value,
          name: label,
          kind: 'typeId',
        })),
        ...(businessTypes.data ?? []).slice(0, MOST).map(chipOf('businessType')),
      ]
    : feelings.filter(isMeant).slice(0, MOST).map(chipOf('subcategory'));

  return {
    isLoading: needed.some(({ isLoading, isError }) => isLoading && !isError),
    chips,
    feelingsCount: feelings.length,
  };
}

/** One chip of the whole strip counts at a time. */
const noChip: Partial<ListChoices> = { subcategory: null, typeId: null, businessType: null };

interface SubcategoriesListProps {
  quickFilters: ReturnType<typeof useQuickFilters>;
  /** The id of the chip that counts. */
  chosen: string | undefined;
  choose: ListSearch['choose'];
  itemWidth: number;
  setHide: (hide: boolean) => void;
  goToFilterScreen: () => void;
}

/** The chips in a strip that scrolls, with the way to all filters at its end. */
export function SubcategoriesList(props: SubcategoriesListProps) {
  const { quickFilters, chosen, choose, itemWidth, setHide, goToFilterScreen } = props;
  const { chips, feelingsCount } = quickFilters;

  const press = ({ id, name, kind }: Chip) => {
    if (id === chosen) return choose(noChip);
    if (kind === 'subcategory') report(consultantEvents.filteredByFeeling, { name });
    choose({ ...noChip, [kind]: id });
  };

  return (
    <>
      {feelingsCount ? <VariantView variant="Gray01" style={styles.rule} /> : null}
      <StripScroll itemWidth={itemWidth} setHide={setHide}>
        {chips.map((chip) => (
          <FilterItem key={chip.id} item={chip} isActive={chip.id === chosen} setItem={() => press(chip)} />
        ))}
        {feelingsCount > MOST ? (
          <Touchable onPress={goToFilterScreen} activeOpacity={0.7} hitSlop={allSlop} style={styles.all}>
            <AppText look="note" strong variant="BlueBase">
              {strings.allTags}
            </AppText>
          </Touchable>
        ) : null}
      </StripScroll>
    </>
  );
}

interface FilterItemProps {
  item: { name: string };
  isActive: boolean;
  setItem: () => void;
}

function FilterItem({ item, isActive, setItem }: FilterItemProps) {
  return (
    <Touchable
      onPress={setItem}
      activeOpacity={0.7}
      aria-selected={isActive}
      hitSlop={chipSlop}
      style={styles.chip}
    >
      <AppText
        look="note"
        strong={isActive}
        variant={isActive ? 'BlueBase' : 'BlackBase'}
        textAlign="center"
        style={styles.label}
      >
        {item.name}
      </AppText>
    </Touchable>
  );
}

/** Not onto the chip beside it. */
const allSlop = { top: 14, bottom: 14, left: 4, right: 4 };

const styles = StyleSheet.create({
  rule: { width: 1, height: width(24), borderRadius: 2 },
  all: { justifyContent: 'center' },
  chip: { ...chipLook, paddingHorizontal: width(12) },
  label: { lineHeight: width(22) },
});
