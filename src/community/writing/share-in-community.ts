import { picture } from '@/ui-kit/icons/draw';

/** One tells, others listen. */
export const shareInCommunity = picture(
  222,
  222,
  `<circle cx="111" cy="111" r="92" fill="#E9EDFE"/>
  <circle cx="22" cy="70" r="5" fill="#FFD9C2"/><circle cx="204" cy="60" r="7" fill="#ADE6F5"/><circle cx="196" cy="176" r="4" fill="#91A7FA"/><circle cx="34" cy="166" r="6" fill="#D0F3E2"/>
  <path fill="#FFFFFF" d="M60 66a14 14 0 0 1 14-14h66a14 14 0 0 1 14 14v34a14 14 0 0 1-14 14h-36l-16 14v-14H74a14 14 0 0 1-14-14z"/>
  <path fill="#F47C5D" d="M107 98c-9-6.5-15.5-11.5-15.5-18.5a8.2 8.2 0 0 1 15.5-3.8 8.2 8.2 0 0 1 15.5 3.8c0 7-6.5 12-15.5 18.5z"/>
  <circle cx="70" cy="146" r="12" fill="#13294B"/><path fill="#486DF6" d="M48 190a22 26 0 0 1 44 0z"/>
  <circle cx="112" cy="150" r="12" fill="#FFD9C2"/><path fill="#13C16D" d="M90 194a22 26 0 0 1 44 0z"/>
  <circle cx="154" cy="146" r="12" fill="#91A7FA"/><path fill="#13294B" d="M132 190a22 26 0 0 1 44 0z"/>`,
);
