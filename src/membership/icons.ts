import { blue, circle, green, ink, outline, picture, ring, tick } from '@/ui-kit/icons/draw';
import { bubble, clock, crown, envelope, film, person, tag } from '@/ui-kit/icons/shapes';

/** A gift with its ribbon, on a pale disc. */
export const GiftIcon = picture(
  73,
  73,
  `<circle cx="36.5" cy="36.5" r="36" fill="#E4EAFE"/>
  <rect x="18" y="33" width="37" height="23" rx="3" fill="#FFD6B8"/><rect x="15" y="25" width="43" height="10" rx="3" fill="#FFB98A"/>
  <path fill="#486DF6" d="M33 25h7v31h-7z"/>
  <path stroke="#0A1F5C" stroke-width="3" d="M36.5 25c-4 0-11-1.5-11-6.5 0-5.5 9-5 11 6.5 2-11.5 11-12 11-6.5 0 5-7 6.5-11 6.5z"/>
  <circle cx="12" cy="19" r="2" fill="#13C16D"/><circle cx="62" cy="45" r="2" fill="#FFB98A"/><circle cx="59" cy="17" r="1.5" fill="#486DF6"/>`,
);

/** A member's card, with its crown where reading begins. */
const memberCard = (crownAt: number, wordsAt: number) =>
  picture(
    228,
    220,
    `<circle cx="114" cy="112" r="92" fill="#E4EAFE"/>
  <path fill="#B9E9CF" d="M42 168c-16-10-18-30-10-44 14 8 20 26 10 44zM186 62c-4-18 6-34 22-40 6 16-2 34-22 40z"/>
  <g transform="rotate(-8 114 112)"><rect x="50" y="84" width="136" height="84" rx="12" fill="#FFB98A"/></g>
  <rect x="44" y="68" width="140" height="88" rx="12" fill="#486DF6"/>
  <path fill="#2F4FC4" d="M44 124h140v20a12 12 0 0 1-12 12H56a12 12 0 0 1-12-12z"/>
  <g transform="translate(${crownAt} 74) scale(1.75)"><path fill="#FFD6B8" d="${crown}"/></g>
  <path stroke="#FFFFFF" stroke-width="6" d="M${wordsAt} 92h44M${wordsAt} 106h28"/>
  <circle cx="30" cy="78" r="5" fill="#13C16D"/><circle cx="200" cy="150" r="6" fill="#FFB98A"/><circle cx="120" cy="34" r="4" fill="#0A1F5C"/>`,
  );
/** @deprecated Nothing uses it; take `GiftIcon`. */
export const halvioPlusV3 = memberCard(132, 60);
/** @deprecated Nothing uses it; take `GiftIcon`. */
export const halvioPlusV3En = memberCard(54, 112);

/** @deprecated Nothing uses it; take `refrealCodeSVG`. */
export const TagIcon = outline(tag, { color: blue });
export const clockIcon = outline(clock, { color: '#5F6778', size: 20 });
export const checkMarkIcon = outline(tick, { color: blue, size: 20, weight: 2 });
export const checkDiscIcon = picture(
  20,
  20,
  `<circle cx="10" cy="10" r="10" fill="${blue}"/><path stroke="#FFFFFF" stroke-width="1.75" d="M5.75 10.4l2.9 2.9 5.6-6"/>`,
);

const percent = `${circle(8.25, 8.25, 2)}${circle(15.75, 15.75, 2)}M16.5 7.5l-9 9`;
/** @deprecated Nothing uses it; take `checkMarkIcon`. */
export const halvioPlusDiscountIcon = outline(`${ring}${percent}`, { color: blue });
/** @deprecated Nothing uses it; take `checkMarkIcon`. */
export const halvioPlusProgramIcon = outline(
  'M5.75 3.25h12.5a2.5 2.5 0 0 1 2.5 2.5v12.5a2.5 2.5 0 0 1-2.5 2.5H5.75a2.5 2.5 0 0 1-2.5-2.5V5.75a2.5 2.5 0 0 1 2.5-2.5zM7 8.5l1.25 1.25L10.5 7.5M7 15l1.25 1.25L10.5 14M13.5 8.75H17M13.5 15.25H17',
  { color: blue },
);
/** @deprecated Nothing uses it; take `checkMarkIcon`. */
export const halvioPlusSupportIcon = outline(person, { color: green });
/** @deprecated Nothing uses it; take `checkMarkIcon`. */
export const halvioPlusCourseIcon = outline(film, { color: green });
/** @deprecated Nothing uses it; take `checkMarkIcon`. */
export const halvioPlusEmailIcon = outline(envelope, { color: ink });
/** @deprecated Nothing uses it; take `checkMarkIcon`. */
export const halvioPlusComuintyIcon = outline(bubble, { color: ink });
