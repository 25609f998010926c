import { localText } from '@/server/app-types';
import { shownGoal } from '@/server/app-types/goal';
import { type ConsultantRecord, pictureAddress } from '@/server/consultants';
import { type CourseRecord } from './records';

const fileOf = (name: string) => pictureAddress(name) || null;

/** Authors with a profile keep their record, and with it the id that opens it. */
const author = (consultant: ConsultantRecord) => ({
  ...consultant,
  imageUrl: fileOf(consultant.profile_image),
  imageBlurHash: consultant.profile_image_hash,
  name: localText(consultant.nameV2),
  position: localText(consultant.typeId.name),
});

export type CourseAuthor = Pick<ReturnType<typeof author>, 'imageUrl' | 'name' | 'position'> &
  Partial<ReturnType<typeof author>>;

function authorsOf({ createdByConsultants, createdByConsultantsInfo }: CourseRecord): CourseAuthor[] {
  const others = createdByConsultantsInfo.map((info) => ({
    imageUrl: fileOf(info.imageUrl),
    name: localText(info.name),
    position: localText(info.position),
  }));
  return [...createdByConsultants.map(author), ...others];
}

/** A course in the current language. A video's title stays in both: it is handed on to the player. */
export const shownCourse = (course: CourseRecord) => ({
  ...course,
  title: localText(course.title),
  description: localText(course.description),
  goals: course.goals.map(shownGoal),
  sections: course.sections.map((section) => ({
    ...section,
    title: localText(section.title),
    videos: section.videos.map((video) => ({ ...video, thumbnailUrl: fileOf(video.thumbnailUrl) })),
  })),
  bannerVideoUrl: fileOf(course.bannerVideoUrl),
  bannerImageUrl: fileOf(course.bannerImageUrl),
  imageUrl: fileOf(course.imageUrl),
  consultants: authorsOf(course),
});

export type ShownCourse = ReturnType<typeof shownCourse>;

/** How many have joined a course. */
export function getCourseCountLabel(count: number, isArabic: boolean) {
  if (count === 1) return isArabic ? 'مسجل واحد' : '1 subscriber';
  return `${count} ${isArabic ? 'مسجلين' : 'subscribers'}`;
}
