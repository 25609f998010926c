import { circle, outline, picture } from '@/ui-kit/icons/draw';
import {
  bookedDate,
  briefcase,
  crown,
  film,
  gift,
  heart,
  insurance,
  newPerson,
  person,
  smile,
} from '@/ui-kit/icons/shapes';

export const receiptIcon = outline(
  'M5.25 3.25v17.5l2.25-1.5 2.25 1.5 2.25-1.5 2.25 1.5 2.25-1.5 2.25 1.5V3.25zM8.75 8.25h6.5M8.75 12.25h6.5',
);
export const favouritesIcon = outline(heart());
export const giftIcon = outline(gift);
export const inviteIcon = outline(newPerson);
export const plusCrownIcon = outline(crown);
export const programsIcon = outline(
  'M3.75 6.5l1.5 1.5 2.5-3M3.75 13l1.5 1.5 2.5-3M3.75 19.5L5.25 21l2.5-3M11.25 6.75h9M11.25 13.25h9M11.25 19.75h9',
);
export const insuranceCardIcon = outline(insurance);
export const communityRowIcon = outline(
  `${circle(12, 8, 3.25)}M5.75 20.25a6.25 6 0 0 1 12.5 0M5 10.5a2.5 2.5 0 1 1 1.5-4.5M19 10.5A2.5 2.5 0 1 0 17.5 6M2.75 17a4 4 0 0 1 2.5-3.5M21.25 17a4 4 0 0 0-2.5-3.5`,
);
export const moodRowIcon = outline(smile);
export const businessRowIcon = outline(briefcase);
export const eventsRowIcon = outline(bookedDate);
export const coursesRowIcon = outline(film);
export const groupsRowIcon = outline(
  `${circle(8.25, 8, 3)}${circle(16.75, 9.25, 2.25)}M2.75 19.5a5.5 5.25 0 0 1 11 0M15.5 14.5a4.5 4.5 0 0 1 5.75 4.25`,
);
export const joinIcon = outline(`${person}M17.5 3.5v4M15.5 5.5h4`);

const face = (ground: string, skin: string, hair: string, coat: string) =>
  picture(
    36,
    36,
    `<circle cx="18" cy="18" r="18" fill="${ground}"/><path d="M7 34a11 10 0 0 1 22 0a18 18 0 0 1-22 0z" fill="${coat}"/><circle cx="18" cy="15.5" r="6.5" fill="${skin}"/><path d="M11 16c-1-7 3-10 7-10s8 3 7 10c-1-4-3-5.5-7-5.5S12 12 11 16z" fill="${hair}"/>`,
  );

/** Drawings of three people who have joined. */
export const joinedFaces = [
  face('#DCE7FF', '#F3CDB0', '#1F3169', '#486DF6'),
  face('#FCE9DC', '#E7B591', '#5B3A29', '#13A07A'),
  face('#DDF4EA', '#F0C7A5', '#2B2B35', '#F2A65A'),
];

/** A graduate's cap on a pale disc. */
export const studentsPicture = picture(
  88,
  88,
  '<circle cx="44" cy="44" r="36" fill="#FFFFFF"/><path d="M44 28L18 40l26 12 26-12z" fill="#1F3169"/><path d="M28 46v11c0 4 7 8 16 8s16-4 16-8V46l-16 7.500z" fill="#486DF6"/><path d="M68 41v14" stroke="#F2A65A" stroke-width="2.500"/><circle cx="68" cy="58" r="3" fill="#F2A65A"/><circle cx="20" cy="24" r="2.500" fill="#13C16D"/><circle cx="70" cy="22" r="2" fill="#F2A65A"/>',
);
