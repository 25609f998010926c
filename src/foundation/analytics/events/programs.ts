/*
 * Builds the messages for programs, from the list and its cards to joining, watching and rating,
 * and the record of the program page. Links come from `programLink` and `shareLink`, and times
 * from `now()` at the moment of the call. Methods return their lists without sending them, while
 * `programPage` returns a name with its properties for a different reporter. Some entries of a
 * list can be `false` in place of a message.
 */
import { programLink, shareLink } from '@/foundation/share-links';
import { type EventTable } from '../report';
import { now, underscored } from './properties';

type Card = {
  /** For a program that was joined, the id of the subscription. */
  _id: string;
  name: string;
  /** The card stands in a treatment plan's banner. */
  isFromPlanBanner?: boolean;
};

type Program = {
  _id: string;
  name: string;
  /** The full price, for members too. */
  price: number;
  /** Minutes of one session. */
  duration: number;
};

export const programEvents = {
  /** Of all programs, or of those that the patient has joined. */
  listSeen: ({ isMyProgram }: { isMyProgram: boolean }) => {
    // One text under two keys, 'Status' and 'Program Status', so both have to change together.
    const status = isMyProgram ? 'my program' : 'All program';
    const properties = { Status: status, 'Program Status': status, URL: shareLink('programs/all') };
    return [
      ['engagement', 'Programs Viewed', properties],
      ['recording', 'Programs Viewed', underscored(properties)],
      ['app', 'programsViewed', properties],
      ['attribution', 'Programs_Viewed', properties],
    ];
  },
  // The default turns a missing flag into `false`, so the three banner entries are then `false`
  // and four messages remain. From a plan's banner all seven are there.
  cardPressed: ({ _id, name, isFromPlanBanner = false }: Card) => [
    ['engagement', 'View program details', { ProgramId: _id }],
    ['recording', 'View program details', { ProgramId: _id }],
    ['app', 'programsViewedDetails', { ProgramId: _id }],
    isFromPlanBanner && ['engagement', 'Programs by consultant clicked', { ProgramId: _id }],
    isFromPlanBanner && ['recording', 'Programs by consultant clicked', { ProgramId: _id }],
    isFromPlanBanner && ['app', 'programsByConsultantClicked', { ProgramId: _id }],
    ['product', 'Programs viewed', { title: name }],
  ],
  /** A program that the patient has joined. */
  joinedPressed: ({ title, consultantName }: { title: string; consultantName?: string }) => [
    ['product', 'Programs viewed', { title, 'Consultant name': consultantName }],
  ],
  // Takes the price under its own name but reports it as 'Cost', the key that `joinPressed` and
  // `programPage` use too.
  shared: ({ name, price }: Pick<Program, 'name' | 'price'>) => {
    const properties = { Time: now(), Cost: price, 'Program name': name };
    return [
      ['engagement', 'Program- Share button clicked', properties],
      ['recording', 'Program- Share button clicked', underscored(properties)],
      ['app', 'programShareButtonClicked', properties],
      ['attribution', 'Program_Share_button_clicked', properties],
    ];
  },
  // Product gets two messages, one with a common name and one by language: for Arabic
  // 'Start_Join_Program' and 'Start_Join_Program_AR'. The id is encoded for the link, so an id
  // such as 'a/b' becomes 'a%2Fb' and can't add a step to the path.
  joinPressed: ({ _id, name, price, duration, isArabic }: Program & { isArabic: boolean }) => {
    const properties = {
      'Program Name': name,
      Cost: price,
      URL: shareLink(`programs/${encodeURIComponent(_id)}`),
    };
    // Built field by field to keep `isArabic`, and whatever else the caller's object holds, out of
    // the report.
    const program = { _id, name, price, duration };
    return [
      ['engagement', 'Program - Join Now', properties],
      ['recording', 'Program - Join Now', underscored(properties)],
      ['app', 'programJoinNow', properties],
      ['attribution', 'Program_Join_Now', properties],
      ['product', 'Start_Join_Program', { program }],
      ['product', `Start_Join_Program_${isArabic ? 'AR' : 'EN'}`, { program }],
    ];
  },
  /** The last step before checkout. */
  timeChosen: ({ consultantType, consultantName }: { consultantType: string; consultantName: string }) => [
    [
      'product',
      'Create Session Clicked',
      { appointment_type: 'programs', councelor_type: consultantType, councelor_name: consultantName },
    ],
  ],
  // Carries no id or title, so these messages alone don't say which program's video was started.
  // The same goes for `videoEnded`.
  videoStarted: () => [
    ['engagement', 'Start video program'],
    ['recording', 'Start video program'],
    ['app', 'startVideoProgram'],
  ],
  videoEnded: () => [
    ['engagement', 'End video program'],
    ['recording', 'End video program'],
    ['app', 'endVideoProgram'],
  ],
  rated: () => [['attribution', 'rating_submitted']],
} satisfies EventTable;

/** For `recordPage`. */
export const programPage = ({ _id, name, price, duration }: Program) =>
  [
    'Program page',
    {
      Duration: duration,
      URL: programLink(_id),
      'Date & Time': now(),
      Cost: price,
      'program name': name,
      'program id': _id,
    },
  ] as const;
