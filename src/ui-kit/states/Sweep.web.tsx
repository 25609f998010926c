import { PlainView } from '../view/Plain';
import { type SweepProps } from './sweep-props';

/** Not done by a style: for each animation that one starts or repeats, React looks through the whole page. */
const sweep = (from: string, to: string) => (view: HTMLElement | null) => {
  const shift = (x: string, offset: number) => ({ transform: `translateX(${x})`, offset });
  const running = view?.animate?.([shift(from, 0), shift(to, 0.7), shift(to, 1)], {
    duration: 1600,
    iterations: Infinity,
  });
  return () => running?.cancel();
};

const rightwards = { ref: sweep('-100%', '100%') };
const leftwards = { ref: sweep('100%', '-100%') };

export function Sweep({ leftwards: isLeftwards, style }: SweepProps) {
  return <PlainView {...(isLeftwards ? leftwards : rightwards)} style={style} />;
}
