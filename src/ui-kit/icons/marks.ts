/*
 * Builds the SVG strings of general signs: close, confirm, error, help, search, edit and the like.
 * They combine parts from `draw.ts`, for example a ring or shield with a mark inside, and choose
 * colour and size. `size` is what is shown and `grid` what the path is drawn on, so line widths
 * scale by size over grid. `notifyIcon` is the exception to the ready strings: it is called with a
 * colour.
 */
import {
  alert,
  blue,
  circle,
  circledCross,
  dot,
  gray,
  information,
  ink,
  magnifier,
  outline,
  picture,
  question,
  red,
  ring,
  shield,
  tick,
} from './draw';

/**
 * Size and grid are both 16, so the lines keep their width of 1.5.
 */
export const closeIcon = outline('M2.75 2.75l10.5 10.5M13.25 2.75L2.75 13.25', { size: 16, grid: 16 });
/** Clears a search field. */
export const clearIcon = picture(
  20,
  20,
  `<circle cx="10" cy="10" r="8" fill="#E4E6E9"/><path stroke="${gray}" d="M7.25 7.25l5.5 5.5M12.75 7.25l-5.5 5.5"/>`,
);
export const checkConfirmSvg = outline(tick, { color: '#FFFFFF' });
/** Above the sentence of a failure. */
export const errorIcon = outline(`${circle(16, 16, 13)}M16 9.5v8${dot(16, 22.5)}`, {
  color: red,
  size: 32,
  grid: 32,
  weight: 2.5,
});
/**
 * Shown at 20 on the grid of 24, which thins the lines from 1.5 to 1.25.
 */
export const errorInfoSvg = outline(alert, { color: red, size: 20 });
export const warningIconSvg = outline(information, { color: red });
/** Stands beside a word that a tap explains. */
export const informationIcon = outline(information);
export const validationIcon = outline(`${shield}M8.5 12l2.5 2.5 4.5-5`, { color: gray });
export const validationErrorIcon = outline(`${shield}M12 8v4.5${dot(12, 15.75)}`, { color: red });
export const cancelRequest = outline(circledCross, { color: red });
export const helpSvg = outline(`${ring}${question(12, 9.75)}`);
/**
 * The smaller question mark runs from 6.85 to 14.15, so it sits in the middle of the lens, whose
 * centre is at 10.5.
 */
export const connotFindSVG = outline(`${magnifier}${question(10.5, 8.75, 1.9)}`, { color: blue });
export const searchGrayIcon = outline(magnifier, { color: gray });
/** A pen. */
export const editIconSvg = outline(
  'M15.6 4.4a2.6 2.6 0 0 1 3.7 0l.3.3a2.6 2.6 0 0 1 0 3.7L9.4 18.6a2.5 2.5 0 0 1-1.15.65l-3.6.95a.7.7 0 0 1-.85-.85l.95-3.6a2.5 2.5 0 0 1 .65-1.15zM13.5 6.5l4 4',
);
/** Opens a menu of a card. */
export const moreDots = outline(`${dot(12, 5.5)}${dot(12, 12)}${dot(12, 18.5)}`, { weight: 2.25 });
/**
 * Makes a new string on each call. Leaving out the colour, or passing undefined, gives `ink`.
 */
export const notifyIcon = (color = ink) =>
  outline(
    'M8 1.85A4.15 4.15 0 0 0 3.85 6v1.95c0 .5-.15.95-.45 1.35l-.7.9a.9.9 0 0 0 .7 1.45h9.2a.9.9 0 0 0 .7-1.45l-.7-.9a2.25 2.25 0 0 1-.45-1.35V6A4.15 4.15 0 0 0 8 1.85zM6.25 13.8c.45.3 1.05.45 1.75.45s1.3-.15 1.75-.45',
    { color, size: 16, grid: 16, weight: 1.2 },
  );
/** The badge of the service's own team and of verified accounts. */
export const verifiedIcon = picture(
  16,
  16,
  `<path fill="${blue}" d="M10.43 2.13A2.75 2.75 0 0 1 13.87 5.57A2.75 2.75 0 0 1 13.87 10.43A2.75 2.75 0 0 1 10.43 13.87A2.75 2.75 0 0 1 5.57 13.87A2.75 2.75 0 0 1 2.13 10.43A2.75 2.75 0 0 1 2.13 5.57A2.75 2.75 0 0 1 5.57 2.13A2.75 2.75 0 0 1 10.43 2.13z"/><path stroke="#FFFFFF" d="M5.25 8.25l2 2 3.5-4"/>`,
);
