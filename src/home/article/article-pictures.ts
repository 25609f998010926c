import { picture } from '@/ui-kit/icons/draw';

/** An open book with a heart over it. */
export const bookPicture = picture(
  104,
  104,
  `<circle cx="52" cy="52" r="52" fill="#EBE9FD"/>
  <path d="M52 42c-2.6-4-10-4.4-10 1.8 0 4.6 5.6 8 10 11.2 4.4-3.2 10-6.6 10-11.2 0-6.2-7.4-5.8-10-1.8z" fill="#F58AA3"/>
  <path d="M52 68c-6-5-16-7-27-6v18c11-1 21 1 27 6 6-5 16-7 27-6V62c-11-1-21 1-27 6z" fill="#FFFFFF"/>
  <path d="M52 68c-6-5-16-7-27-6v18c11-1 21 1 27 6zM52 68c6-5 16-7 27-6v18c-11-1-21 1-27 6z" stroke="#9F92F9" stroke-width="2"/>
  <path d="M31 68.5c5-.1 10 .9 15 3M31 74c5-.1 10 .9 15 3M73 68.5c-5-.1-10 .9-15 3M73 74c-5-.1-10 .9-15 3" stroke="#C9C1FC"/>`,
);

/** A sheet with answers, and a hand-sized heart among them. */
export const questionsPicture = picture(
  104,
  104,
  `<circle cx="52" cy="52" r="52" fill="#FFF3E6"/>
  <path d="M34 24h36a5 5 0 0 1 5 5v50a5 5 0 0 1-5 5H34a5 5 0 0 1-5-5V29a5 5 0 0 1 5-5z" fill="#FFFFFF" stroke="#FFB36B" stroke-width="2"/>
  <path d="M44 20h16v8H44z" fill="#FFB36B" stroke="#FFB36B" stroke-width="2"/>
  <path d="M37 41l2.5 2.5 5-5M37 56l2.5 2.5 5-5" stroke="#13C16D" stroke-width="2"/>
  <path d="M51 41h16M51 56h16M51 71h16" stroke="#FFD5AD" stroke-width="3"/>
  <path d="M41 68.5c-1.1-1.7-4.6-1.9-4.6.9 0 2.1 2.6 3.6 4.6 5 2-1.4 4.6-2.9 4.6-5 0-2.8-3.5-2.6-4.6-.9z" fill="#F58AA3"/>`,
);
