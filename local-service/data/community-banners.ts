/*
 * Takes the first course, event and program of the data, shows each through its own view for this
 * reader, and adds two offers that consist of a picture. The three lists must not be empty, since
 * their first record is taken unchecked.
 */
import { picture } from '../pictures/picture';
import { idOf, type Data } from '../records';
import { courseView } from './course-view';
import coursesData from './courses';
import { eventView } from './event-view';
import eventsData from './events';
import { programView } from './program-view';
import programsData from './programs';
import type { Reader } from './server';

/** The community's banners. Records of the service are sent whole, other offers only as pictures. */
export function communityBanners(data: Data, reader: Reader) {
  const offer = (type: string) => {
    const { file, blurHash } = picture('banner', type);
    return { type, image: file, blurHash };
  };
  // The _id is made from the type alone, so a second banner of the same type would repeat it.
  return [
    { type: 'course', course: courseView(data, reader)(data(coursesData).courses[0]!) },
    { type: 'event', event: eventView(data, reader)(data(eventsData).events[0]!) },
    { type: 'program', program: programView(data, reader)(data(programsData).programs[0]!) },
    offer('instant-appointment'),
    offer('patient-referral'),
  ].map((banner) => ({ _id: idOf('community banner', banner.type), ...banner }));
}
