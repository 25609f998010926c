import { type ReactElement } from 'react';
import { StyleSheet } from 'react-native';
import { beginningOf } from '@/consultants/day-filter/time-windows';
import { type ListChoices } from '../search/use-consultants';
import { widthWithFloor } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { useColors } from '@/foundation/theme';
import { currentWindow } from '@/platform/window';
import { useFreshTimes } from '@/server/query';
import { type ConsultantCardItem } from '@/shared/consultant-card/card-item';
import { ConsultantCard } from '@/shared/consultant-card/ConsultantCard';
import { type ClinicOfList, type OpenedList } from '@/shared/opened-list';
import { type HeldHeader } from '@/ui-kit/lists/list-types';
import { PagedList, type PagedListProps, type Pages } from '@/ui-kit/lists/PagedList';
import { useReturnToTop } from '@/ui-kit/lists/use-return-to-top';
import { ErrorWindow } from '@/ui-kit/sheets/ErrorWindow';
import { useSheet } from '@/ui-kit/sheets/use-sheet';
import { CannotFindConsultant } from './CannotFindConsultant';
import { EmptyComponent } from './EmptyComponent';
import { LoadingConsultants } from './LoadingConsultants';

interface ConsultantRowsProps {
  /** With a `searchId` the list returns to its top whenever that changes. */
  list: Pages<ConsultantCardItem> & { searchId?: string; dataUpdatedAt: number };
  /** What the list was opened for: the profiles behind its cards go by it too. */
  opened?: OpenedList;
  choices?: ListChoices;
  /** The text that is being typed. The list returns to its top with it, before the search begins. */
  typed?: string;
  /** Offers the matching questions after every tenth consultant. */
  offersHelp?: boolean;
  /** Nothing floats over the bottom of the list. */
  hideFooter?: boolean;
  /** Scrolls with the rows unless its frame is held. */
  header?: ReactElement;
  headerFrame?: HeldHeader;
  /** How much of the rows the header can lie over when they are scrolled. */
  headerRoom?: number;
  onScroll?: PagedListProps<unknown>['onScroll'];
  /** Shown when there are no rows, in place of the usual words. */
  empty?: ReactElement;
}

/** Points. As many cards as fill the window are drawn at once, the others right after them. */
const LEAST_CARD = 180;

/** Such a list has its own price, or a session that is paid for already. The questions would lead out of both. */
const isForDeal = (opened: OpenedList) =>
  Boolean(
    opened.transferredAppointmentId ||
    opened.organizationId ||
    opened.isOffer50Discount ||
    opened.insuranceData,
  );

/** Ten more consultants have passed, and none was the right one. */
export const helpAbove = (index: number, clinic?: ClinicOfList) =>
  index > 0 && index % 10 === 0 ? <CannotFindConsultant clinic={clinic} /> : null;

/** The scrolling part of every list: consultants in one or two columns, page after page. */
export function ConsultantRows(props: ConsultantRowsProps) {
  const { list, opened = {}, choices, typed = '', offersHelp = false, hideFooter = false } = props;
  const { transferredAppointmentId, companyId, isOffer50Discount, organizationId } = opened;
  const { WhiteSurface: backgroundColor } = useColors();
  const rows = useReturnToTop(typed + (list.searchId ?? ''));
  useFreshTimes(list);
  const problem = useSheet();
  const { open } = problem;
  const card = {
    transferredAppointmentId,
    companyId,
    isOffer50Discount,
    organizationId,
    ...beginningOf(choices?.selectedTimeSlots ?? []),
    setShowErrorModal: () => open(),
  };
  const clinic = opened.mainClinics || opened.subClinics ? opened : undefined;
  const frame = [styles.frame, { backgroundColor }];

  return (
    <>
      <PagedList
        animated
        hideIndicator
        inColumns
        initialNumToRender={Math.ceil(currentWindow().height / LEAST_CARD)}
        ref={rows}
        pages={list}
        renderItem={({ item }) => <ConsultantCard item={item} {...card} />}
        renderAbove={offersHelp && !isForDeal(opened) ? (index) => helpAbove(index, clinic) : undefined}
        lineStyle={frame}
        endingStyle={frame}
        placeholder={<LoadingConsultants />}
        empty={props.empty ?? <EmptyComponent choices={choices} />}
        room={hideFooter ? 88 : 104}
        ListHeaderComponent={props.header}
        {...props.headerFrame}
        onScroll={props.onScroll}
        scrollEventThrottle={16}
        // By keyboard the focus would otherwise go up behind the header.
        style={[styles.list, { scrollPaddingTop: props.headerRoom } as object]}
      />
      <ErrorWindow state={problem} message={strings.errorWhenLoadingConsultant} />
    </>
  );
}

const styles = StyleSheet.create({
  list: { flex: 1 },
  frame: { paddingHorizontal: widthWithFloor(16) },
});
