/*
 * Builds the larger illustrations as SVG strings at import. Each starts with a soft disc and a few
 * dots and then stacks its shapes. SVG paints in source order, so the order of the elements
 * decides what covers what, and moving one changes the picture. The root made by `picture` has no
 * fill and no stroke colour, so each shape names its own.
 */
import { picture } from './draw';

// Pictures for empty states: flat shapes in shades of the brand's blue on a soft disc, with dots around it.
const soft = '#E9EDFE';
const pale = '#C4D0FC';
const mid = '#91A7FA';
const deep = '#486DF6';
const white = '#FFFFFF';

const disc = (x: number, y: number, r: number) => `<circle cx="${x}" cy="${y}" r="${r}" fill="${soft}"/>`;
/**
 * Each entry is a centre and a radius. The `join('')` matters: an array put straight into the
 * template would leave commas between the circles.
 */
const crumbs = (...at: [x: number, y: number, r: number][]) =>
  at.map(([x, y, r]) => `<circle cx="${x}" cy="${y}" r="${r}" fill="${pale}"/>`).join('');

/**
 * The blue header is painted over the white page and repeats its rounded top corners of 9. The
 * days are strokes of almost no length whose round ends make dots 5.5 wide. The clock's border has
 * the colour of the disc, so it looks like a gap cut between clock and calendar.
 */
export const noAppointmentIcon = picture(
  116,
  99,
  `${disc(58, 50, 45)}${crumbs([9, 33, 3], [107, 24, 4], [110, 68, 2])}
  <rect x="32" y="26" width="52" height="48" rx="9" fill="${white}"/>
  <path fill="${deep}" d="M32 40v-5a9 9 0 0 1 9-9h34a9 9 0 0 1 9 9v5z"/>
  <path stroke="${mid}" stroke-width="4.5" d="M45 21.5v8M71 21.5v8"/>
  <path stroke="${pale}" stroke-width="5.5" d="M43 49.5h.01M53 49.5h.01M63 49.5h.01M73 49.5h.01M43 57.5h.01M53 57.5h.01M63 57.5h.01M43 65.5h.01M53 65.5h.01"/>
  <circle cx="80" cy="68" r="14.5" fill="${mid}" stroke="${soft}" stroke-width="4"/>
  <path stroke="${white}" stroke-width="2.5" d="M80 61.5V68l4.5 2.75"/>`,
);

/**
 * The three arcs share the centre 80, 105 and have radii of 59, 39 and 19. With a line of 9 that
 * leaves equal gaps of 11. The small cross badge comes last, over the ends of the arcs.
 */
export const NoInternetIcon = picture(
  160,
  140,
  `${disc(80, 72, 62)}${crumbs([9, 50, 4], [150, 34, 5], [152, 104, 3])}
  <path stroke="${pale}" stroke-width="9" d="M38.3 63.3a59 59 0 0 1 83.4 0"/>
  <path stroke="${mid}" stroke-width="9" d="M52.4 77.4a39 39 0 0 1 55.2 0"/>
  <path stroke="${deep}" stroke-width="9" d="M66.6 91.6a19 19 0 0 1 26.8 0"/>
  <circle cx="80" cy="106" r="6.5" fill="${deep}"/>
  <circle cx="111" cy="98" r="18" fill="${white}" stroke="${soft}" stroke-width="5"/>
  <path stroke="${deep}" stroke-width="3.5" d="M105 92l12 12M117 92l-12 12"/>`,
);

/**
 * The dashed ring is where a coin would be. The back of the wallet is painted before the front, so
 * only its upper part shows. The white flap ends at x 124, flush with the right edge of the front.
 */
export const emptyWalletSvg = picture(
  160,
  140,
  `${disc(80, 72, 62)}${crumbs([9, 50, 4], [150, 34, 5], [152, 104, 3])}
  <circle cx="80" cy="34" r="12" stroke="${mid}" stroke-width="2.5" stroke-dasharray="5 5.05"/>
  <path fill="${mid}" d="M36 66a10 10 0 0 1 10-10h58a9 9 0 0 1 9 9v12H36z"/>
  <rect x="36" y="63" width="88" height="48" rx="10" fill="${deep}"/>
  <path fill="${white}" d="M124 78h-18a9 9 0 0 0 0 18h18z"/>
  <circle cx="107" cy="87" r="3.5" fill="${mid}"/>
  <path stroke="${mid}" stroke-width="2.5" d="M47 73h36"/>`,
);

/**
 * The sheet has to stay between the back and the front of the folder, since the front hides its
 * lower end. It is turned by 6 degrees about 80, 60, its own centre, so the tilt doesn't shift it.
 */
export const EmptyFilesIcon = picture(
  160,
  140,
  `${disc(80, 72, 62)}${crumbs([9, 50, 4], [150, 34, 5], [152, 104, 3])}
  <path fill="${mid}" d="M36 53a9 9 0 0 1 9-9h17a9 9 0 0 1 6.4 2.65L73.75 52H115a9 9 0 0 1 9 9v20H36z"/>
  <g transform="rotate(-6 80 60)">
    <rect x="52" y="30" width="56" height="60" rx="7" fill="${white}"/>
    <path stroke="${pale}" stroke-width="4.5" d="M63 44h34M63 55h22"/>
  </g>
  <path fill="${deep}" d="M34.2 78.2A9 9 0 0 1 43.1 68h73.8a9 9 0 0 1 8.9 10.2l-3.55 26A9 9 0 0 1 113.35 112h-66.7a9 9 0 0 1-8.9-7.8z"/>
  <path stroke="${mid}" stroke-width="4.5" d="M70 90h20"/>`,
);

/**
 * The pill is drawn lying flat and then turned by 45 degrees about its centre, 105, 96. Its border
 * of 5 reaches 2.5 inwards, so the two coloured halves are 21 high inside a body of 26 and just
 * meet the border.
 */
export const MedicalPrescriptionsEmptyComponentSvg = picture(
  160,
  140,
  `${disc(80, 72, 62)}${crumbs([9, 50, 4], [150, 34, 5], [152, 104, 3])}
  <rect x="46" y="32" width="60" height="78" rx="10" fill="${white}"/>
  <rect x="62" y="26" width="28" height="13" rx="6" fill="${deep}"/>
  <path stroke="${pale}" stroke-width="4.5" d="M58 54h36M58 66h36M58 78h20"/>
  <g transform="rotate(-45 105 96)">
    <rect x="77" y="83" width="56" height="26" rx="13" fill="${white}" stroke="${soft}" stroke-width="5"/>
    <path fill="${deep}" d="M105 85.5H90a10.5 10.5 0 0 0 0 21h15z"/>
    <path fill="${mid}" d="M105 85.5h15a10.5 10.5 0 0 1 0 21h-15z"/>
    <path stroke="${white}" stroke-width="2.5" d="M90.5 91.5h7"/>
  </g>`,
);

/**
 * The liquid is a smaller shape on top of the white flask, which leaves a rim of glass around it.
 * The bubbles are white inside the liquid and pale above its surface, as white ones wouldn't show
 * against the glass.
 */
export const MedicalTestEmptyComponentSvg = picture(
  160,
  140,
  `${disc(80, 72, 62)}${crumbs([9, 50, 4], [150, 34, 5], [152, 104, 3])}
  <path fill="${white}" d="M68 36h24v24.5l22.3 37.6a9 9 0 0 1-7.7 13.6H53.4a9 9 0 0 1-7.7-13.6L68 60.5z"/>
  <path fill="${mid}" d="M56.6 88c7.8-4.5 15.6 4.5 23.4 0s15.6 4.5 23.4 0l6 10.4a5.6 5.6 0 0 1-4.85 8.4H55.45a5.6 5.6 0 0 1-4.85-8.4z"/>
  <rect x="62" y="29" width="36" height="10" rx="5" fill="${deep}"/>
  <circle cx="70" cy="98" r="3.5" fill="${white}"/><circle cx="86" cy="101" r="2.5" fill="${white}"/>
  <circle cx="80" cy="74" r="3" fill="${pale}"/><circle cx="88" cy="66" r="2" fill="${pale}"/>`,
);

/** The service's sign: a bubble with a leaf in it. */
export const halvioMoreTabLogo = picture(
  96,
  96,
  `<rect x="4" y="4" width="88" height="88" rx="26" fill="#FFFFFF" fill-opacity=".14"/><path d="M48 22c16 0 27 11 27 25S64 72 48 72c-3 0-6-.4-8.700-1.200L27 75l2.700-10.500C24 60 21 54 21 47c0-14 11-25 27-25z" fill="#FFFFFF"/><path d="M48 60c-9-5-12-13-8-22 9 1 14 7 13 17M48 60c8-4 11-10 9-18-4 .500-7 2.500-8.500 6" stroke="#486DF6" stroke-width="3.500" fill="none"/>`,
);
