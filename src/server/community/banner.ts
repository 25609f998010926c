import { asNumber, asRecord, asText } from '@/server/app-types';
import { type ShownCourse } from '@/server/courses';
import { shownCourse } from '@/server/courses/course-texts';
import { readCourse } from '@/server/courses/records';
import { type EventRecord } from '@/server/events';
import { readEvent } from '@/server/events/records';
import { type ProgramDetails, programDetails } from '@/server/programs/program-texts';
import { readProgram } from '@/server/programs/records';

/** What a banner of the community leads to: a course, event or program, or an offer that is a picture. */
export type CommunityBannerRecord = {
  _id: string;
  type: string;
  course?: ShownCourse;
  event?: EventRecord;
  program?: ProgramDetails & { ratesCount: number };
  /** The file of the picture, and its preview. */
  image: string;
  blurHash: string;
};

/** A community banner in the current language. */
export function localBanner(value: unknown): CommunityBannerRecord {
  const { _id, type, course, event, program, image, blurHash } = asRecord(value);
  return {
    _id: asText(_id),
    type: asText(type),
    ...(type === 'course' && { course: shownCourse(readCourse(course)) }),
    ...(type === 'event' && { event: readEvent(event) }),
    ...(type === 'program' && {
      program: {
        ...programDetails(readProgram(program)),
        ratesCount: asNumber(asRecord(program).ratesCount),
      },
    }),
    image: asText(image),
    blurHash: asText(blurHash),
  };
}
