/*
 * Turns what a patient does in the consultant list into messages, each a service, an event name
 * and, for some, properties. Nothing is sent here: a method only returns its list to the caller.
 * Both filter methods go through `filtered`, and `cardPressed` builds one summary that four
 * services share. `satisfies EventTable` checks the table's shape yet keeps the exact argument
 * type of each method for callers.
 */
import { consultantLink } from '@/foundation/share-links';
import { type EventTable, type ServiceMessage } from '../report';
import { underscored } from './properties';

/** A card as it stood in the list. */
type Card = {
  _id: string;
  displayName: string;
  typeName: string;
  nearestIdleTime: string;
  gender: string;
  showNotify: boolean;
  profile_image: string;
  totalRates: number;
  /** What the card asks for, which an organization's employees read too. */
  price?: string | number;
  organizationId?: string;
};

/**
 * The computed key makes `name` the property's own label, so a `day` of 5 becomes `{ 'Date
 * Entered': 5 }`. The declared return type matters: without it the tuples would widen to arrays of
 * mixed values.
 */
const filtered = (name: 'Date Entered' | 'Feelings chosen', value: unknown): ServiceMessage[] => {
  const named = { [name]: value };
  return [
    ['engagement', 'Filter Applied - Counselling', named],
    ['recording', 'Filter Applied - Counselling', underscored(named)],
    ['app', 'filterAppliedCounselling', underscored(named)],
    ['attribution', 'Filter_Applied_Counselling', named],
  ];
};

export const consultantEvents = {
  searched: ({ text }: { text: string }) => [
    ['engagement', 'Consultant Searched', { text }],
    ['recording', 'Consultant Searched', { text }],
    ['app', 'consultantSearched', { text }],
    ['attribution', 'Consultant_Searched', { text }],
  ],
  filteredByDay: ({ day }: { day: Date | number | string }) => filtered('Date Entered', day),
  filteredByFeeling: ({ name }: { name: string }) => filtered('Feelings chosen', name),
  subcategoryChosen: () => [
    [
      'product',
      'Consutlants Filter Applied',
      { Type: '', 'Consultant Type': '', 'Consultant Specialization': '' },
    ],
  ],
  sorted: ({ by }: { by: 'cost' | 'rate' }) => [
    ['product', 'Consutlants Sorting Applied', { 'Sorted by': by }],
  ],
  // The direction is a property for support but part of the event name for the app: true gives
  // 'lowestFees' and 'filterByLowestSalary', false the two highest ones.
  orderConfirmed: ({ isLowestFirst }: { isLowestFirst: boolean }) => [
    ['support', 'consultantFilter', { type: isLowestFirst ? 'lowestFees' : 'highestFees' }],
    ['app', isLowestFirst ? 'filterByLowestSalary' : 'filterByHighestSalary'],
  ],
  cardPressed: (card: Card) => {
    // An absent `price` or `organizationId` stays in as a key with an undefined value. `product`
    // doesn't get this summary but a shorter record under its own keys.
    const summary = {
      'Consultant Name': card.displayName,
      'Consultant type': card.typeName,
      Availability: card.nearestIdleTime,
      Cost: card.price,
      organizationId: card.organizationId,
      URL: consultantLink(card._id),
      Gender: card.gender,
      'Notify me': card.showNotify,
      'Doctor image': card.profile_image,
      'Specialist type': card.typeName,
      'rating number': card.totalRates,
    };
    return [
      [
        'product',
        'Consultant profile Clicked',
        {
          consultantId: card._id,
          type: card.typeName,
          price: card.price,
          organizationId: card.organizationId,
        },
      ],
      ['engagement', 'Consultant Clicked', summary],
      ['recording', 'Consultant Clicked', underscored(summary)],
      ['app', 'consultantClicked', summary],
      ['attribution', 'Consultant_Clicked', summary],
    ];
  },
  /** A profile had to be fetched before it could open. Opening one from the cache isn't reported. */
  profileFetched: () => [['support', 'viewConsultantProfile']],
} satisfies EventTable;
