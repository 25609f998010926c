import { outline, picture } from '@/ui-kit/icons/draw';

const white = '#FFFFFF';

export const playMark = picture(
  14,
  16,
  `<path fill="${white}" d="M.75 2.35A1.6 1.6 0 0 1 3.2.98l9.1 5.65a1.6 1.6 0 0 1 0 2.74L3.2 15.02a1.6 1.6 0 0 1-2.45-1.37z"/>`,
);
export const pauseMark = outline('M12 9v14M20 9v14', { color: white, size: 32, grid: 32, weight: 3 });

/** A turn around the figure 10. */
const skip = (arrow: string, arc: string) =>
  outline(
    `${arrow}${arc}M12.25 14.5l2-1.5v7M18.75 13a1.75 1.75 0 0 1 1.75 1.75v3.5a1.75 1.75 0 0 1-3.5 0v-3.5A1.75 1.75 0 0 1 18.75 13z`,
    {
      color: white,
      size: 32,
      grid: 32,
    },
  );
export const skipBackMark = skip('M13.5 2.75L9.75 6.25l3.75 3.5', 'M9.75 6.25H16A10.5 10.5 0 1 1 5.5 16.75');
export const skipForwardMark = skip(
  'M18.5 2.75l3.75 3.5-3.75 3.5',
  'M22.25 6.25H16A10.5 10.5 0 1 0 26.5 16.75',
);
