import { act, fireEvent, render, screen } from '@testing-library/react';
import { Text } from 'react-native';
import { decodeBlurhash } from './decode-blurhash';
import { enlargedPlace, ImageModal } from './ImageModal';
import { ImageWithBlurhash } from './ImageWithBlurhash';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

const wait = (ms: number) => act(() => jest.advanceTimersByTime(ms));

describe('a picture with a placeholder', () => {
  const onAnimationEnd = jest.fn();
  beforeEach(() => {
    onAnimationEnd.mockClear();
    render(
      <ImageWithBlurhash
        imageUri="https://example.test/a.png"
        skelton={<Text>placeholder</Text>}
        onAnimationEnd={onAnimationEnd}
      />,
    );
  });
  const picture = () => document.querySelector('img')!;

  test('that comes from the cache shows at once', () => {
    fireEvent.load(picture());
    expect(onAnimationEnd).toHaveBeenCalledTimes(1);
    expect(screen.queryByText('placeholder')).toBeNull();
  });

  test.each(['load', 'error'] as const)('after a slow %s the placeholder fades', (event) => {
    wait(300);
    fireEvent[event](picture());
    wait(600);
    expect(onAnimationEnd).not.toHaveBeenCalled();
    expect(screen.queryByText('placeholder')).not.toBeNull();
    wait(200);
    expect(onAnimationEnd).toHaveBeenCalledTimes(1);
    expect(screen.queryByText('placeholder')).toBeNull();
  });
});

describe('the viewer', () => {
  test.each([
    ['a phone', { width: 414, height: 896 }, { side: 414, scale: 5.175, right: 147, down: 308 }],
    ['a wide window', { width: 1280, height: 800 }, { side: 800, scale: 10, right: 580, down: 260 }],
  ])('enlarges a thumbnail to the middle of %s', (_, window, expected) => {
    const place = enlargedPlace({ left: 20, top: 100, width: 80, height: 80 }, window);
    expect(place).toEqual({ ...expected, borderRadius: 8 / expected.scale });
  });

  test('closes once, even if it is tapped often, when the picture is back in its place', () => {
    const onClose = jest.fn();
    render(<ImageModal imageUri="a.png" width={80} height={80} left={0} top={0} show onClose={onClose} />);
    wait(200);
    fireEvent.click(screen.getByRole('button'));
    wait(400);
    fireEvent.click(screen.getByRole('button'));
    expect(onClose).not.toHaveBeenCalled();
    wait(1000);
    expect(onClose).toHaveBeenCalledTimes(1);
  });
});

test('a BlurHash gives its colours', () => {
  // One component: the average colour alone, #FF8000.
  const flat = decodeBlurhash('00TNoS');
  expect(Array.from(flat!.slice(0, 3))).toEqual([255, 128, 0]);
  expect(decodeBlurhash('LEHV6nWB2yk8pyo0adR*.7kCMdnj')).toHaveLength(768);
});

test.each(['', 'L', 'LEHV6nWB2yk8pyo0adR*.7kCMdn', 'LEHV6nWB2yk8pyo0adR*.7kCMdn"', 'undefined'])(
  'the text %j is no BlurHash',
  (text) => expect(decodeBlurhash(text)).toBeUndefined(),
);
