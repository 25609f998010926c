/*
 * Builds SVG markup strings once, at import, for posts, reactions, replies and their empty states.
 * One-colour icons go through `outline`, which sets the stroke on the root element, so a caller
 * can recolour them. Icons of several colours go through `picture` and carry their colours on the
 * inner shapes, where a stroke on the root has no effect.
 */
import { blue, dot, gray, magnifier, outline, picture, red } from './draw';
import {
  askingBubble,
  bell,
  bin,
  crown,
  heart,
  person,
  plus,
  roundBubble,
  shareTray,
  smile,
  star,
} from './shapes';

export const avatarCommunitySvg = outline(smile);
export const searchCommunitySvg = outline(magnifier);
export const thinkCommunitySvg = outline(askingBubble);
/** Shown until an emoji is chosen. */
export const noEmoji = outline(smile, { color: gray });
/**
 * The same face as `noEmoji`, so the two differ in colour alone.
 */
export const ratesIcon = outline(smile, { color: blue });
export const sharePost = outline(shareTray);
/**
 * The very same string as `sharePost`, which is dark because `outline` falls back to `ink`. Giving
 * `sharePost` a colour would change this one too.
 */
export const blackShareIcon = sharePost;
/**
 * A closed eye: one curve for the lid and three short lashes below it.
 */
export const hidePost = outline(
  'M2.75 9.25C4.6 12.7 8 14.75 12 14.75s7.4-2.05 9.25-5.5M12 14.75V18M6.25 13.15L4.5 16M17.75 13.15L19.5 16',
);
export const deleteIcon = outline(bin, { color: red });
export const notificationItemIcon = outline(bell);
export const interestedItemIcon = outline(star);

/** A small flag. */
export const report = outline('M5.75 21.25V3.75M5.75 4.5c4.5-2.75 8 2.25 13 0v9c-5 2.25-8.5-2.75-13 0', {
  color: red,
});
/**
 * An exclamation mark follows the person's path. The `h.01` is almost no length, but the round
 * line ends turn it into a dot.
 */
export const reportPerson = outline(`${person}M18.5 3v4.5M18.5 10.25h.01`);
export const emptyLoveIcon = outline(heart(), { color: gray });
/**
 * `outline` writes `fill="none"` on its path, and this swaps it for red to get a solid heart. If
 * that text in `outline` ever changed, the replacement would silently find nothing and leave the
 * heart hollow. A caller's `stroke` recolours just the rim, not the filling.
 */
export const loveIcon = outline(heart(), { color: red }).replace('fill="none"', `fill="${red}"`);
/** Stands beside the note above the comments. */
export const repliesNoteIcon = outline(`${roundBubble}M8.75 12h.01M12 12h.01M15.25 12h.01`, { color: blue });
/** Nobody has answered yet. */
export const noCommentsIcon = picture(
  88,
  88,
  '<circle cx="44" cy="44" r="44" fill="#E9EDFE"/><path fill="#FFFFFF" d="M24 34a9 9 0 0 1 9-9h22a9 9 0 0 1 9 9v14a9 9 0 0 1-9 9H41l-10 8v-8a7 7 0 0 1-7-7z"/><path stroke="#91A7FA" stroke-width="4" d="M35 41h.01M44 41h.01M53 41h.01"/>',
);

/** The number of answers below a post. */
export const commentIcon = outline(roundBubble, { color: gray });
/** A face with a small plus: one more reaction. */
export const addReactionIcon = outline(
  `M20.6 9.5A9.25 9.25 0 1 1 14.5 3.1M19 2.25v5.5M16.25 5h5.5${dot(9, 10)}${dot(14.5, 10)}M8 14.25a4.75 4.75 0 0 0 8 0`,
  { color: gray },
);
/** Stands beside the name of a Plus member. */
export const halvioPlusSubscribedIcon = picture(
  24,
  24,
  `<circle cx="12" cy="12" r="11" fill="#FEB603"/><g transform="translate(4.6 4) scale(.62)"><path fill="#FFFFFF" stroke="#FFFFFF" d="${crown}"/></g>`,
);
/**
 * White and heavier than the usual 1.5, so it needs a coloured ground to be seen.
 */
export const addPostIcon = outline(plus, { color: '#FFFFFF', weight: 2 });
/** Nobody has written yet. */
export const noPostsIcon = picture(
  88,
  88,
  '<circle cx="44" cy="44" r="44" fill="#E9EDFE"/><rect x="26" y="22" width="36" height="44" rx="6" fill="#FFFFFF"/><path stroke="#91A7FA" stroke-width="3" d="M34 34h20M34 42h20M34 50h10"/><path fill="#FFB36B" d="M52 58l12-12 5 5-12 12-6.5 1.5z"/>',
);
/** There are no notifications about others. */
export const noCommunityNotification = picture(
  88,
  88,
  `<circle cx="44" cy="44" r="44" fill="#E9EDFE"/><g transform="translate(20 20) scale(2)"><path fill="#FFFFFF" stroke="#91A7FA" d="${bell}"/></g><circle cx="60" cy="29" r="5" fill="#FFB36B"/>`,
);
