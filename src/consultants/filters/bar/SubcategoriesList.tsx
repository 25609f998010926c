import { NavigationRouteContext } from '@react-navigation/native';
import { use } from 'react';
import { StyleSheet } from 'react-native';
import { reportFilter } from '@/consultants/filters/report-filter';
import { type TypeOption } from '@/consultants/list/consultant-types';
import { envConfig } from '@/foundation/env-config';
import { width } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { localText } from '@/server/app-types';
import { type NamedRecord } from '@/server/consultants';
import { AppText } from '@/ui-kit/text/AppText';
import { Touchable } from '@/ui-kit/view/Touchable';
import { VariantView } from '@/ui-kit/view/VariantView';
import { FilterItem } from './FilterItem';
import { StripScroll } from './StripScroll';

type ListParams = NonNullable<ReactNavigation.RootParamList['new-consultants-screen']>;
export type Promotion = ListParams['promotion'];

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
  promotion?: Promotion;
}

interface SubcategoriesListProps extends QuickFilterProps {
  /** The id of the chip that counts. */
  chosen: string | undefined;
  setChosen: (id: string | undefined) => void;
  itemWidth: number;
  setHide: (hide: boolean) => void;
  goToFilterScreen: () => void;
}

type Chip = { id: string; name: string; choose: Choose };

const MOST = 5;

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
          if (id) reportFilter('Feelings chosen', name);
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
  ...given
}: SubcategoriesListProps) {
  const { companyId } = (use(NavigationRouteContext)?.params ?? {}) as { companyId?: string };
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
        {chipsOf(given, Boolean(companyId)).map((chip) => (
          <FilterItem key={chip.id} item={chip} isActive={chip.id === chosen} setItem={() => press(chip)} />
        ))}
        {data.length > MOST ? (
          <Touchable onPress={goToFilterScreen} activeOpacity={0.7} hitSlop={14} style={styles.all}>
            <AppText size={13} weight="500" variant="BlueBase">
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
