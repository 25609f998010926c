/**
 * A chevron that points right, which is the way back in Arabic. It isn't centred in its square. So it stands
 * as far from the edge of the screen as the icons at the header's other end.
 */
export const backArrow = (color = '#0A1326') =>
  `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" xmlns="http://www.w3.org/2000/svg"><path fill="${color}" d="M12.22 19.53a.75.75 0 0 1 0-1.06L18.69 12l-6.47-6.47a.75.75 0 0 1 1.06-1.06l7 7a.75.75 0 0 1 0 1.06l-7 7a.75.75 0 0 1-1.06 0Z"/></svg>`;
