/*
 * Builds the SVG strings for people: profile, family, sex and identity. Shapes are composed from
 * `circle`, `box` and `question` or taken from `shapes`, and a few private paths serve several
 * colours. Some exports are plain aliases, so one drawing appears under several names.
 */
import { blue, box, circle, gray, outline, picture, question, ring } from './draw';
import { newPerson, person, verifiedIdentity } from './shapes';

/**
 * A circle with a cross below it, and on the next line a circle with an arrow to the upper right.
 * Both are kept as path data because several exports below draw them in different colours.
 */
const female = `${circle(12, 8.75, 6)}M12 14.75v6.5M8.75 18h6.5`;
const male = `${circle(9.75, 14.25, 6)}M14 10l6.25-6.25M14.75 3.75h5.5v5.5`;

export const personSvg = outline(person, { color: blue });
export const userSvg = outline(person, { color: gray });
/**
 * This alias and the next share the gray person, while `activePersonNameSvg` shares the blue one.
 * Recolouring a source recolours its aliases.
 */
export const userProfile = userSvg;
export const personNameSvg = userSvg;
export const activePersonNameSvg = personSvg;
export const personProfileSvg = outline(`${ring}${circle(12, 9.75, 3.25)}M5.75 18.75a6.9 6.9 0 0 1 12.5 0`);
/**
 * The shoulders of the two outer people are open curves that stop before the middle, leaving room
 * for the smaller person in front.
 */
export const familyMembersSvg = outline(
  `${circle(6.75, 6, 2.75)}${circle(17.25, 6, 2.75)}${circle(12, 13.5, 2)}M2.75 17.25v-1.5a4 4 0 0 1 5.25-3.8M21.25 17.25v-1.5a4 4 0 0 0-5.25-3.8M7.75 21.25a4.25 3.25 0 0 1 8.5 0`,
);
/**
 * White, for use on a coloured ground.
 */
export const addFamilyMemberSvg = outline(newPerson, { color: '#FFFFFF' });
export const halvioBusinessPersonSvg = outline(`${person}M9.75 14.5L12 17l2.25-2.5M12 17v3.5`);
export const nationalIDVerify = outline(verifiedIdentity);
/**
 * The board's outline starts at x 8.75 and ends at 15.25, exactly the sides of the clip made by
 * `box`, so no line runs behind the clip. The question mark is scaled to 1.9 to fit below it.
 */
export const patientQuestionIcon = outline(
  `M8.75 4.25H7.5a3 3 0 0 0-3 3v11a3 3 0 0 0 3 3h9a3 3 0 0 0 3-3v-11a3 3 0 0 0-3-3h-1.25${box(8.75, 2.75, 6.5, 3, 1.25)}${question(12, 11.25, 1.9)}`,
);
export const maleSvg = outline(male);
export const femaleSvg = outline(female);
/** @deprecated Nothing uses it; take `maleSvg`. */
export const unSelectedMaleSvg = outline(male, { color: gray });
/** @deprecated Nothing uses it; take `femaleSvg`. */
export const unSelectedFemaleSvg = outline(female, { color: gray });
/** @deprecated Nothing uses it; take `maleSvg`. */
export const selectedMaleSvg = outline(male, { color: blue });
/** @deprecated Nothing uses it; take `femaleSvg`. */
export const selectedFemaleSvg = outline(female, { color: blue });

// An invited friend who has signed up.
export const RegisteredIcon = outline(
  `${circle(9.75, 7.25, 3.75)}M2.75 20.5a7 6.5 0 0 1 14 0M16.25 10.75L18 12.5l3.25-3.5`,
  { color: blue },
);

/** Three people, one of them small, for a list of relatives that is still empty. */
export const familyIcon = picture(
  90,
  80,
  `<path fill="#E9EDFE" d="${circle(45, 40, 36)}"/>
<path fill="#FFFFFF" stroke="#C4D0FC" stroke-width="2.500" d="${circle(29, 28, 8)}M14 60a15 17 0 0 1 30 0z"/>
<path fill="#FFFFFF" stroke="#C4D0FC" stroke-width="2.500" d="${circle(61, 28, 8)}M46 60a15 17 0 0 1 30 0z"/>
<path fill="#FFFFFF" stroke="${blue}" stroke-width="2.500" d="${circle(45, 45, 6)}M34 68a11 12 0 0 1 22 0z"/>`,
);
