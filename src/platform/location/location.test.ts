import { readPosition } from '.';

const getCurrentPosition = jest.fn<void, [(found: object) => void, (failure: object) => void]>();
beforeAll(() => Object.defineProperty(navigator, 'geolocation', { value: { getCurrentPosition } }));

test('a device that can’t tell where it is, or takes too long, gives nothing', async () => {
  const coords = { latitude: 24.7, longitude: 46.7, accuracy: 12 };
  getCurrentPosition.mockImplementationOnce((found) => found({ coords }));
  expect(await readPosition(1000)).toEqual({ latitude: 24.7, longitude: 46.7 });
  getCurrentPosition.mockImplementationOnce((_found, fail) => fail({ code: 2 }));
  expect(await readPosition(1000)).toBeUndefined();
  expect(await readPosition(10)).toBeUndefined();
});
