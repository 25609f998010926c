import { NavigationRouteContext } from '@react-navigation/native';
import { use } from 'react';
import { type ConsultantCardItem } from '@/consultants/search';
import { PlainView } from '@/ui-kit/view/Plain';
import { CardFrame } from './CardFrame';
import { FreeTime } from './FreeTime';
import { useCardLook } from './look';
import { NotifyMe } from './NotifyMe';
import { Person } from './Person';
import { PriceLine } from './PriceLine';
import { reportClick } from './report-click';
import { useOpenProfile } from './use-open-profile';

export interface ConsultantCardProps {
  item: ConsultantCardItem;
  /** Called with true when the profile can't be fetched: the list then says so. */
  setShowErrorModal?: (show: boolean) => void;
  /** The appointment that is being moved to another consultant. */
  transferredAppointmentId?: string;
  /** The company whose consultants are listed. */
  companyId?: string;
  isOffer50Discount?: boolean;
  /** Called just before the profile opens. */
  onPress?: () => void;
  /** In the Plus list the membership pays, and a price would say nothing. */
  isHalvioPlusConsultantsList?: boolean;
}

/** The organisation whose employee opened the list. Cards also stand where there is no screen around them. */
const useOrganizationId = () =>
  (use(NavigationRouteContext)?.params as { organizationId?: string } | undefined)?.organizationId;

/** One consultant in a list: who it is, what 30 minutes cost, when there is time. */
export function ConsultantCard(props: ConsultantCardProps) {
  const { item, isHalvioPlusConsultantsList, ...opening } = props;
  const look = useCardLook();
  const organizationId = useOrganizationId();
  const { isOpening, open } = useOpenProfile({ ...opening, consultantId: item._id, organizationId });
  const press = () => {
    reportClick(item, organizationId);
    void open();
  };

  return (
    <CardFrame
      onPress={press}
      isBusy={isOpening}
      control={
        item.showNotify ? (
          <NotifyMe
            key={item._id}
            showNotify
            subscribed={item.subscribed}
            consultantId={item._id}
            style={look.reminder}
          />
        ) : null
      }
    >
      <Person item={item} />
      <PlainView style={look.bottom}>
        <PriceLine
          item={item}
          organizationId={organizationId}
          isIncluded={isHalvioPlusConsultantsList || item.showFreeSession}
        />
        <FreeTime item={item} />
      </PlainView>
    </CardFrame>
  );
}
