import { useRoute } from '@react-navigation/native';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { typesOfRoute } from '@/consultants/list/consultant-types';
import { type Narrowing } from '@/consultants/list/EmptyComponent';
import { type OpenedList, useConsultants } from '@/consultants/search/use-consultants';
import { report } from '@/foundation/analytics';
import { consultantEvents } from '@/foundation/analytics/events/consultants';
import { useRouteParams } from '@/foundation/navigation/hooks';
import { noSortChoice, type SortChoice, useFindConsultantType } from '@/server/consultants';
import { AppSpinner } from '@/ui-kit/button/AppSpinner';
import { ConsultantsComponent } from './ConsultantsComponent';

/** Lists of consultants in tabs. Which tabs there are may have to be asked first. */
export function ConsultantsHOC({ promotion, subClinics, mainClinics, hasGradient }: TabbedListsProps) {
  const { name } = useRoute();
  const params = useRouteParams<'new-consultants-screen'>();
  const opened = { ...params, isCoupleTherapyScreen: name === 'coupleTherapy-consultants' };
  const lists = useTabbedLists(opened, { promotion, subClinics, mainClinics });
  if (!lists.isWaiting) {
    return (
      <ConsultantsComponent lists={lists} opened={opened} promotion={promotion} hasGradient={hasGradient} />
    );
  }
  return (
    <View style={styles.waiting}>
      <AppSpinner size={40} />
    </View>
  );
}

const styles = StyleSheet.create({ waiting: { flex: 1, justifyContent: 'center' } });

export interface TabbedListsProps {
  promotion?: { _id: string; query?: { subcategories?: string[] } };
  subClinics?: string;
  mainClinics?: string;
  /** Lets the end of the lists fade out below the tab bar. */
  hasGradient?: boolean;
}

/** What the tabbed lists are asked for, shared by all of them, and what answers each. */
function useTabbedLists(opened: OpenedList, { promotion, subClinics, mainClinics }: TabbedListsProps) {
  const { consultantTypeIds = [], hideTabs } = opened;
  const [sortBy, setSortBy] = useState(noSortChoice);
  const [subcategory, setSubcategory] = useState<string | null>(null);
  const [businessType, setbusinessType] = useState<string | null>(null);
  const [typeId, setTypeId] = useState<string | null>(null);
  const [nearestIdleTimeStartDate, setNearestIdleTimeStartDate] = useState<number | null>(null);
  const [nearestIdleTimeEndDate, setNearestIdleTimeEndDate] = useState<number | null>(null);
  const [name, setName] = useState('');

  const types = useFindConsultantType();
  const isWaiting = types.isLoading && !types.isError && consultantTypeIds.length > 0;
  const routeTypes = typesOfRoute(types.data ?? [], consultantTypeIds);
  // Types that nobody knows would leave every list empty.
  const ids = isWaiting || routeTypes.length ? consultantTypeIds : [];

  const search = {
    opened,
    sortBy,
    subcategory,
    name,
    promotionId: promotion?._id,
    nearestIdleTimeStartDate,
    nearestIdleTimeEndDate,
    businessType,
    typeId,
    subClinics,
    mainClinics,
    hideTabs,
  };
  /** A list that no tab shows is never asked for. */
  const kindAt = (at: number, kind: string) => (at < (ids.length || 2) ? kind : null);
  // The doctors' list gives way to a search. The tab of a type has no other list that could show what is found.
  const firstKind = ids.length ? 'therapists' : 'doctors';
  const doctors = useConsultants(kindAt(0, firstKind), { ...search, tabTypeId: ids[0] });
  const therapists = useConsultants(kindAt(1, 'therapists'), { ...search, tabTypeId: ids[1] });
  const doctors2 = useConsultants(kindAt(2, 'doctors2'), { ...search, tabTypeId: ids[2] });

  /** The list of a tab, by its name. */
  const getData = (tab: string) => {
    if (tab === 'doctors' || tab === ids[0]) return doctors;
    return tab === 'therapists' || tab === ids[1] ? therapists : doctors2;
  };

  const narrowing: Narrowing = {
    name,
    hasDay: Boolean(nearestIdleTimeStartDate),
    isFiltered: Boolean(subcategory || businessType || typeId),
  };

  return {
    isWaiting,
    narrowing,
    routeTypes,
    types,
    getData,
    doctors,
    therapists,
    name,
    setName,
    setbusinessType,
    setTypeId,
    sortBy,
    setNearestIdleTimeStartDate,
    setNearestIdleTimeEndDate,
    setSortBy: (next: SortChoice) => {
      setSortBy(next);
      const order = next.cost ? 'cost' : next.rate ? 'rate' : undefined;
      if (order && next[order] !== sortBy[order]) {
        report(consultantEvents.sorted, { by: order });
      }
    },
    setSubcategory: (next: string | null) => {
      setSubcategory(next);
      if (next && next !== subcategory) report(consultantEvents.subcategoryChosen);
    },
  };
}

export type TabbedLists = ReturnType<typeof useTabbedLists>;
