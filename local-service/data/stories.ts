/*
 * Makes the stories of some consultants, the collections on their profiles and the row on the home
 * screen. One counter numbers the stories as they are made, and that number sets the id, the file
 * name and whether it is a film, so the order of creation matters.
 */
import { defineData, idOf, text, type Data } from '../records';
import { STORY_LINES } from './consultant-texts';
import consultantsData from './consultants';

const HOUR = 3_600_000;

export type Story = {
  _id: string;
  consultant: string;
  type: 'image' | 'video';
  /** File name under the stories' media address. */
  story_url: string;
  /** Seconds. */
  duration: number;
  createdAt: number;
  /**
   * The `_id` of a highlight, or undefined for a single story.
   */
  highlight?: string;
};

/** Collections that stay on a profile. */
const HIGHLIGHTS = [
  text('عن القلق', 'On worry'),
  text('نوم أهدأ', 'Quieter sleep'),
  text('أسئلتكم', 'Your questions'),
];

export default defineData((data: Data) => {
  const { consultants } = data(consultantsData);
  let made = 0;
  const newStory = (consultant: string, hours: number, highlight?: string): Story => {
    made += 1;
    // Stories 2, 7, 12 and so on are films: number 7 gets `story-7.mp4`, number 8 `story-8.svg`.
    const isFilm = made % 5 === 2;
    return {
      _id: idOf('story', made),
      consultant,
      type: isFilm ? 'video' : 'image',
      story_url: `story-${made}.${isFilm ? 'mp4' : 'svg'}`,
      duration: 6,
      createdAt: Date.now() - hours * HOUR,
      highlight,
    };
  };
  const authors = consultants.filter((_, at) => at % 5 === 0).slice(0, 24);
  // The first eight authors get one, two or three highlights in turn.
  const highlights = authors.slice(0, 8).flatMap(({ _id: consultant }, at) =>
    HIGHLIGHTS.slice(0, 1 + (at % 3)).map((name) => ({
      _id: idOf(`highlight ${consultant}`, name.en),
      consultant,
      name,
    })),
  );
  // Single stories take the first numbers. They are 1, 2.5, 4 hours old and so on, while those in
  // highlights start at 30 hours.
  const stories = [
    ...authors.map(({ _id }, at) => newStory(_id, 1 + at * 1.5)),
    ...highlights.flatMap(({ _id, consultant }, at) =>
      Array.from({ length: 2 + (at % 3) }, (_, step) => newStory(consultant, 30 + at * 20 + step, _id)),
    ),
  ];
  return {
    highlights,
    stories,
    /** The home screen's stories: single ones and some highlights, with the patients who have seen them. */
    homeStories: [
      ...authors.map(({ _id }) => ({ consultant: _id, highlight: undefined as string | undefined })),
      ...highlights
        .filter((_, at) => at % 4 === 0)
        .map(({ _id, consultant }) => ({ consultant, highlight: _id })),
    ].map((item, at) => ({ _id: idOf('home story', at), ...item, seenBy: new Set<string>() })),
  };
});

/** The line on a story's picture. */
export const lineOf = (file: string) =>
  STORY_LINES[Number(/\d+/.exec(file)?.[0] ?? 0) % STORY_LINES.length]!.ar;
