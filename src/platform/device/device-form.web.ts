/** A screen whose short side is this wide shows a page the way a tablet does. */
const TABLET_SHORT_SIDE = 600;

export function deviceForm(): 'Handset' | 'Tablet' {
  if (typeof screen === 'undefined') return 'Handset';
  return Math.min(screen.width, screen.height) >= TABLET_SHORT_SIDE ? 'Tablet' : 'Handset';
}
