/*
 * Keeps what the patient has chosen for the main list, combines it with the route's parameters and
 * asks for the matching consultants. The screen changes a choice through a setter, the hook
 * renders again, and the new values reach useConsultants. ConsultantsV2HOC reads the route and
 * hands the hook's two results to the screen.
 */
import { useState } from 'react';
import { type Narrowing } from '@/consultants/list/EmptyComponent';
import { useFilterSelection } from '@/consultants/list/use-filter-selection';
import { type OpenedList, useConsultants } from '@/consultants/search/use-consultants';
import { useRouteParams } from '@/foundation/navigation/hooks';
import { noSortChoice, type TimeWindow } from '@/server/consultants';
import { ConsultantsComponentV2 } from './ConsultantsComponentV2';

export type ConsultantKind = 'therapists' | 'doctors';

/** What the main list is asked for, and what answers. */
export function useMainList(opened: OpenedList) {
  // Called with restores, so choices left unapplied on the filter screen are undone when this
  // screen regains focus.
  const isFilterApplied = useFilterSelection({ restores: true });
  const [type, setType] = useState<ConsultantKind>('therapists');
  const [name, setName] = useState('');
  const [sortBy, setSortBy] = useState(noSortChoice);
  const [subcategory, setSubcategory] = useState<string | null>(null);
  // Together with typeId this narrows the list without joining the two kinds: neither is part of
  // hideHint, so the switch stays.
  const [businessType, setbusinessType] = useState<string | null>(null);
  const [typeId, setTypeId] = useState<string | null>(null);
  const [selectedTimeSlots, setSelectedTimeSlots] = useState<TimeWindow>([]);
  const [isHalvioPlusConsultants, setIsHalvioPlusConsultants] = useState(false);

  // With any of these, doctors and therapists come as one list, and there is nothing to switch or explain.
  const hideHint = Boolean(
    isHalvioPlusConsultants ||
    sortBy.insuranceConsultants ||
    selectedTimeSlots.length ||
    subcategory ||
    name ||
    opened.companyId ||
    opened.isCompanyConsultants ||
    opened.isOffer50Discount ||
    opened.selfDevelopment ||
    opened.hideTabs ||
    opened.promotion ||
    isFilterApplied ||
    opened.canHavePackageAppointments ||
    opened.hideSegments ||
    opened.insuranceData,
  );
  // An empty kind asks for both together. With type 'doctors', a search for 'Mona' asks for '';
  // once the name is cleared, 'doctors' is asked for again, because type itself was never changed.
  const list = useConsultants(hideHint ? '' : type, {
    opened,
    sortBy,
    subcategory,
    name,
    promotionId: opened.promotion?._id,
    businessType,
    typeId,
    hideTabs: opened.hideTabs,
    canHavePackageAppointments: opened.canHavePackageAppointments,
    isEmployee: opened.isEmployee,
    selectedTimeSlots,
    insuranceData: opened.insuranceData,
    isHalvioPlusConsultants,
  });

  // Tells the empty list what narrowed it. It counts the choices made on this screen, and leaves
  // out what the route brought along.
  const narrowing: Narrowing = {
    name,
    hasDay: selectedTimeSlots.length > 0,
    isFiltered: Boolean(
      isHalvioPlusConsultants || sortBy.insuranceConsultants || subcategory || businessType || typeId,
    ),
  };

  // Apart from the list, so that a new page of it draws nothing anew but rows.
  const choices = {
    hideHint,
    narrowing,
    type,
    setType,
    setName,
    sortBy,
    setSortBy,
    setSubcategory,
    setbusinessType,
    setTypeId,
    selectedTimeSlots,
    setSelectedTimeSlots,
    isHalvioPlusConsultants,
    setIsHalvioPlusConsultants,
  };
  // The choices object is new on each render of the hook; its setters come from useState and keep
  // their identity.
  return { list, choices };
}

/**
 * Derived from the hook, so a choice added to the returned object reaches the components' props
 * without a second declaration.
 */
export type MainList = ReturnType<typeof useMainList>;

export function ConsultantsV2HOC() {
  const opened = useRouteParams<'new-consultants-screen'>();
  const { list, choices } = useMainList(opened);
  return <ConsultantsComponentV2 list={list} choices={choices} opened={opened} />;
}
