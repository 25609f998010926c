import { StyleSheet } from 'react-native';
import { recordedAs, report } from '@/foundation/analytics';
import { favouriteEvents } from '@/foundation/analytics/events/favourites';
import { noteRowGone } from '@/foundation/navigation/second-tap';
import { width } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { FavItemTypes, localText } from '@/server/app-types';
import { type ConsultantProfile } from '@/server/consultants';
import { type EventRecord } from '@/server/events';
import { type ProgramRecord } from '@/server/programs';
import { useGuestStep } from '@/shared/guest-step';
import { SvgMarkup } from '@/ui-kit/icons/SvgMarkup';
import { Touchable } from '@/ui-kit/view/Touchable';
import { redHeart, whiteHeart } from './icons';
import { useMark } from './use-mark';

interface AddEventProgramToFavActionProps {
  id: string;
  /** As the caches have it. The heart has no state of its own. */
  isFav: boolean;
  type: FavItemTypes;
  /** The program's or event's own record, depending on `type`. */
  program?: ProgramRecord;
  event?: EventRecord;
  consultant?: ConsultantProfile;
  /** Called when the mark couldn't be saved, and shows again what it was. */
  onError?: () => void;
  /** The heart stands in the list of favourites, where a press removes the item. */
  fromFavorite?: boolean;
  /** White, for pictures. */
  haveAnimated?: boolean;
  /** In points of the device. */
  size?: number;
  disabled?: boolean;
}

const SETTLED = 700;
const SETTLED_IN_FAVOURITES = 50;

const tags = {
  [FavItemTypes.consultant]: 'Consultant_Favourite_Marked',
  [FavItemTypes.program]: 'Program_Favourite_Marked',
  [FavItemTypes.events]: 'Event_Favourite_Marked',
} as const;

/** The heart of a consultant, a program or an event. */
export function AddEventProgramToFavAction(props: AddEventProgramToFavActionProps) {
  const { id, isFav, type, program, event, fromFavorite = false } = props;
  const mark = useMark(
    { itemType: type, itemId: id, record: program ?? event, isCounted: true },
    { wait: fromFavorite ? SETTLED_IN_FAVOURITES : SETTLED, onError: props.onError },
  );
  // `isWanted` is from the moment of the press: a guest may have signed in since, and have the item already.
  const press = useGuestStep((isWanted: boolean) => {
    if (fromFavorite) noteRowGone();
    if (mark(isWanted) && isWanted) reportMark(props);
  });
  const icons = props.haveAnimated ? whiteHeart : redHeart;
  const side = props.size ?? width(20);
  return (
    <Touchable
      {...recordedAs(tags[type])}
      onPress={() => press(!isFav)}
      disabled={props.disabled}
      activeOpacity={0.7}
      aria-label={isFav ? strings.removeFromFav : strings.addToFav}
      style={styles.target}
    >
      <SvgMarkup xml={isFav ? icons.filled : icons.empty} width={side} height={side} />
    </Touchable>
  );
}

function reportMark({ program, event, consultant }: AddEventProgramToFavActionProps) {
  if (program) {
    report(favouriteEvents.programMarked, { name: localText(program.name), cost: program.price });
  } else if (event) {
    report(favouriteEvents.eventMarked, { name: localText(event.titleV2), cost: event.cost });
  } else if (consultant) {
    report(favouriteEvents.consultantMarked, { ...consultant, name: localText(consultant.nameV2) });
  }
}

const styles = StyleSheet.create({
  target: {
    width: width(35),
    height: width(35),
    borderRadius: width(35) / 2,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
