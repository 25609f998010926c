/*
 * Shapes program records for the screen of one program and for the cards of a list. `programItem`
 * tells a joined program from one on offer, and both kinds go through `cardOf`, so one list can
 * hold either. Stages and count labels are worded when a function is called, so the result has to
 * be made again after a change of language.
 */
import { envConfig } from '@/foundation/env-config';
import { strings } from '@/foundation/strings';
import { localText } from '@/server/app-types';
import { shownGoal } from '@/server/app-types/goal';
import { type ConsultantRecord, pictureAddress } from '@/server/consultants';
import {
  getMeditationsLabel,
  getMilestonesLabel,
  getQuizzesLabel,
  getSessionsLabel,
  modifyMilestones,
} from './milestones';
import { type ProgramConsultantEntry, type ProgramRecord, type ProgramSubscriptionRecord } from './records';

const pictureOf = ({ image }: ProgramRecord) => pictureAddress(localText(image.url)) || null;
/**
 * Without a file there must be null, because the path alone would look like the address of a film.
 */
const videoOf = ({ video }: ProgramRecord) => {
  const file = localText(video.url);
  return file ? envConfig.PROGRAM_VIDEO_PATH + file : null;
};

/** What the screen of one program shows. */
export const programDetails = (program: ProgramRecord) => ({
  ...program,
  name: localText(program.name),
  description: { url: localText(program.description.url) },
  goals: program.goals.map(shownGoal),
  mileStone: modifyMilestones(program.mileStone),
  imageUri: pictureOf(program),
  blurhash: localText(program.image.blur_hash),
  videoUri: videoOf(program),
  mileStonesLabel: getMilestonesLabel(program.mileStone),
  sessionsLabel: getSessionsLabel(program.mileStone),
  quizzesLabel: getQuizzesLabel(program.mileStone),
  meditationsLabel: getMeditationsLabel(program.mileStone),
});

export type ProgramDetails = ReturnType<typeof programDetails>;

const leaderOf = (consultant: ConsultantRecord | null) =>
  consultant && {
    ...consultant,
    name: localText(consultant.nameV2),
    image: pictureAddress(consultant.profile_image),
  };

/**
 * Name and picture come from `program`, but id, stages and consultant from `entry`. For a joined
 * program `entry` is the subscription, so `_id` and `key` are the subscription's id, and
 * `programId` is the one to use for requests about the program.
 */
const cardOf = (
  program: ProgramRecord,
  entry: Pick<ProgramRecord, '_id' | 'mileStone' | 'consultant'>,
  price: number,
) => ({
  _id: entry._id,
  key: entry._id,
  program,
  programId: program._id,
  image: pictureOf(program),
  blurhash: localText(program.image.blur_hash),
  name: localText(program.name),
  priceLabel: `${price}${strings.ryal}`,
  mileStonesLabel: getMilestonesLabel(entry.mileStone),
  mileStone: modifyMilestones(entry.mileStone),
  consultant: leaderOf(entry.consultant),
});

/** A program in a list: `program` is its record. */
export type ProgramCardItem = ReturnType<typeof cardOf> & {
  isMyProgram: boolean;
  isFav: boolean;
  /**
   * Null for a program on offer, otherwise the same id as `_id`.
   */
  programSubscriptionId: string | null;
  /** How much of a joined program is done, in whole percent. */
  progress: number;
  /** Only programs that can still be joined play their film in a list. */
  videoUri: string | null;
};

const offered = (program: ProgramRecord): ProgramCardItem => ({
  ...cardOf(program, program, program.price),
  isMyProgram: false,
  isFav: program.isFav,
  programSubscriptionId: null,
  progress: 0,
  videoUri: videoOf(program),
});

/**
 * The price is the one kept in the subscription, which may differ from the program's present
 * price. With 3 of 5 sessions finished the progress is 60; a total of 0 gives 0 and not NaN.
 */
function joined(subscription: ProgramSubscriptionRecord): ProgramCardItem {
  const {
    program,
    programPrice,
    finishedAppointmentsCount: done,
    totalAppointmentsCount: all,
  } = subscription;
  return {
    ...cardOf(program, subscription, programPrice),
    isMyProgram: true,
    isFav: false,
    programSubscriptionId: subscription._id,
    progress: all ? Math.round((done * 100) / all) : 0,
    videoUri: null,
  };
}

/**
 * The key alone decides, whatever its value. `readSubscription` sets `program` on every
 * subscription, so a program record must not have a key of that name.
 */
export const programItem = (entry: ProgramRecord | ProgramSubscriptionRecord) =>
  'program' in entry ? joined(entry) : offered(entry);

/**
 * The seat counts and the entry's own id pass through unchanged; only the consultant gets an
 * address for the picture and texts in one language.
 */
export const shownProgramConsultant = ({ consultant, ...entry }: ProgramConsultantEntry) => ({
  ...entry,
  consultant: {
    ...consultant,
    profile_image: pictureAddress(consultant.profile_image),
    typeName: localText(consultant.typeId.name),
    aboutMe: localText(consultant.aboutMeV2),
    name: localText(consultant.nameV2),
  },
});
