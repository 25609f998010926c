import { height, width } from './scale';

class Dimension {
  readonly gapW1 = width(1);
  readonly gapW2 = width(2);
  readonly gapW4 = width(4);
  readonly gapW8 = width(8);
  readonly gapW10 = width(10);
  readonly gapW12 = width(12);
  readonly gapW14 = width(14);
  readonly gapW16 = width(16);
  readonly gapW20 = width(20);
  readonly gapW24 = width(24);
  readonly gapW32 = width(32);
  readonly gapW48 = width(48);
  readonly gapW64 = width(64);
  readonly gapW128 = width(128);
  readonly gapW150 = width(150);

  readonly gapH2 = height(2);
  readonly gapH4 = height(4);
  readonly gapH8 = height(8);
  readonly gapH10 = height(10);
  readonly gapH12 = height(12);
  readonly gapH16 = height(16);
  readonly gapH20 = height(20);
  readonly gapH24 = height(24);
  readonly gapH32 = height(32);
  readonly gapH36 = height(36);
  readonly gapH42 = height(42);
  readonly gapH48 = height(48);
  readonly gapH56 = height(56);
  readonly gapH64 = height(64);
  readonly gapH128 = height(128);
  readonly gapH150 = height(150);

  readonly inputHeight = width(48);
  readonly inputRadius = width(4);
}

/**
 * The common spacings, computed once so that style sheets take them as constants.
 * @deprecated Nothing uses it; take `across` and `down`.
 */
export const dimension = new Dimension();
