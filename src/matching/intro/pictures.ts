import { blue, box, circle, green, picture } from '@/ui-kit/icons/draw';

/** A face, and what is said. */
export const help_intro_1 = picture(
  280,
  84,
  `<path fill="#E9EDFE" d="${circle(42, 42, 28)}"/><path fill="${blue}" d="${circle(42, 35, 9)}M25 62a17 15 0 0 1 34 0a28 28 0 0 1-34 0z"/>
<path fill="#E9EDFE" d="${box(86, 16, 130, 22, 11)}"/><path stroke="${blue}" stroke-width="4" d="M100 27h76"/>
<path fill="#E2F7ED" d="${box(132, 46, 130, 22, 11)}"/><path stroke="${green}" stroke-width="4" d="M146 57h88"/>`,
);

/** A question that is answered. */
export const help_intro_2 = picture(
  170,
  48,
  `<path fill="#E2F7ED" d="${circle(26, 24, 13)}"/><path stroke="${green}" stroke-width="3" d="M20.500 24l4 4 7.500-8"/>
<path stroke="#C4D0FC" stroke-width="5" d="M54 18h92M54 31h58"/>`,
);
