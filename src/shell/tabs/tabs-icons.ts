import { type TabLabel } from '@/foundation/navigation/tabs';
import { book } from '@/ui-kit/icons/shapes';

const line = (paths: string) =>
  `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" stroke="currentColor" stroke-width="1.6" stroke-linecap="round" stroke-linejoin="round">${paths}</svg>`;

/** The home icon is filled with the button's colour, the others are drawn in it. */
export const tabsIcons: Record<TabLabel, string> = {
  home: `<svg width="24" height="24" viewBox="0 0 24 24"><path fill="currentColor" fill-rule="evenodd" d="M10.6 3.1a2.2 2.2 0 0 1 2.8 0l6.8 5.5c.5.4.8 1 .8 1.7v8.2a2.5 2.5 0 0 1-2.5 2.5h-13A2.5 2.5 0 0 1 3 18.5v-8.2c0-.7.3-1.3.8-1.7l6.8-5.5ZM12 17.3s3.9-2.1 3.9-4.7c0-1.3-.9-2.2-2-2.2-.8 0-1.5.4-1.9 1.1-.4-.7-1.1-1.1-1.9-1.1-1.1 0-2 .9-2 2.2 0 2.6 3.9 4.7 3.9 4.7Z"/></svg>`,
  appointments: line(
    '<path d="M6.5 4.5h11A2.5 2.5 0 0 1 20 7v10.5a2.5 2.5 0 0 1-2.5 2.5h-11A2.5 2.5 0 0 1 4 17.5V7a2.5 2.5 0 0 1 2.5-2.5ZM4 9.5h16M8.3 3v3M15.7 3v3M9.2 14.7l1.9 1.9 3.7-3.7"/>',
  ),
  community: line(
    '<path d="M9 11.2a3.3 3.3 0 1 0 0-6.6 3.3 3.3 0 0 0 0 6.6ZM3 19.4c.3-3 2.8-5.2 6-5.2s5.7 2.2 6 5.2M15.3 4.9a3.3 3.3 0 0 1 0 6M17.6 14.7c1.9.8 3.2 2.5 3.4 4.7"/>',
  ),
  programs: line(`<path d="${book}"/>`),
  menu: line('<path d="M4.5 7h15M4.5 12h15M4.5 17h9"/>'),
};
