/*
 * Builds the messages for a consultant's profile: shared, opened from a video, its stories and
 * highlights viewed, and the visit to the page itself. The entries of the table give lists of
 * messages, while the page gives a single name with its properties. The types add to the common
 * consultant only what each report needs.
 */
import { consultantLink } from '@/foundation/share-links';
import { type EventTable } from '../report';
import { consultantProperties, now, type ShownConsultant, underscored } from './properties';

type SharedConsultant = ShownConsultant & {
  speciality: string;
  /** The names of what the consultant treats. */
  subjects: string[];
  /** Price of 30 minutes. */
  cost: string | number;
  rating: number;
};

type VisitedConsultant = ShownConsultant & {
  /** Stands in for a missing `typeIdName`. */
  type: string;
  gender: string;
  acceptedDurationLabel: string;
  rating: number;
  totalRates: number;
};

type Highlight = { title?: string; consultantName?: string; consultantId?: string };

export const profileEvents = {
  // Attribution gets two events for one share, the first without properties. Product analytics has
  // its own, shorter set of keys, in which the subjects 'Sleep' and 'Stress' become
  // 'Sleep/Stress'.
  shared: (consultant: SharedConsultant) => {
    const properties = consultantProperties(consultant);
    return [
      ['attribution', 'Profile_Shared'],
      ['engagement', 'Consultant- Share button clicked', properties],
      ['recording', 'Consultant- Share button clicked', underscored(properties)],
      ['attribution', 'Consultant_Share_button_clicked', properties],
      [
        'product',
        'Profile Shared',
        {
          Type: consultant.typeIdName,
          'Consultant Type': consultant.speciality,
          'Consultant Specialization': consultant.subjects.join('/'),
          Price: consultant.cost,
          Rating: consultant.rating,
        },
      ],
    ];
  },
  openedFromVideo: ({
    consultantId,
    type,
    price,
  }: {
    consultantId: string;
    type: string;
    price: unknown;
  }) => [['product', 'Consultant profile Clicked', { consultantId, type, price }]],
  storyViewed: () => [['product', 'Story Viewed']],
  // All three are optional; a missing one stays in the message as undefined.
  highlightViewed: ({ title, consultantName, consultantId }: Highlight) => [
    [
      'product',
      'highlight Viewed',
      { 'Highlight title': title, 'Consultant Name': consultantName, 'Consultant Id': consultantId },
    ],
  ],
} satisfies EventTable;

/** A visit to a consultant's profile, for `recordPage`. */
export const consultantPage = (consultant: VisitedConsultant) => {
  // Read once, so `Time` and 'Date & Time' can't differ.
  const time = now();
  // An empty `typeIdName` falls back as well, not only a missing one. The result fills both type
  // keys.
  const type = consultant.typeIdName || consultant.type;
  // The cost is made a number: the text '250' goes out as 250, and a text that is no number as
  // NaN.
  const properties = {
    'consultant id': consultant._id,
    'Consultant Name': consultant.name,
    'Consultant gender': consultant.gender,
    'Consultant type': type,
    Time: time,
    Cost: Number(consultant.costValue),
    Type: type,
    Experience: consultant.experience,
    Language: consultant.acceptedLanguageLabel,
    URL: consultantLink(consultant._id),
    'Doctor image': consultant.profile_image,
    Duration: consultant.acceptedDurationLabel,
    'Date & Time': time,
    'rating value': consultant.rating,
    'rating number': consultant.totalRates,
  };
  // `as const` keeps this a pair of name and properties; without it the type would be an array of
  // either.
  return ['Consultant page', properties] as const;
};
