/*
 * Builds the messages for filling in the patient's profile, saving goals and deleting the account.
 * The deletion methods follow its steps: `deletionOpened`, then `deletionConfirmed`, then either
 * `accountDeleted` or `deletionFailed`. Nothing here enforces that order, so it rests with the
 * caller.
 */
import { type EventTable } from '../report';

export const patientProfileEvents = {
  questionsStarted: () => [
    ['engagement', 'Profile Filling Started'],
    ['recording', 'Profile Filling Started'],
    ['app', 'profileFillingStarted'],
    ['attribution', 'Profile_Filling_Started'],
    ['attribution', 'to_update_patient_profile'],
  ],
  questionsAnswered: ({
    birthYear,
    gender,
  }: {
    birthYear: string | number | null;
    gender: string | null;
  }) => {
    // Nulls are passed on, so an unanswered question still shows up as a key. The first two
    // messages carry no answers, only the fact that they were submitted.
    const properties = { 'Date of birth': birthYear, Gender: gender };
    return [
      ['product', 'personal_info_submitted'],
      ['attribution', 'personal_info_submitted'],
      ['engagement', 'Profile Filling Completed', properties],
      ['recording', 'Profile Filling Completed', { Date_of_birth: birthYear, Gender: gender }],
      ['app', 'profileFillingCompleted', properties],
      ['attribution', 'Profile_Filling_Completed', properties],
    ];
  },
  /** The ids or names of the goals as the record keeps them; none gives an empty text. */
  goalsSaved: ({ goals }: { goals: string[] | null }) => {
    // Two goals 'g1' and 'g2' give 'g1,g2'. For null, `?.` skips the join and `??` supplies the
    // empty text, which an empty list gives by itself.
    const properties = { Answers: goals?.join(',') ?? '' };
    return [
      ['attribution', 'goals_fullfilled'],
      ['engagement', 'Goal Added', properties],
      ['recording', 'Goal Added', properties],
      ['app', 'goalAdded', properties],
      ['attribution', 'Goal_Added', properties],
    ];
  },

  deletionOpened: () => [
    ['engagement', 'delete process started'],
    ['recording', 'delete process started'],
    ['app', 'deleteProcessStarted'],
    ['attribution', 'deleteProcessStarted'],
  ],
  // The only step of the deletion that carries the user's id, and product gets its message without
  // it.
  deletionConfirmed: ({ userId }: { userId: string }) => [
    ['engagement', 'delete account', { userId }],
    ['recording', 'delete account', { userId }],
    ['app', 'deleteAccount', { userId }],
    ['product', 'delete'],
  ],
  accountDeleted: () => [
    ['product', 'deactivate_account_success'],
    ['attribution', 'deactivate_account_success'],
  ],
  deletionFailed: () => [['product', 'deactivate_account_failed']],
} satisfies EventTable;
