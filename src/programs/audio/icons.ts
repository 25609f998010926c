import { outline } from '@/ui-kit/icons/draw';

export const playMark = outline(
  'M8.5 6.1v11.8a.8.8 0 0 0 1.2.7l9.5-5.9a.8.8 0 0 0 0-1.4L9.7 5.4a.8.8 0 0 0-1.2.7z',
);
export const pauseMark = outline('M9 6.5v11M15 6.5v11', { weight: 2.25 });
/** A loudspeaker with two waves. */
export const outputIcon = outline(
  'M4 9.75v4.5a1 1 0 0 0 1 1h2.75L12 18.75V5.25L7.75 8.75H5a1 1 0 0 0-1 1zM15.25 9.25a4 4 0 0 1 0 5.5M17.75 6.75a7.5 7.5 0 0 1 0 10.5',
);
