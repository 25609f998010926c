/** Fills whatever it lies in. A wide card loses some of the hills, never the moon. */
const sky = (art: string) =>
  `<svg viewBox="0 0 382 126" preserveAspectRatio="xMidYMin slice" fill="none">${art}</svg>`;

const hills = (far: string, near: string) =>
  `<path fill="${far}" d="M0 80C62 50 128 54 196 76S322 94 382 62V126H0z"/><path fill="${near}" d="M0 108C84 82 150 94 222 106S336 112 382 94V126H0z"/>`;

const star = (x: number, y: number, r: number) => `<circle cx="${x}" cy="${y}" r="${r}" fill="#FFFFFF"/>`;

/** Lies behind today's mood. Drawn for texts that run from right to left, and mirrored for the others. */
export const skies = {
  day: {
    colors: ['#FFF8EA', '#FFEBC6'],
    picture: sky(
      `<circle cx="182" cy="32" r="24" fill="#FFE7B0"/><circle cx="182" cy="32" r="15" fill="#FFD37C"/>${hills('#FFE9C2', '#FFE2AF')}`,
    ),
  },
  night: {
    colors: ['#1B2352', '#35407F'],
    picture: sky(
      `${star(144, 16, 1.5)}${star(222, 46, 1.5)}${star(126, 48, 1)}${star(236, 12, 1)}${star(210, 20, 1)}${star(64, 56, 1)}${star(318, 54, 1.5)}<path fill="#FFE3A6" d="M182 14a16 16 0 1 0 15 23a13 13 0 0 1-15-23z"/>${hills('#2A3470', '#232C61')}`,
    ),
  },
} as const;
