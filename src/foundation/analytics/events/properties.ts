import { type EventProperties } from '@/platform/sinks';
import { consultantLink } from '@/foundation/share-links';
import { momentOf } from '@/foundation/text/written-date';

export const now = () => new Date().toISOString();

/** The recorder's names have no blanks. */
export const underscored = (properties: EventProperties): EventProperties =>
  Object.fromEntries(Object.entries(properties).map(([name, value]) => [name.replaceAll(' ', '_'), value]));

/** A consultant as a profile shows one; `name` is the one on the screen. */
export type ShownConsultant = {
  _id: string;
  name: string;
  typeIdName: string;
  /** With its unit, as `acceptedLanguageLabel` is in words. */
  experience: string;
  acceptedLanguageLabel: string;
  profile_image: string;
  /** Price of 60 minutes. */
  costValue: string | number;
};

export const consultantProperties = (consultant: ShownConsultant) => ({
  Time: now(),
  Cost: consultant.costValue,
  Type: consultant.typeIdName,
  Experience: consultant.experience,
  Language: consultant.acceptedLanguageLabel,
  'Consultant name': consultant.name,
  'Doctor image': consultant.profile_image,
  URL: consultantLink(consultant._id),
});

/** A moment as the services take it. One that isn't known stays away. */
export function isoTime(moment: Date | number | string | null | undefined) {
  const time = momentOf(moment);
  return time === undefined ? undefined : new Date(time).toISOString();
}
