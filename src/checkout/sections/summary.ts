import { strings } from '@/foundation/strings';
import { capital } from '@/foundation/text';
import {
  counselingTypeIcon,
  dateIcon,
  doctorsIcon,
  durationIcon,
  milestonesIcon,
  sessionsCountIcon,
  therapistsIcon,
  timeIcon,
  vidoeIcon,
} from '@/shared/payment-marks/icons';
import { type ChosenSlot } from '../routes';
import { type Bought } from '../state/recognise';
import { type PictureEntry } from './ConsultantsImages';

type Fact = { icon: string; text: string | undefined };

export type Summary = { title: string; note?: string; pictures?: PictureEntry[]; facts?: Fact[] };

const timesOf = ({ dateLabel, from }: ChosenSlot): Fact[] => [
  { icon: dateIcon, text: dateLabel },
  { icon: timeIcon, text: from },
];

const lengthOf = (minutes?: number): Fact => ({
  icon: durationIcon,
  text: minutes ? `${minutes} ${strings.minutes}` : undefined,
});

const faceOf = (consultant: { profileImage?: string; profileImageHash?: string }): PictureEntry[] => [
  { profile_image: consultant.profileImage, profile_image_hash: consultant.profileImageHash },
];

function hostedBy(hosts: (PictureEntry & { name?: string })[]) {
  const names = hosts.flatMap(({ name }) => name || []);
  return {
    note: names.length
      ? strings.hostedBy(names.join(strings.getLanguage() === 'ar' ? '، ' : ', '))
      : undefined,
    pictures: hosts.slice(0, 3),
  };
}

/** What is bought, in the few words by which the patient knows it again. */
export function summaryOf(bought: Bought): Summary {
  switch (bought.kind) {
    case 'scheduled': {
      const { consultant, slot, duration, selectedPackage } = bought;
      return {
        title: consultant.name ?? '',
        note: capital(consultant.typeIdName ?? ''),
        pictures: faceOf(consultant),
        facts: [
          ...timesOf(slot),
          lengthOf(duration?.duration),
          { icon: sessionsCountIcon, text: selectedPackage?.countLabel },
        ],
      };
    }
    case 'program': {
      const { program, consultant, slot } = bought;
      return {
        title: program.name,
        note: consultant.name ? strings.hostedBy(consultant.name) : undefined,
        pictures: faceOf(consultant),
        facts: [
          ...timesOf(slot),
          lengthOf(program.duration),
          { icon: milestonesIcon, text: program.mileStonesLabel },
        ],
      };
    }
    case 'instant': {
      const { duration, consultantType, counselingType, tag } = bought;
      // Among the kinds of specialist a physician would pass for a family counsellor.
      if (tag === 'generalPhysician') {
        return {
          title: strings.instantAppointment,
          facts: [lengthOf(duration), { icon: doctorsIcon, text: strings.generalPhysician }],
        };
      }
      const isDoctor = consultantType === 'doctor';
      const isPsychological = counselingType === 'Psychological';
      return {
        title: strings.instantAppointment,
        facts: [
          lengthOf(duration),
          {
            icon: isDoctor ? doctorsIcon : therapistsIcon,
            text: consultantType && (isDoctor ? strings.aDoctor : strings.specailist),
          },
          {
            icon: counselingTypeIcon,
            text: counselingType && (isPsychological ? strings.psychologicalSession : strings.familySession),
          },
        ],
      };
    }
    case 'insuranceInstant':
      return { title: strings.instantAppointment };
    case 'insuranceFollowUp':
      return {
        title: strings.AppointmentFollowUp,
        note: bought.consultant?.name ? strings.hostedBy(bought.consultant.name) : undefined,
        pictures: bought.consultant && faceOf(bought.consultant),
        facts: [...timesOf(bought.slot), lengthOf(bought.duration)],
      };
    case 'event':
    case 'supportGroup': {
      const { title, consultants, dateLabel } = bought.event;
      return { title, ...hostedBy(consultants), facts: [{ icon: dateIcon, text: dateLabel }] };
    }
    case 'course': {
      const { title, consultants, videoCounts } = bought.course;
      const videos = videoCounts ? `${strings.courseVideosCount}: ${videoCounts}` : undefined;
      return { title, ...hostedBy(consultants), facts: [{ icon: vidoeIcon, text: videos }] };
    }
    case 'laboratory': {
      const { package: bundle, tests = [] } = bought.ziriduData;
      return { title: strings.RecordedTests, note: bundle?.name || strings.testCount(tests.length) };
    }
    case 'halvioPlus':
      return { title: strings.halvioPlusSubscription };
  }
}
