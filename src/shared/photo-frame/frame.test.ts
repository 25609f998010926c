import { fit, moved, resized, toPicture } from './frame';

const shown = { width: 300, height: 200 };
const whole = { x: 0, y: 0, ...shown };

test('a frame stays within the picture, and stays large enough for fingers', () => {
  const small = resized(whole, { right: true, lower: true }, -100, -50, shown);
  expect(small).toEqual({ x: 0, y: 0, width: 200, height: 150 });
  expect(moved(small, 500, 20, shown)).toEqual({ x: 100, y: 20, width: 200, height: 150 });
  expect(resized(small, { right: false, lower: false }, 500, -30, shown)).toEqual({
    x: 136,
    y: 0,
    width: 64,
    height: 150,
  });
});

test('the part that is cut out lies where the frame has shown it', () => {
  const picture = { width: 3000, height: 2000 };
  expect(fit(picture, { width: 300, height: 600 })).toEqual(shown);
  expect(toPicture({ x: 30, y: 20, width: 100, height: 80 }, shown, picture)).toEqual({
    x: 300,
    y: 200,
    width: 1000,
    height: 800,
  });
  expect(toPicture({ x: 0.04, y: 0, ...shown }, shown, picture)).toEqual({ x: 0, y: 0, ...picture });
});
