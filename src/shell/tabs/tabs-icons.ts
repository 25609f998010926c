import { type TabLabel } from '@/foundation/navigation/tabs';

const line = (paths: string) =>
  `<svg width="24" height="24" viewBox="0 0 24 24" fill="none" stroke="currentColor" stroke-width="1.6" stroke-linecap="round" stroke-linejoin="round">${paths}</svg>`;

/** The home icon is filled with the button's colour, the others are drawn in it. */
export const tabsIcons: Record<TabLabel, string> = {
  home: `<svg width="24" height="24" viewBox="0 0 24 24"><path fill="currentColor" fill-rule="evenodd" d="M10.6 3.1a2.2 2.2 0 0 1 2.8 0l6.8 5.5c.5.4.8 1 .8 1.7v8.2a2.5 2.5 0 0 1-2.5 2.5h-13A2.5 2.5 0 0 1 3 18.500v-8.200c0-.7.3-1.300.8-1.700l6.800-5.500ZM12 17.300s3.900-2.100 3.900-4.700c0-1.300-.9-2.200-2-2.200-.8 0-1.500.4-1.900 1.100-.4-.7-1.100-1.100-1.900-1.100-1.100 0-2 .9-2 2.200 0 2.600 3.900 4.700 3.900 4.700Z"/></svg>`,
  appointments: line(
    '<path d="M6.500 4.500h11A2.500 2.500 0 0 1 20 7v10.500a2.500 2.500 0 0 1-2.500 2.500h-11A2.500 2.500 0 0 1 4 17.500V7a2.500 2.500 0 0 1 2.500-2.500ZM4 9.500h16M8.300 3v3M15.700 3v3M9.200 14.700l1.900 1.900 3.700-3.700"/>',
  ),
  community: line(
    '<path d="M9 11.200a3.300 3.300 0 1 0 0-6.600 3.300 3.300 0 0 0 0 6.600ZM3 19.400c.3-3 2.800-5.200 6-5.200s5.700 2.200 6 5.200M15.300 4.900a3.300 3.300 0 0 1 0 6M17.600 14.700c1.900.8 3.200 2.500 3.400 4.700"/>',
  ),
  programs: line(
    '<path d="M12 6.600C10.400 5.200 8 4.500 5 4.500c-.8 0-1.500.6-1.500 1.500v10.700c0 .8.700 1.500 1.500 1.500 3 0 5.400.6 7 1.800 1.600-1.200 4-1.800 7-1.800.8 0 1.500-.7 1.500-1.500V6c0-.9-.7-1.500-1.500-1.500-3 0-5.400.7-7 2.100ZM12 6.600V20"/>',
  ),
  menu: line('<path d="M4.500 7h15M4.500 12h15M4.500 17h9"/>'),
};
