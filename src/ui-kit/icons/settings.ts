import { blue, box, circle, outline, picture, red } from './draw';
import { globe, padlock, privacy } from './shapes';

export const LangchangeSvg = outline(globe);
/** Points out of the door to the right. In Arabic the screen turns it. */
export const logOutSvg = outline(
  'M10 3.75H7a3 3 0 0 0-3 3v10.5a3 3 0 0 0 3 3h3M9.75 12h11M16.5 7.75L20.75 12l-4.25 4.25',
  { color: red },
);
export const appPermissionsIcon = outline(
  `${box(2.75, 3.25, 18.5, 7.25, 3.6)}${circle(17.5, 6.88, 1.25)}${box(2.75, 13.5, 18.5, 7.25, 3.6)}${circle(6.5, 17.13, 1.25)}`,
);

/** A picture of the privacy notice: an outline on a soft disc. */
const notice = (size: number, data: string) =>
  picture(
    size,
    size,
    `<circle cx="${size / 2}" cy="${size / 2}" r="${size / 2}" fill="#E9EDFE"/><g transform="translate(${size * 0.22} ${size * 0.22}) scale(${(size * 0.56) / 24})"><path stroke="${blue}" d="${data}"/></g>`,
  );

export const privacyIcon = notice(96, privacy);
export const bigEncryptionIcon = notice(72, padlock);

// A drawing that is crossed out has a gap for the bar.
const bar = 'M3.5 3.5l17 17';
export const noShareIcon = notice(
  48,
  `${bar}M8.7 5.85L12 2.75l4 3.75M12 2.75v6.4M16 9.75h.75a3 3 0 0 1 3 3v4M7 9.75a2.75 2.75 0 0 0-2.75 2.75v5.75a3 3 0 0 0 3 3h9.25`,
);
export const informationHiddenIcon = notice(
  48,
  `${bar}M7.25 2.75h6.25l5.75 5.75v7.9M13.5 2.75V6.5a2 2 0 0 0 2 2h3.75M4.75 7.75v10.5a3 3 0 0 0 3 3h8.5M8.5 14.25h2.75M8.5 17.5h5.5`,
);
// A hat and glasses.
export const nameHiddenIcon = notice(
  48,
  `M2.75 11.25h18.5M6 11.25l1.35-5.6a2.25 2.25 0 0 1 2.9-1.6l.85.3a2.7 2.7 0 0 0 1.8 0l.85-.3a2.25 2.25 0 0 1 2.9 1.6L18 11.25M10 16.9a3.4 3.4 0 0 1 4 0${circle(7, 17.5, 3)}${circle(17, 17.5, 3)}`,
);
