import { formatDate } from '@/foundation/text';
import { localText } from '@/server/app-types';
import { pictureAddress } from '@/server/consultants';
import { type EventRecord } from '@/server/events';
import { type AssignedProgram, getMilestonesLabel, getSessionsLabel } from '@/server/programs';
import {
  dateEventIcon,
  milestonesProgramIcon,
  sessionProgramIcon,
  timeEventIcon,
} from '@/ui-kit/icons/schedule';

type ContentCardDetail = { icon: string; details: string | null };

/** What a picture card shows of a program or an event. */
export type ContentCardItem = {
  id: string;
  image: string;
  blurhash: string;
  title: string;
  details: ContentCardDetail[];
};

export const programContent = ({ program }: AssignedProgram): ContentCardItem => ({
  id: program._id,
  image: pictureAddress(localText(program.image.url)),
  blurhash: localText(program.image.blur_hash),
  title: localText(program.name),
  details: [
    { icon: milestonesProgramIcon, details: getMilestonesLabel(program.mileStone) },
    { icon: sessionProgramIcon, details: getSessionsLabel(program.mileStone) },
  ],
});

/** "18:30" as "06:30 pm". Midnight may be written as 24. */
function clockLabel(time: string) {
  const [hours = 0, minutes = 0] = time.split(':').map(Number);
  return formatDate(new Date(2000, 0, 1, hours % 24, minutes), 'hh:mm a');
}

export function eventContent(event: EventRecord): ContentCardItem {
  const { startDate } = event.eventDate;
  const { startTime } = event.eventTime;
  return {
    id: event._id,
    image: pictureAddress(event.image),
    blurhash: event.image_hash,
    title: localText(event.titleV2),
    // Recorded events have neither.
    details: [
      { icon: dateEventIcon, details: startDate && formatDate(startDate, 'D.M.YYYY') },
      { icon: timeEventIcon, details: startTime && clockLabel(startTime) },
    ].filter(({ details }) => details),
  };
}
