/** Dark, since white isn't visible on the bar's green. */
const line = (path: string) =>
  `<svg width="24" height="24" viewBox="0 0 24 24" fill="none"><path d="${path}" stroke="#0A1326" stroke-width="1.75" stroke-linecap="round" stroke-linejoin="round"/></svg>`;

export const cross = line('M7 7l10 10M17 7L7 17');
export const arrow = line('M5 12h14M13 6l6 6-6 6');
