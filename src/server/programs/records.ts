import { asFlag, asList, asLocalText, asNumber, asRecord, asText, type LocalText } from '@/server/app-types';
import { type Goal, readGoal } from '@/server/app-types/goal';
import { type ConsultantRecord, readConsultant } from '@/server/consultants';
import { type MilestoneRecord, readMilestones } from './milestone-record';

/** A program, whichever request gave it. A text that the server sends in one language stands for both. */
export type ProgramRecord = {
  _id: string;
  name: LocalText;
  /** Despite its name, this is the description itself. */
  description: { url: LocalText };
  /** `url` is a file under the server's assets. */
  image: { url: LocalText; blur_hash: LocalText };
  /** `url` is a file under the address of program videos. */
  video: { url: LocalText };
  price: number;
  oldPrice: number;
  /** Minutes of one session. */
  duration: number;
  mileStone: MilestoneRecord[];
  goals: Goal[];
  distinctSubscribersCount: number;
  hasTivraContent: boolean;
  isFav: boolean;
  consultant: ConsultantRecord | null;
};

/** A program that the patient has joined. Read alone, it has only the ids of `program` and `consultant`. */
export type ProgramSubscriptionRecord = {
  _id: string;
  program: ProgramRecord;
  programPrice: number;
  consultant: ConsultantRecord | null;
  mileStone: MilestoneRecord[];
  totalAppointmentsCount: number;
  finishedAppointmentsCount: number;
  /** The patient's stars, 0 before there are any. */
  rate: number;
};

/** A consultant who leads a program. There is a free seat while `currentUsage` is below `maxUsage`. */
export type ProgramConsultantEntry = {
  _id: string;
  consultant: ConsultantRecord;
  currentUsage: number;
  maxUsage: number;
};

/** A program that a consultant leads. */
export type AssignedProgram = { id: string; program: ProgramRecord };

/** A subscription that was read alone has ids in place of records. */
const unfolded = (value: unknown) => (typeof value === 'string' ? { _id: value } : value);
const readLeader = (value: unknown) => (value ? readConsultant(unfolded(value)) : null);

export function readProgram(value: unknown): ProgramRecord {
  const program = asRecord(value);
  const image = asRecord(program.image);
  return {
    ...program,
    _id: asText(program._id),
    name: asLocalText(program.name),
    description: { url: asLocalText(asRecord(program.description).url) },
    image: { url: asLocalText(image.url), blur_hash: asLocalText(image.blur_hash) },
    video: { url: asLocalText(asRecord(program.video).url) },
    price: asNumber(program.price),
    oldPrice: asNumber(program.oldPrice),
    duration: asNumber(program.duration),
    mileStone: readMilestones(program.mileStone),
    goals: asList(program.goals, readGoal),
    distinctSubscribersCount: asNumber(program.distinctSubscribersCount),
    hasTivraContent: asFlag(program.hasTivraContent),
    isFav: asFlag(program.isFav),
    consultant: readLeader(program.consultant),
  };
}

export function readSubscription(value: unknown): ProgramSubscriptionRecord {
  const subscription = asRecord(value);
  return {
    ...subscription,
    _id: asText(subscription._id),
    program: readProgram(unfolded(subscription.program)),
    programPrice: asNumber(subscription.programPrice),
    consultant: readLeader(subscription.consultant),
    mileStone: readMilestones(subscription.mileStone),
    totalAppointmentsCount: asNumber(subscription.totalAppointmentsCount),
    finishedAppointmentsCount: asNumber(subscription.finishedAppointmentsCount),
    rate: asNumber(subscription.rate),
  };
}

export function readProgramConsultant(value: unknown): ProgramConsultantEntry {
  const entry = asRecord(value);
  return {
    ...entry,
    _id: asText(entry._id),
    consultant: readConsultant(entry.consultant),
    currentUsage: asNumber(entry.currentUsage),
    maxUsage: asNumber(entry.maxUsage),
  };
}

export function readAssignedProgram(value: unknown): AssignedProgram {
  const entry = asRecord(value);
  return { ...entry, id: asText(entry.id) || asText(entry._id), program: readProgram(entry.program) };
}
