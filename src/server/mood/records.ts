import {
  asFlag,
  asList,
  asLocalText,
  asMoment,
  asNumber,
  asRecord,
  asText,
  type Fields,
  type LocalText,
  localText,
} from '@/server/app-types';
import { pictureAddress } from '@/server/consultants/picture-address';

type Picture = { url: string; blur_hash: string };

export type MoodOption = {
  _id: string;
  name: LocalText;
  image: Picture;
  /** -1, 0 or 1, from troubled to glad. */
  rank: number;
  subCategories: string[];
  showRecommendations: boolean;
  minDaysToAppear: number;
  /** The text above the recommendations. */
  recommendationText: LocalText;
};

export type MoodReason = { _id: string; name: string; image: string; activeImage: string };

export type MoodRecord = {
  _id: string;
  mood: MoodOption;
  /** Milliseconds since 1970. */
  date: number;
  /** The id of a reason. */
  reason?: string;
  description?: string;
};

export type DailyMood = { _id: string; mood: MoodOption };
type MoodSummary = { summary: { count: number; reason: { name: string; image: string } }[] };

const readPicture = (value: unknown): Picture => {
  const { url, blur_hash } = asRecord(value);
  return { url: asText(url), blur_hash: asText(blur_hash) };
};

export function readMood(value: unknown): MoodOption {
  const mood = asRecord(value);
  return {
    ...mood,
    _id: asText(mood._id),
    name: asLocalText(mood.name),
    image: readPicture(mood.image),
    rank: asNumber(mood.rank),
    subCategories: asList(mood.subCategories, (entry) => asText(entry) || asText(asRecord(entry)._id)),
    showRecommendations: asFlag(mood.showRecommendations),
    minDaysToAppear: asNumber(mood.minDaysToAppear),
    recommendationText: asLocalText(mood.recommendationText),
  };
}

export function readReason(value: unknown): MoodReason {
  const { _id, name, image, activeImage } = asRecord(value);
  return { _id: asText(_id), name: asText(name), image: asText(image), activeImage: asText(activeImage) };
}

export function readMoodRecord(value: unknown): MoodRecord {
  const { _id, mood, date, reason, description } = asRecord(value);
  return {
    _id: asText(_id),
    mood: readMood(mood),
    date: asMoment(date) ?? 0,
    ...(reason ? { reason: asText(reason) || asText(asRecord(reason)._id) } : undefined),
    ...(description ? { description: asText(description) } : undefined),
  };
}

export const readSummary = (value: unknown): MoodSummary => ({
  summary: asList(asRecord(value).summary, (entry) => {
    const { count, reason } = asRecord(entry);
    const { name, image } = asRecord(reason) as Fields;
    return { count: asNumber(count), reason: { name: asText(name), image: asText(image) } };
  }),
});

/** A mood as the screens draw it: its name in the current language, its picture as an address. */
export const shownMood = (mood: MoodOption) => ({
  ...mood,
  image: pictureAddress(mood.image.url),
  blurhash: mood.image.blur_hash,
  name: localText(mood.name),
  nameObj: mood.name,
});

export type ShownMood = ReturnType<typeof shownMood>;

/** Cached lists have the mood's name in both languages, since the patient may change the language. */
export const shownRecord = (record: MoodRecord) => ({
  ...record,
  mood: {
    ...record.mood,
    blurhash: record.mood.image.blur_hash,
    imageUri: pictureAddress(record.mood.image.url),
  },
});

export type ShownRecord = ReturnType<typeof shownRecord>;
