import { envConfig } from '@/foundation/env-config';
import { asFlag, asList, asNumber, asRecord, asText } from '@/server/app-types';
import {
  type ConsultantRecord,
  type NamedRecord,
  readConsultant,
  readIds,
  readNamed,
} from './consultant-record';
import { readTime } from '@/server/app-types/read-page';

type StoryConsultant = Pick<
  ConsultantRecord,
  '_id' | 'name' | 'nameV2' | 'profile_image' | 'profile_image_hash'
>;

export type StoryRecord = {
  _id: string;
  /** "image" for a picture; anything else plays as a video. */
  type: string;
  story_url: string;
  /** The whole address of the picture or video. */
  url: string;
  /** Seconds. */
  duration: number;
  createdAt: string | number;
  /** The highlight that it belongs to, or empty. */
  highlight: string;
  /** Often only the id is known. */
  consultant: StoryConsultant;
};

/** One story of a consultant, or one highlight, as the home screen offers it. */
export type HomeStory = {
  _id: string;
  seen: boolean;
  createdAt: string | number;
  consultant: StoryConsultant;
  story: StoryRecord;
  highlight: NamedRecord | null;
  highlightStories: StoryRecord[];
};

/** For a story that comes without its seconds. */
const USUAL_DURATION = 5;

function readStoryConsultant(value: unknown): StoryConsultant {
  const record = typeof value === 'string' ? { _id: value } : value;
  const { _id, name, nameV2, profile_image, profile_image_hash } = readConsultant(record);
  return { _id, name, nameV2, profile_image, profile_image_hash };
}

export function readStory(value: unknown): StoryRecord {
  const record = asRecord(value);
  const file = asText(record.story_url);
  return {
    ...record,
    _id: readIds(record)._id,
    type: asText(record.type),
    story_url: file,
    url: `${envConfig.STORIES_PATH}${file}`,
    duration: asNumber(record.duration) || USUAL_DURATION,
    createdAt: readTime(record.createdAt),
    highlight: asText(record.highlight) || readIds(asRecord(record.highlight))._id,
    consultant: readStoryConsultant(record.consultant),
  };
}

export function readHomeStory(value: unknown): HomeStory {
  const record = asRecord(value);
  const story = readStory(record.story);
  return {
    ...record,
    _id: readIds(record)._id,
    seen: asFlag(record.seen),
    createdAt: readTime(record.createdAt) || story.createdAt,
    consultant: readStoryConsultant(record.consultant),
    story,
    highlight: record.highlight ? readNamed(record.highlight) : null,
    highlightStories: asList(record.highlightStories, readStory),
  };
}
