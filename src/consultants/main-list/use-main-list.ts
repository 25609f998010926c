/*
 * Gathers the patient's choices and the route's parameters into one request for consultants. The
 * hook reads the route itself, so it has to run inside the screen that was opened with those
 * parameters. It returns the answer and the choices separately, and a setter called by the screen
 * leads to a new request on the next render.
 */
import { useState } from 'react';
import { type Narrowing } from '@/consultants/list/EmptyComponent';
import { useFilterSelection } from '@/consultants/list/use-filter-selection';
import { noSortChoice, type TimeWindow, useConsultants } from '@/consultants/search';
import { useRouteParams } from '@/foundation/navigation/hooks';

/**
 * useConsultants also accepts '' in this place, which stands for both kinds at once and is never a
 * value of the switch.
 */
export type ConsultantKind = 'therapists' | 'doctors';

/** What the main list is asked for, and what answers. */
export function useMainList() {
  const route = useRouteParams<'new-consultants-screen'>();
  // True once a filter is applied, which joins the kinds below just as a name or a chosen day
  // does.
  const isFilterApplied = useFilterSelection({ restores: true });
  // Survives while the kinds are joined, so the switch comes back where the patient left it.
  const [type, setType] = useState<ConsultantKind>('therapists');
  const [name, setName] = useState('');
  const [sortBy, setSortBy] = useState(noSortChoice);
  const [subcategory, setSubcategory] = useState<string | null>(null);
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
    route.companyId ||
    route.isCompanyConsultants ||
    route.isOffer50Discount ||
    route.selfDevelopment ||
    route.hideTabs ||
    route.promotion ||
    isFilterApplied ||
    route.canHavePackageAppointments ||
    route.hideSegments ||
    route.insuranceData,
  );
  // The name 'Mona' turns the kind into '' whatever the switch says. A businessType alone leaves
  // it at 'therapists' or 'doctors', since hideHint does not look at it.
  const list = useConsultants(hideHint ? '' : type, {
    sortBy,
    subcategory,
    name,
    promotionId: route.promotion?._id,
    businessType,
    typeId,
    hideTabs: route.hideTabs,
    canHavePackageAppointments: route.canHavePackageAppointments,
    isEmployee: route.isEmployee,
    selectedTimeSlots,
    insuranceData: route.insuranceData,
    isHalvioPlusConsultants,
  });

  // For the message of an empty list: the name, the day and the remaining chips are told apart. An
  // empty time window means that no day is chosen.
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
  return { list, choices };
}

/**
 * Follows the hook's return value, so the two cannot drift apart.
 */
export type MainList = ReturnType<typeof useMainList>;
