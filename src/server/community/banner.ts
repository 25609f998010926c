import { asList, asRecord, asText, type Fields, textOf } from '@/server/app-types';
import { pictureAddress } from '@/server/consultants/addresses';

const pictureOf = (file: unknown) => (asText(file) ? pictureAddress(asText(file)) : null);

/** The people behind a course: consultants of the service, then others whom the server only describes. */
const courseConsultants = (course: Fields) => [
  ...asList(course.createdByConsultants, (entry) => {
    const consultant = asRecord(entry);
    return {
      ...consultant,
      imageUrl: pictureOf(consultant.profile_image),
      imageBlurHash: asText(consultant.profile_image_hash),
      name: textOf(consultant.nameV2),
      position: textOf(asRecord(consultant.typeId).name),
    };
  }),
  ...asList(course.createdByConsultantsInfo, (entry) => {
    const person = asRecord(entry);
    return {
      ...person,
      imageUrl: pictureOf(person.imageUrl),
      name: textOf(person.name),
      position: textOf(person.position),
    };
  }),
];

function localCourse(value: unknown) {
  const course = asRecord(value);
  return {
    ...course,
    title: textOf(course.title),
    description: textOf(course.description),
    imageUrl: pictureOf(course.imageUrl) ?? '',
    imageBlurhash: asText(course.imageBlurhash),
    sections: asList(course.sections, (section) => ({
      ...asRecord(section),
      title: textOf(asRecord(section).title),
    })),
    consultants: courseConsultants(course),
  };
}

function localEvent(value: unknown) {
  const event = asRecord(value);
  return { ...event, title: event.titleV2 ? textOf(event.titleV2) : textOf(event.title) };
}

function localProgram(value: unknown) {
  const program = asRecord(value);
  const image = asRecord(program.image);
  return {
    ...program,
    title: textOf(program.name),
    imageUrl: pictureOf(textOf(image.url)) ?? '',
    blur_hash: textOf(image.blur_hash),
  };
}

/** A community banner with the texts and pictures of what it leads to in the current language. */
export function localBanner(value: unknown): Fields & { type: string } {
  const banner = asRecord(value);
  const type = asText(banner.type);
  if (type === 'course') return { ...banner, type, course: localCourse(banner.course) };
  if (type === 'event') return { ...banner, type, event: localEvent(banner.event) };
  if (type === 'program') return { ...banner, type, program: localProgram(banner.program) };
  return { ...banner, type };
}
