import { type ReactElement, type Ref } from 'react';
import { StyleSheet, type ViewStyle } from 'react-native';
import { ConsultantCard, type ConsultantCardProps } from '@/shared/consultant-card/ConsultantCard';
import { type ConsultantCardItem } from '@/shared/consultant-card/card-item';
import { type ClinicOfList } from '@/matching/routes';
import { widthWithFloor } from '@/foundation/sizing';
import { useColors } from '@/foundation/theme';
import { currentWindow } from '@/platform/window';
import { type ListHandle } from '@/ui-kit/lists/list-types';
import { PagedList, type PagedListProps, type Pages } from '@/ui-kit/lists/PagedList';
import { useModalState } from '@/ui-kit/sheets/use-modal-state';
import { CannotFindConsultant } from './CannotFindConsultant';
import { EmptyComponent } from './EmptyComponent';
import { LoadingConsultants } from './LoadingConsultants';
import { ProfileErrorSheet } from './ProfileErrorSheet';

/** What all cards of a list are told. */
export type CardSettings = Omit<ConsultantCardProps, 'item'>;

interface ConsultantRowsProps {
  list: Pages<ConsultantCardItem>;
  card?: Omit<CardSettings, 'setShowErrorModal'>;
  /** Offers the matching questions after every tenth consultant. */
  offersHelp?: boolean;
  /** Whose consultants these are. It has questions of its own. */
  clinic?: ClinicOfList;
  /** Nothing floats over the bottom of the list. */
  hideFooter?: boolean;
  /** Scrolls with the rows unless its frame is held. */
  header?: ReactElement;
  headerFrameStyle?: ViewStyle;
  /** How much of the rows the header can lie over when they are scrolled. */
  headerRoom?: number;
  onScroll?: PagedListProps<unknown>['onScroll'];
  /** What stands in the place of rows when nobody is found. */
  empty?: ReactElement;
  ref?: Ref<ListHandle>;
}

/** Points. As many cards as fill the window are drawn at once, the others right after them. */
const LEAST_CARD = 180;

/** Ten more consultants have passed, and none was the right one. */
export const helpAbove = (index: number, clinic?: ClinicOfList) =>
  index > 0 && index % 10 === 0 ? <CannotFindConsultant clinic={clinic} /> : null;

/** The scrolling part of every list: consultants in one or two columns, page after page. */
export function ConsultantRows(props: ConsultantRowsProps) {
  const { list, card, offersHelp = false, clinic, hideFooter = false, header, empty, ref } = props;
  const { WhiteSurface: backgroundColor } = useColors();
  const errorModal = useModalState();
  const { onShow } = errorModal;
  const settings = { ...card, setShowErrorModal: onShow };
  const frame = [styles.frame, { backgroundColor }];

  return (
    <>
      <PagedList
        animated
        hideIndicator
        inColumns
        initialNumToRender={Math.ceil(currentWindow().height / LEAST_CARD)}
        ref={ref}
        pages={list}
        renderItem={({ item }) => <ConsultantCard item={item} {...settings} />}
        renderAbove={offersHelp ? (index) => helpAbove(index, clinic) : undefined}
        lineStyle={frame}
        endingStyle={frame}
        placeholder={<LoadingConsultants />}
        empty={empty ?? <EmptyComponent />}
        room={hideFooter ? 88 : 104}
        ListHeaderComponent={header}
        ListHeaderComponentStyle={props.headerFrameStyle}
        onScroll={props.onScroll}
        scrollEventThrottle={16}
        keyboardShouldPersistTaps="handled"
        // Whoever goes up by keyboard finds what has the focus below the header, not behind it.
        style={[styles.list, { scrollPaddingTop: props.headerRoom } as object]}
      />
      <ProfileErrorSheet modal={errorModal} />
    </>
  );
}

const styles = StyleSheet.create({
  list: { flex: 1 },
  frame: { paddingHorizontal: widthWithFloor(16) },
});
