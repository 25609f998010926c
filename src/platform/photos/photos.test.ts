import { cutPhoto } from '.';

const mockManipulate = jest.fn();

jest.mock('./service', () => jest.requireActual('./service.native'));
jest.mock('../device', () => ({ isIos: false }));
jest.mock('../files/phone-files.native', () => ({ sizeOf: async () => 1 }));
jest.mock('expo-image-manipulator', () => ({
  SaveFormat: { JPEG: 'jpeg' },
  ImageManipulator: { manipulate: (...about: unknown[]) => mockManipulate(...about) },
}));

/** Reads a picture of this size as the library does: within the limits, with its shape kept. */
function open(width: number, height: number) {
  const steps: [string, object][] = [];
  const releases = jest.fn();
  mockManipulate.mockImplementation((_uri, { maxWidth, maxHeight }) => {
    const scale = Math.min(maxWidth / width, maxHeight / height, 1);
    const drawn = {
      width: Math.round(width * scale),
      height: Math.round(height * scale),
      saveAsync: async () => ({ uri: 'file:///cut.jpg', width: 1, height: 1 }),
      release: releases,
    };
    return {
      renderAsync: async () => drawn,
      crop: (about: object) => steps.push(['crop', about]),
      resize: (about: object) => steps.push(['resize', about]),
      release: releases,
    };
  });
  return { steps, releases, photo: { uri: 'file:///a.heic', name: 'a.heic', mimeType: '', width, height } };
}

test('a phone reads no more of a large photo than it needs, and finds the chosen part in it', async () => {
  const large = open(12_000, 9000);
  await cutPhoto(large.photo, { frame: { x: 6000, y: 0, width: 6000, height: 9000 } });
  expect(large.steps).toEqual([['crop', { originX: 2048, originY: 0, width: 2048, height: 3072 }]]);
  expect(large.releases).toHaveBeenCalledTimes(3);

  const sent = open(12_000, 9000);
  await cutPhoto(sent.photo, { largest: { width: 822.8, height: 1782 } });
  expect(mockManipulate).toHaveBeenLastCalledWith(sent.photo.uri, { maxWidth: 823, maxHeight: 1782 });
  expect(sent.steps).toEqual([['crop', { originX: 0, originY: 0, width: 823, height: 617 }]]);

  const small = open(600, 400);
  await cutPhoto(small.photo, { frame: { x: 10, y: 20, width: 100, height: 50 } });
  expect(small.steps).toEqual([['crop', { originX: 10, originY: 20, width: 100, height: 50 }]]);
});
