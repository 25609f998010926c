import decode from '../../node_modules/expo-image/src/utils/blurhash/decode';
import { draw, picture, type PictureKind } from '../pictures/picture';

test.each<PictureKind>(['woman', 'man', 'cover', 'banner', 'story', 'square', 'mood'])(
  'a %s is drawn, and its blurred preview has the colours of the picture',
  (kind) => {
    const { file, url, blurHash } = picture(kind, 3);
    expect(url.split('.').length).toBeGreaterThan(3);
    expect(draw(file)).toMatch(/^<svg .*<\/svg>$/);
    const preview = decode(blurHash, 8, 8);
    const top = preview.slice(0, 3);
    const ground = /stop-color="#(\w\w)(\w\w)(\w\w)"/
      .exec(draw(file)!)!
      .slice(1)
      .map((part) => parseInt(part, 16));
    for (const [channel, value] of ground.entries()) expect(Math.abs(top[channel]! - value)).toBeLessThan(40);
  },
);
