import { frameOf, type Placing, type TileType } from './tiles';

const alone = {
  selected: 'consultant',
  hasVideo: true,
  hasGuest: false,
  isFramed: false,
  window: { width: 1024, height: 768 },
  bottom: 900,
  top: 0,
} as const;
const frame = (type: TileType, more: Partial<Placing> = {}) => frameOf({ ...alone, type, ...more });
const centre = ({ left, width }: { left: number; width: number }) => left + width / 2;

test('the large picture fills a window that lies flat, no more', () => {
  expect(frame('consultant')).toMatchObject({ left: 0, top: 0, width: 1024, height: 768 });
});

test('a framed picture stays whole above the small ones', () => {
  const framed = frame('consultant', { isFramed: true });
  expect(framed.width / framed.height).toBeCloseTo(4 / 3);
  expect(framed.top + framed.height).toBeLessThan(frame('patient').top);
});

test('small tiles lie above the large one, each on its side once there is a guest or the window lies flat', () => {
  expect(centre(frame('patient', { window: { width: 768, height: 1024 } }))).toBe(384);
  expect(frame('patient').zIndex).toBeGreaterThan(frame('consultant').zIndex);
  const sides = (selected: TileType, ...small: TileType[]) =>
    small.map((type) => (centre(frame(type, { selected, hasGuest: true })) < 512 ? 'left' : 'right'));
  expect(centre(frame('patient'))).toBeLessThan(512);
  expect(sides('consultant', 'patient', 'guest')).toEqual(['left', 'right']);
  expect(sides('patient', 'guest', 'consultant')).toEqual(['left', 'right']);
  expect(sides('guest', 'patient', 'consultant')).toEqual(['left', 'right']);
});
