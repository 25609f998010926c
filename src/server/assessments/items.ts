import { type Fields } from '@/server/app-types';

/** The server's items, each with the name that the slice has for it. */
export const selfEsteemItems = {
  feelingSatisfied: 'statiffiedWithMyself',
  thinksIamNotGood: 'iAmNotGoodAtAll',
  hasNumberOfGoodQualities: 'numberOfGoodQualities',
  ableToDoThingsAsOthers: 'asWellAsMostOtherPeople',
  doNotHaveMuchToBeProudOf: 'haveMuchToBeProudOf',
  feelUseless: 'feelUselessAtTime',
  WishToRespectMyselfMore: 'moreRespectForMyself',
  personOfWorth: 'anEqualPlaneWithOthers',
  feelOfFailure: 'feelThatIAm_AFailure',
  positiveAttitudeTowardsMyself: 'positiveAttitudeTowardMyself',
  acceptToShareData: 'acceptToShareData',
};
/** The same for obsessions and compulsions. */
export const obsessionItems = {
  timeInObsessiveThoughts: 'timeOccupiedByObsessiveThoughts',
  ocdObjectionRateWithDailyActivities: 'obsessiveThoughtsInterfereWithYourWork_School_Social',
  obsessiveThoughtsRateWithStressAndWorry: 'distressDoYourThoughtsCauseYou',
  effortToFaceObsessiveThoughts: 'effortYouMakeToRresistThoughts',
  controlRateForObsessiveThoughts: 'controlOverYourObsessiveThoughts',
  timeInCompulsiveActions: 'timeSpendPerformingCompulsiveBehaviors',
  compulsiveActionsObjectionRateWithDailyActivities: 'compulsiveBehaviorsInterfereWithYourWorkSchoolSocial',
  stressAndWorryRateToDisableCompulsiveActions: 'preventedFromPperformingYourCompulsion',
  stressAndWorryRateToFaceCompulsiveActions: 'effortDoYouMakeToResistTheCompulsions',
  controlRateForCompulsiveActions: 'driveToPerformTheCompulsiveBehavior',
};

/** The server's words for how long obsessions and compulsions take in a day, from the shortest on. */
export const obsessionTimes = [
  'NOTHING',
  'REPEATABLE-LESS-THAN-ONE-HOUR',
  'NON-REPEATABLE-THREE-HOURS',
  'REPEATABLE-THREE-TO-EIGHT-HOURS',
  'REPEATABLE-MORE-THAN-EIGHT-HOURS',
] as const;
export const compulsionTimes = [
  'NOTHING',
  'LESS-THAN-ONE-HOUR',
  'REPEATABLE-ONE-TO-THREE-HOURS',
  'REPEATABLE-THREE-HOURS',
  'REPEATABLE-MORE-THAN-THREE-TO-EIGHT-HOURS',
] as const;

/** From the server's names to the slice's. */
export const renamed = (answers: Fields, names: Record<string, string>) =>
  Object.fromEntries(Object.entries(names).map(([server, slice]) => [slice, answers[server] ?? null]));

/** From the slice's names to the server's. */
export const forServer = (answers: Fields, names: Record<string, string>): Fields =>
  Object.fromEntries(Object.entries(names).map(([server, slice]) => [server, answers[slice]]));
