import groups from './emojis.json';

export type EmojiGroup = keyof typeof groups;

export type Emoji = {
  emoji: string;
  /** The words that it is found by, in both languages. */
  en: string;
  ar: string;
};

/** The community offers none of these: what is rude, intimate or unhealthy has no place beside somebody's trouble. */
const excludedEmojies = (
  '1F922 1F92E 1F927 1F975 1F4A9 1F48B 1F4A8 1F4A6 1F595 1F9B6 1F444 1F445 1F469-200D-2764-FE0F-200D-1F468 ' +
  '1F469-200D-2764-FE0F-200D-1F469 1F491 1F468-200D-2764-FE0F-200D-1F468 ' +
  '1F469-200D-2764-FE0F-200D-1F48B-200D-1F468 1F469-200D-2764-FE0F-200D-1F48B-200D-1F469 1F48F ' +
  '1F468-200D-2764-FE0F-200D-1F48B-200D-1F468 1F34C 1F351 1F352 1F346 1F37C 1F37A 1F37E 1F37B 1F378 1F377 ' +
  '1F379 1F9C9 1F9C3 1F964 1F9CB 1F942 1F943 1F459 1FA72 1FA73 1FA74 1F45E 1F45F 1F97E 1F97F 1F460 1F461 ' +
  '1F462 1F308 1FA70 1F6BD 1F9DC-200D-2640-FE0F'
).split(' ');

/** Some systems leave the mark out that asks for the coloured form. */
const bare = (emoji: string) => emoji.replaceAll('\uFE0F', '');
const excluded = new Set(
  excludedEmojies.map((points) =>
    bare(String.fromCodePoint(...points.split('-').map((point) => parseInt(point, 16)))),
  ),
);

export const emojisOf = (group: EmojiGroup): Emoji[] =>
  (groups[group] as string[][]).flatMap(([emoji = '', en = '', ar = '']) =>
    excluded.has(bare(emoji)) ? [] : [{ emoji, en, ar }],
  );

/** Arabic is written with and without its vowels and with several forms of alef. */
const plain = (text: string) =>
  text
    .toLowerCase()
    .replace(/[\u064B-\u0652\u0640]/g, '')
    .replace(/[أإآ]/g, 'ا')
    .replaceAll('ة', 'ه');

/** Those that the word fits, in either language, whatever the app speaks. */
export function findEmojis(search: string, among: readonly EmojiGroup[]): Emoji[] {
  const wanted = plain(search.trim());
  return among
    .flatMap(emojisOf)
    .filter(({ emoji, en, ar }) => emoji === search.trim() || plain(`${en} ${ar}`).includes(wanted));
}
