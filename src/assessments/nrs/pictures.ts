import { picture } from '@/ui-kit/icons/draw';

const navy = '#1C2B5A';
const blue = '#486DF6';
const pale = '#C4D0FC';
const skin = '#F6C9A8';
const shade = '#E9B08A';
const peach = '#FFB36B';
const green = '#13C06D';

const ground = `<circle cx="120" cy="100" r="84" fill="#FFFFFF"/>
  <circle cx="17" cy="66" r="5" fill="${pale}"/><circle cx="226" cy="52" r="4" fill="${peach}"/><circle cx="222" cy="146" r="6" fill="${pale}"/>
  <path d="M30 150c-9-4-14-12-13-22 10 1 16 8 16 18M30 150c0-11 6-18 16-20 2 10-4 18-16 20z" fill="${green}"/>`;

const face = (x: number) =>
  `<path d="M${x - 8} 108v18a8 8 0 0 0 16 0v-18z" fill="${shade}"/>
  <rect x="${x - 20}" y="62" width="40" height="54" rx="20" fill="${skin}"/>
  <path d="M${x - 8} 88h.01M${x + 8} 88h.01" stroke="${navy}" stroke-width="3.5"/>
  <path d="M${x - 5} 101c3 2.5 7 2.5 10 0" stroke="${navy}" stroke-width="2"/>`;

const man = (x: number) =>
  `<path d="M${x - 44} 176c0-30 14-46 44-46s44 16 44 46z" fill="${blue}"/>
  ${face(x)}
  <path d="M${x - 12} 130l12 13 12-13" stroke="#FFFFFF" stroke-width="4"/>
  <path d="M${x - 23} 86c-4-22 6-36 24-36 16 0 26 12 22 36-3-8-5-12-10-15-12 4-24 3-31-1-3 4-4 9-5 16z" fill="${navy}"/>`;

const woman = (x: number) =>
  `<path d="M${x - 42} 176c0-28 14-44 42-44s42 16 42 44z" fill="${peach}"/>
  ${face(x)}
  <path fill-rule="evenodd" d="M${x} 50c-20 0-31 15-31 36 0 26-8 38-8 50 12 14 66 14 78 0 0-12-8-24-8-50 0-21-11-36-31-36zM${x} 64c12 0 19 9 19 24 0 17-8 28-19 28s-19-11-19-28c0-15 7-24 19-24z" fill="${navy}"/>`;

const heart = (x: number, y: number) =>
  `<path d="M${x} ${y}c-4-6-15-6-15 3 0 7 9 12 15 17 6-5 15-10 15-17 0-9-11-9-15-3z" fill="#F58AA3" stroke="#FFFFFF" stroke-width="4"/>`;

const within = (art: string) => picture(240, 176, `${ground}${art}`);

export const pictures = {
  'nrs-male': within(man(120)),
  'nrs-female': within(woman(120)),
  'nrs-couple': within(`${woman(86)}${man(154)}${heart(120, 134)}`),
};

export type PictureName = keyof typeof pictures;
