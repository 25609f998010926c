import { StyleSheet } from 'react-native';
import { type TypeOption } from '@/consultants/list/consultant-types';
import { type OpenedList } from '@/consultants/search/use-consultants';
import { report } from '@/foundation/analytics';
import { consultantEvents } from '@/foundation/analytics/events/consultants';
import { envConfig } from '@/foundation/env-config';
import { width } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { localText } from '@/server/app-types';
import { type NamedRecord } from '@/server/consultants';
import { AppText } from '@/ui-kit/text/AppText';
import { Touchable } from '@/ui-kit/view/Touchable';
import { VariantView } from '@/ui-kit/view/VariantView';
import { chipLook, chipSlop } from './BarChip';
import { StripScroll } from './StripScroll';

type Choose = (id: string | null) => void;

export interface QuickFilterProps {
  /** The feelings. */
  data?: NamedRecord[];
  TypeIdData?: TypeOption[];
  BusinessTypesData?: NamedRecord[];
  setSubcategory?: Choose;
  setTypeId?: Choose;
  setbusinessType?: Choose;
  /** The list is about growing, not about what hurts. */
  selfDevelopment?: unknown;
  /** May name the feelings that it is about. */
  promotion?: OpenedList['promotion'];
}

interface SubcategoriesListProps extends QuickFilterProps {
  /** The id of the chip that counts. */
  chosen: string | undefined;
  setChosen: (id: string | undefined) => void;
  itemWidth: number;
  setHide: (hide: boolean) => void;
  goToFilterScreen: () => void;
  /** A company's employees choose between types of consultants, not between feelings. */
  isCompanyList: boolean;
}

type Chip = { id: string; name: string; choose: Choose };

const MOST = 5;

/** Not onto the chip beside it. */
const allSlop = { top: 14, bottom: 14, left: 4, right: 4 };

function feelingsFor({ data = [], selfDevelopment, promotion }: QuickFilterProps) {
  const promoted = promotion?.query?.subcategories ?? [];
  return data.filter(
    ({ _id }) =>
      (!selfDevelopment || envConfig.selfDevelopmentIds.some((id) => id === _id)) &&
      (!promoted.length || promoted.includes(_id)),
  );
}

/** One chip of the whole strip counts at a time, and a type and a business type exclude each other. */
function chipsOf(props: QuickFilterProps, isCompanyList: boolean): Chip[] {
  if (!isCompanyList) {
    return feelingsFor(props)
      .slice(0, MOST)
      .map((feeling) => {
        const name = localText(feeling.name);
        const choose: Choose = (id) => {
          if (id) report(consultantEvents.filteredByFeeling, { name });
          props.setSubcategory?.(id);
        };
        return { id: feeling._id, name, choose };
      });
  }
  const types = (props.TypeIdData ?? []).map(({ label, value }) => {
    const choose: Choose = (id) => {
      props.setbusinessType?.(null);
      props.setTypeId?.(id);
    };
    return { id: value, name: label, choose };
  });
  const businessTypes = (props.BusinessTypesData ?? []).slice(0, MOST).map(({ _id, name }) => {
    const choose: Choose = (id) => {
      props.setTypeId?.(null);
      props.setbusinessType?.(id);
    };
    return { id: _id, name: localText(name), choose };
  });
  return [...types, ...businessTypes];
}

/** Filters of one tap. */
export function SubcategoriesList({
  chosen,
  setChosen,
  itemWidth,
  setHide,
  goToFilterScreen,
  isCompanyList,
  ...given
}: SubcategoriesListProps) {
  const { data = [] } = given;

  const press = ({ id, choose }: Chip) => {
    const next = id === chosen ? null : id;
    setChosen(next ?? undefined);
    choose(next);
  };

  return (
    <>
      {data.length ? <VariantView variant="Gray01" style={styles.rule} /> : null}
      <StripScroll itemWidth={itemWidth} setHide={setHide}>
        {chipsOf(given, isCompanyList).map((chip) => (
          <FilterItem key={chip.id} item={chip} isActive={chip.id === chosen} setItem={() => press(chip)} />
        ))}
        {data.length > MOST ? (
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

const styles = StyleSheet.create({
  rule: { width: 1, height: width(24), borderRadius: 2 },
  all: { justifyContent: 'center' },
});

interface FilterItemProps {
  item: { name: string };
  isActive: boolean;
  setItem: () => void;
}

/** A filter of one tap. */
function FilterItem({ item, isActive, setItem }: FilterItemProps) {
  return (
    <Touchable
      onPress={setItem}
      activeOpacity={0.7}
      aria-selected={isActive}
      hitSlop={chipSlop}
      style={itemStyles.chip}
    >
      <AppText
        look="note"
        strong={isActive}
        variant={isActive ? 'BlueBase' : 'BlackBase'}
        textAlign="center"
        style={itemStyles.label}
      >
        {item.name}
      </AppText>
    </Touchable>
  );
}

const itemStyles = StyleSheet.create({
  chip: { ...chipLook, paddingHorizontal: width(12) },
  label: { lineHeight: width(22) },
});
