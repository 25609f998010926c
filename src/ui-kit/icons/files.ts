/*
 * Builds the SVG strings for documents: outlines for pages, folders and articles, and coloured
 * badges for file formats. The badges share one page drawing and differ in colour and letters.
 */
import { outline, picture } from './draw';
import { approvedPage, calendar, medicalPage, writtenPage } from './shapes';

/**
 * The letters are stroked path data, not text, so no font is involved. They have to fit a page
 * that spans x 8 to 33 and y 4 to 36, below the folded corner that ends at 13.5.
 */
const fileBadge = (color: string, letters: string) =>
  picture(
    40,
    40,
    `<path fill="${color}" d="M12 4h11.5L33 13.5V32a4 4 0 0 1-4 4H12a4 4 0 0 1-4-4V8a4 4 0 0 1 4-4z"/><path fill="#FFFFFF" fill-opacity=".45" d="M23.5 4L33 13.5h-6.5a3 3 0 0 1-3-3z"/><path stroke="#FFFFFF" stroke-width="1.75" d="${letters}"/>`,
  );

export const AppointmentFilesSvg = outline(`${calendar}M7.75 13.75h8.5M7.75 17.25h5`);
export const myFilesSvg = outline(
  'M2.75 7.25a3 3 0 0 1 3-3h2.6a3 3 0 0 1 2.2.95l.85.9a3 3 0 0 0 2.2.95h4.65a3 3 0 0 1 3 3v6.7a3 3 0 0 1-3 3H5.75a3 3 0 0 1-3-3zM6.75 15.75h4.5',
);
export const medicalReportSVG = outline(medicalPage);
export const approvalSvgIcon = outline(approvedPage);
export const myPostItemIcon = outline(writtenPage);
export const blogSvg = outline(
  `M18 8.75h.75a2.5 2.5 0 0 1 2.5 2.5v6.25a2.75 2.75 0 0 1-5.5 0v-11a2.75 2.75 0 0 0-2.75-2.75H5.5A2.75 2.75 0 0 0 2.75 6.5V17a3.25 3.25 0 0 0 3.25 3.25h12.5M6.5 8h5.5M6.5 12h5.5M6.5 16h3.5`,
);
export const PDFIcon = fileBadge(
  '#DB1818',
  'M13.5 28v-7h1.9a2.1 2.1 0 0 1 0 4.2h-1.9M20 28v-7h1.25a3.5 3.5 0 0 1 0 7zM27 28v-7h3M27 24.6h2.4',
);
/**
 * The letter is a single zigzag stroke.
 */
export const WordIcon = fileBadge('#2970FF', 'M14.5 20l2.75 8.5L20.5 20l3.25 8.5L26.5 20');
