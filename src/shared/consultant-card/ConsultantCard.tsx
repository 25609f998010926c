import { report } from '@/foundation/analytics';
import { consultantEvents } from '@/foundation/analytics/events/consultants';
import { strings } from '@/foundation/strings';
import { useNoLoginUser } from '@/server/account';
import { availabilityIcon } from '@/ui-kit/icons/schedule';
import { RowIcon } from '@/ui-kit/icons/RowIcon';
import { PlainText, PlainView } from '@/ui-kit/view/Plain';
import { type ConsultantCardItem } from './card-item';
import { CardFrame } from './CardFrame';
import { useCardStyles } from './card-styles';
import { NotifyMe } from './NotifyMe';
import { Person } from './Person';
import { PriceLine } from './PriceLine';
import { useOpenProfile } from './use-open-profile';

export interface ConsultantCardProps {
  item: ConsultantCardItem;
  /** Called with true when the profile can't be loaded, so that the list can say so. */
  setShowErrorModal?: (show: boolean) => void;
  /** The appointment that is being moved to another consultant. */
  transferredAppointmentId?: string;
  /** The company whose consultants are listed. */
  companyId?: string;
  isOffer50Discount?: boolean;
  /** The organisation whose employee looks for a consultant: it has prices of its own. */
  organizationId?: string;
  /** The day that the patient looks for, and the minute of it. */
  selectedDay?: string;
  selectedSlot?: number;
  /** Called just before the profile opens. */
  onPress?: () => void;
  /** In the Plus list the membership pays, so there is no price. */
  isHalvioPlusConsultantsList?: boolean;
}

/** One consultant in a list: their name, what 30 minutes cost, and when they have time. */
export function ConsultantCard(props: ConsultantCardProps) {
  const { item, isHalvioPlusConsultantsList, organizationId, ...opening } = props;
  const look = useCardStyles();
  const paidByCompany = opening.companyId ? strings.paidByCompany : undefined;
  const paid = opening.transferredAppointmentId ? strings.alreadyPaid : paidByCompany;
  const { isOpening, open } = useOpenProfile({ ...opening, consultantId: item._id, organizationId });
  const press = () => {
    const price = organizationId ? item.employeeCost : item.cost;
    report(consultantEvents.cardPressed, { ...item, price, organizationId });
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
          paid={paid}
          isIncluded={isHalvioPlusConsultantsList || (!organizationId && item.showFreeSession)}
        />
        <FreeTime item={item} />
      </PlainView>
    </CardFrame>
  );
}

/** The next free time. Patients who can't book see the reminder in its place, and guests the reason. */
export function FreeTime({ item }: { item: ConsultantCardItem }) {
  const look = useCardStyles();
  if (item.showNotify) return <NoTime text={item.nearestIdleTime} />;
  return (
    <PlainView style={look.time}>
      <RowIcon icon={availabilityIcon} size={16} color="BlueBase" />
      <PlainText style={look.timeText}>{item.nearestIdleTime.trim()}</PlainText>
    </PlainView>
  );
}

function NoTime({ text }: { text: string }) {
  const look = useCardStyles();
  const isGuest = useNoLoginUser();
  return isGuest ? <PlainText style={look.unit}>{text}</PlainText> : null;
}
