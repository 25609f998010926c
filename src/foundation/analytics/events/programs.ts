import { type EventTable } from '../report';

type Card = {
  /** Of a program that was joined, the subscription's. */
  _id: string;
  name: string;
  /** The card stands in a treatment plan's banner. */
  isFromPlanBanner?: boolean;
};

export const programEvents = {
  cardPressed: ({ _id, name, isFromPlanBanner = false }: Card) => [
    ['engagement', 'View program details', { ProgramId: _id }],
    ['recording', 'View program details', { ProgramId: _id }],
    ['app', 'programsViewedDetails', { ProgramId: _id }],
    isFromPlanBanner && ['engagement', 'Programs by consultant clicked', { ProgramId: _id }],
    isFromPlanBanner && ['recording', 'Programs by consultant clicked', { ProgramId: _id }],
    isFromPlanBanner && ['app', 'programsByConsultantClicked', { ProgramId: _id }],
    ['product', 'Programs viewed', { title: name }],
  ],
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
