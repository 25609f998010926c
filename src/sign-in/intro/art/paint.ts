/** The colours of the intro: the brand's blues, and skin, sand and leaves that go with them. */
export const paint = {
  blue: '#486DF6',
  deep: '#2F49B8',
  ink: '#26315F',
  sky: '#91A7FA',
  skyShade: '#7C95F8',
  mist: '#C4D0FC',
  air: '#E9EDFE',
  peach: '#FFE3D1',
  sun: '#FFD9BF',
  coral: '#F4977A',
  leaf: '#86C4AC',
  leafShade: '#6FB198',
  mint: '#CDE9DD',
  hair: '#3A2E45',
};

/** A leaf that grows from a point. `turn` are the degrees from upright. */
export function leaf(x: number, y: number, turn: number, length: number, color: string, vein?: string) {
  const half = Math.round(length * 0.27);
  const [low, high] = [Math.round(length * 0.3), Math.round(length * 0.75)];
  const shape = `<path fill="${color}" d="M0 0C${half}-${low} ${half}-${high} 0-${length}C-${half}-${high}-${half}-${low} 0 0z"/>`;
  const line = vein
    ? `<path stroke="${vein}" stroke-width="1.6" stroke-linecap="round" d="M0 0v-${high}"/>`
    : '';
  return `<g transform="translate(${x} ${y}) rotate(${turn})">${shape}${line}</g>`;
}

export const introDrawing = (width: number, height: number, art: string) =>
  `<svg width="${width}" height="${height}" viewBox="0 0 ${width} ${height}" fill="none">${art}</svg>`;
