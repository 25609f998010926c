/*
 * Builds the SVG strings for prescriptions, tests, downloads and measures. A path that is needed
 * in several colours is a private constant here, and each exported icon is that path in one
 * colour. The date and time icons come from `schedule` and are passed on under further names.
 */
import { blue, dot, gray, outline, picture, ring } from './draw';
import { flask, heart } from './shapes';

/**
 * The second subpath is the seam across the middle of the capsule.
 */
const capsule =
  'M10.93 19.43l8.5-8.5a4.5 4.5 0 0 0-6.36-6.36l-8.5 8.5a4.5 4.5 0 0 0 6.36 6.36zM8.82 8.82l6.36 6.36';
const tube = 'M13.5 3.25l7.25 7.25M15 4.75L4.57 15.18a3.99 3.99 0 0 0 5.64 5.64L19.25 9M8.25 11.5h8.5';
/**
 * The arc covers three quarters of the circle, clockwise from the top to the left. Two dots on the
 * same circle fill the open quarter, and a tick stands inside.
 */
const progress = `M12 2.75a9.25 9.25 0 1 1-9.25 9.25${dot(3.9, 7.6)}${dot(7.6, 3.9)}M8.25 12.25l2.75 2.75 5-5.5`;

const downArrow = `${ring}M12 7.25v9.25M8.25 12.75L12 16.5l3.75-3.75`;
const tray = 'M12 3v12.25M7.75 11.25L12 15.5l4.25-4.25M3.75 16.25v1.5a3 3 0 0 0 3 3h10.5a3 3 0 0 0 3-3v-1.5';

export {
  birthDateIcon as calendarSvg3,
  birthDateIcon as medicalTestDateIcon,
  timeEventIcon as medicalTestTimeIcon,
  timeEventIcon as watchSvg2,
} from './schedule';
export const medicalPrescriptionsSvg = outline(capsule);
export const medicalTestsSvg = outline(flask);
export const medicalTestIcon = outline(tube);
export const medicalTestStatusIcon = outline(progress, { color: gray });
export const medicalTestDownloadIcon = outline(tray, { color: '#2970FF' });
export const downloadIcon = outline(tray, { color: '#FFFFFF' });
export const blackDownloadIcon = outline(tray);
/**
 * The same string as the test status, so a change there shows here too.
 */
export const statusIcon = medicalTestStatusIcon;
export const downloadCircleSvg = outline(downArrow);
export const whiteDownloadCircleIcon = outline(downArrow, { color: '#FFFFFF' });
export const blueDownloadCircleIcon = outline(downArrow, { color: blue });
export const mentalHealthMeasuresSvg = outline(
  `M8.5 21.25v-1.1c0-1.2-.85-2.1-1.9-2.95A8 8 0 1 1 19.2 9.5l1.5 2.9a.8.8 0 0 1-.4 1.15l-1.3.5v2.2a2.25 2.25 0 0 1-2.25 2.25h-2v2.75${heart(11.5, 10.85, 0.42)}`,
);
/**
 * `picture` sets no stroke colour on the root, so the letter's line has to bring its own.
 */
export const ziriduLogo = picture(
  32,
  32,
  `<rect width="32" height="32" rx="8" fill="#E0F5FB"/><path fill="#00B2E2" d="M16 6.5c3.9 4.2 6.25 7.5 6.25 10.9a6.25 6.25 0 0 1-12.5 0c0-3.4 2.35-6.7 6.25-10.9z"/><path stroke="#FFFFFF" stroke-width="1.75" d="M13.25 15.25h5.5l-5.5 4.75h5.5"/>`,
);
