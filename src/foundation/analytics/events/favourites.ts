/*
 * Builds the messages for a consultant, a program or an event that was marked as a favourite. A
 * method makes its properties once and gives the same object to engagement, app and attribution,
 * while recording gets what `underscored` returns for it. For programs and events `now()` is read
 * during the call, so call the method at the moment of marking.
 */
import { type EventTable } from '../report';
import { consultantProperties, now, type ShownConsultant, underscored } from './properties';

type Priced = { name: string; cost: string | number };

/** Reported when a mark is set. Taking one off is not reported. */
export const favouriteEvents = {
  consultantMarked: (consultant: ShownConsultant) => {
    const properties = consultantProperties(consultant);
    return [
      ['engagement', 'Consultant- Favourite Marked', properties],
      ['recording', 'Consultant- Favourite Marked', underscored(properties)],
      ['app', 'consultantFavouriteMarked', properties],
      ['attribution', 'Consultant_Favourite_Marked', properties],
    ];
  },
  // Differs from `eventMarked` in its event names and in the key that holds the name. The cost
  // goes out as given, number or text.
  programMarked: ({ name, cost }: Priced) => {
    const properties = { Time: now(), Cost: cost, 'Program name': name };
    return [
      ['engagement', 'Program- Favourite Marked', properties],
      ['recording', 'Program- Favourite Marked', underscored(properties)],
      ['app', 'programFavouriteMarked', properties],
      ['attribution', 'Program_Favourite_Marked', properties],
    ];
  },
  eventMarked: ({ name, cost }: Priced) => {
    const properties = { Time: now(), Cost: cost, 'Event name': name };
    return [
      ['engagement', 'Event- Favourite Marked', properties],
      ['recording', 'Event- Favourite Marked', underscored(properties)],
      ['app', 'eventFavouriteMarked', properties],
      ['attribution', 'Event_Favourite_Marked', properties],
    ];
  },
} satisfies EventTable;
