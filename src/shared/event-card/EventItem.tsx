import { StyleSheet, View } from 'react-native';
import { report } from '@/foundation/analytics';
import { meetingEvents } from '@/foundation/analytics/events/meetings';
import { useRtl } from '@/foundation/language';
import { across, down } from '@/foundation/look';
import { navigate } from '@/foundation/navigation';
import { height, width } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { formatDate } from '@/foundation/text';
import { FadeIn } from '@/platform/motion';
import { FavItemTypes, localText } from '@/server/app-types';
import { pictureAddress } from '@/server/consultants';
import { type EventRecord, seatsLeft } from '@/server/events';
import { Discount, Fact } from '@/shared/card-facts';
import { AddEventProgramToFavAction } from '@/shared/favourites/AddEventProgramToFavAction';
import { ErrorWindow } from '@/ui-kit/sheets/ErrorWindow';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { ImageWithBlurhash } from '@/ui-kit/images/ImageWithBlurhash';
import { useSheet } from '@/ui-kit/sheets/use-sheet';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { Touchable } from '@/ui-kit/view/Touchable';
import { VariantView } from '@/ui-kit/view/VariantView';
import { eventPicture } from './event-picture';
import { EventPrice } from './EventPrice';
import { numberOfSeatsGroupTherapy, recordedEventSvg, upComingEventSvg, withCertificateSvg } from './icons';
import { type EventTab } from './tab-order';

interface EventItemProps {
  item: EventRecord;
  /** The tab that the card stands in, which the details are opened with. See `tabOrderOf`. */
  tabOrder: EventTab;
  /** The card stands in the list of favourites. */
  fromFavorite?: boolean;
  noFavoriteButton?: boolean;
}

/** An event or a support group in a list. */
export function EventItem({ item, tabOrder, fromFavorite, noFavoriteButton = false }: EventItemProps) {
  const rtl = useRtl();
  const problem = useSheet();
  const hosts = item.consultants.length
    ? item.consultants.map(({ nameV2, name }) => localText(nameV2) || name).join(rtl ? '، ' : ', ')
    : localText(item.trainerInfoV2.name);

  const open = () => {
    if (item.eventType === 'groupMonitoring') reportGroup(item);
    navigate('mettingdetails', { eventItem: item, eventType: tabOrder });
  };

  return (
    <FadeIn duration={300} style={styles.place}>
      <VariantView variant="WhiteBase" borderVariant="Gray03" style={styles.card}>
        <Touchable onPress={open} activeOpacity={1} style={styles.content}>
          <ImageWithBlurhash
            imageUri={eventPicture(item.image)}
            blurhash={item.image_hash}
            resizeMode="cover"
            imageStyle={styles.picture}
          />
          <VariantView borderVariant="Gray03" style={styles.title}>
            <Row alignItems="center">
              <View style={styles.words}>
                <AppText look="subject" numberOfLines={2}>
                  {localText(item.titleV2)}
                </AppText>
                {hosts ? (
                  <AppText look="note" variant="GrayBase" numberOfLines={1} style={styles.hosts}>
                    {`${strings.HostBy} `}
                    <AppText look="note" strong variant="GrayBase">
                      {hosts}
                    </AppText>
                  </AppText>
                ) : null}
              </View>
              {noFavoriteButton ? null : <View style={styles.heartRoom} />}
            </Row>
          </VariantView>
          <Row alignItems="center" justifyContent="space-between" style={styles.facts}>
            <Row alignItems="center" style={styles.notes}>
              {item.certificate ? <Fact icon={withCertificateSvg} text={strings.includeCertificate} /> : null}
              <Seats item={item} tabOrder={tabOrder} />
            </Row>
            <EventPrice item={item} />
          </Row>
          <Time item={item} tabOrder={tabOrder} />
          <Discount price={item.cost} oldPrice={item.oldCost} place={{ left: across.close }} />
        </Touchable>
        {noFavoriteButton ? null : (
          <View style={[styles.heart, rtl ? { left: across.close } : { right: across.close }]}>
            <AddEventProgramToFavAction
              id={item._id}
              isFav={item.isFav}
              type={FavItemTypes.events}
              event={item}
              fromFavorite={fromFavorite}
              onError={problem.open}
            />
          </View>
        )}
      </VariantView>
      <ErrorWindow state={problem} message={strings.someThingWentWrong} />
    </FadeIn>
  );
}

function reportGroup({ consultants: [host], titleV2, cost }: EventRecord) {
  report(meetingEvents.supportGroupPressed, {
    title: localText(titleV2),
    cost,
    consultantName: host?.name,
    speciality: host?.speciality,
    consultantImage: host && pictureAddress(host.profile_image),
  });
}

/** The free seats of a support group that can still be joined. */
function Seats({ item, tabOrder }: Pick<EventItemProps, 'item' | 'tabOrder'>) {
  const left = seatsLeft(item);
  const isOpen = item.eventType === 'groupMonitoring' && tabOrder === 1 && !item.isSubscribed;
  if (left === undefined || !isOpen) return null;
  return (
    <Fact
      icon={numberOfSeatsGroupTherapy}
      text={left ? `${left} ${strings.seatsLeft}` : strings.noSeatsLeft}
    />
  );
}

function Time({ item: { eventDate, eventTime }, tabOrder }: Pick<EventItemProps, 'item' | 'tabOrder'>) {
  const isRecorded = tabOrder === 2;
  if (!isRecorded && !(eventDate.startDate && eventTime.startTime)) return null;
  return (
    <Row variant="WhiteBase" alignItems="center" style={styles.time}>
      <AppIcon icon={isRecorded ? recordedEventSvg : upComingEventSvg} size={16} />
      <AppText look="tiny" strong>
        {isRecorded ? strings.recordedMeetings : formatDate(eventDate.startDate, 'DD MMM YYYY')}
      </AppText>
    </Row>
  );
}

const PICTURE = height(150);
const TITLE = height(84);

const styles = StyleSheet.create({
  place: { marginTop: down.edge },
  card: { borderWidth: 1, borderRadius: 10 },
  content: { borderRadius: 9 },
  picture: { height: PICTURE, borderTopLeftRadius: 9, borderTopRightRadius: 9 },
  title: {
    minHeight: TITLE,
    justifyContent: 'center',
    paddingHorizontal: across.edge,
    paddingVertical: down.close,
    borderBottomWidth: 1,
  },
  words: { flex: 1 },
  hosts: { marginTop: down.tight },
  heartRoom: { width: width(32) },
  heart: { position: 'absolute', top: PICTURE, height: TITLE, justifyContent: 'center' },
  facts: { minHeight: height(52), paddingHorizontal: across.edge, paddingVertical: down.near },
  notes: { flexShrink: 1, flexWrap: 'wrap', gap: across.near },
  time: {
    position: 'absolute',
    top: down.close,
    right: across.close,
    gap: across.tight,
    paddingHorizontal: across.close,
    paddingVertical: down.tight,
    borderRadius: 24,
  },
});
