/*
 * Compares the pixels with 12 cosine waves and packs the results into 28 characters. wave gives
 * the strength of one wave for each colour channel, in linear light. blurHash stores the first,
 * flat wave as the average colour and scales the other eleven by the strongest value among them.
 */
import type { Colour } from './drawing';

/** Writes a square of pixels as a BlurHash text: the colours of a few slow waves across the picture. */
const DIGITS = '0123456789ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz#$%*+,-.:;=?@[]^_{|}~';
const WAVES_X = 4;
const WAVES_Y = 3;

/**
 * Base 83 with the highest digit first: digits(100, 2) is 1 × 83 + 17, written "1H".
 */
const digits = (value: number, length: number) =>
  Array.from({ length }, (_, index) => DIGITS[Math.floor(value / 83 ** (length - 1 - index)) % 83]).join('');

const toLinear = (value: number) => {
  const part = value / 255;
  return part <= 0.04045 ? part / 12.92 : ((part + 0.055) / 1.055) ** 2.4;
};
const toScreen = (value: number) => {
  const part = Math.min(1, Math.max(0, value));
  return Math.round((part <= 0.0031308 ? part * 12.92 : 1.055 * part ** (1 / 2.4) - 0.055) * 255);
};
const signedRoot = (value: number) => Math.sign(value) * Math.sqrt(Math.abs(value));

function wave(pixels: Colour[], size: number, across: number, down: number): number[] {
  const sum = [0, 0, 0];
  for (const [index, pixel] of pixels.entries()) {
    const x = (index % size) / size;
    const y = Math.floor(index / size) / size;
    const weight = Math.cos(Math.PI * across * x) * Math.cos(Math.PI * down * y);
    for (const [channel, value] of pixel.entries()) sum[channel]! += weight * toLinear(value);
  }
  // Waves that vary count double, because the square of a cosine averages only a half.
  return sum.map((value) => (value * (across || down ? 2 : 1)) / pixels.length);
}

export function blurHash(pixels: Colour[]) {
  // The number of pixels must be a square, or rows and columns come out wrong.
  const size = Math.sqrt(pixels.length);
  const waves = Array.from({ length: WAVES_X * WAVES_Y }, (_, index) =>
    wave(pixels, size, index % WAVES_X, Math.floor(index / WAVES_X)),
  );
  const [average, ...details] = waves as [number[], ...number[][]];
  const strongest = Math.max(...details.flat().map(Math.abs));
  // Kept as a step from 0 to 82 that stands for (scale + 1) / 166: a strongest value of 0.3 gives
  // 49, which stands for 0.301.
  const scale = Math.max(0, Math.min(82, Math.floor(strongest * 166 - 0.5)));
  const [red, green, blue] = average.map(toScreen) as [number, number, number];
  // Each channel becomes a level from 0 to 18, with 9 for zero. Three levels in base 19 reach at
  // most 6858, which fits into two digits of base 83.
  const detail = (channels: number[]) =>
    channels
      .map((value) => Math.floor(signedRoot(value / ((scale + 1) / 166)) * 9 + 9.5))
      .map((level) => Math.max(0, Math.min(18, level)))
      .reduce((whole, level) => whole * 19 + level, 0);
  return [
    digits(WAVES_X - 1 + (WAVES_Y - 1) * 9, 1),
    digits(scale, 1),
    digits((red << 16) + (green << 8) + blue, 4),
    ...details.map((channels) => digits(detail(channels), 2)),
  ].join('');
}
