/**
 * Makes a mono WAV file with 16-bit samples in memory. recording computes the samples first,
 * because header needs their length in bytes. Both use RATE, so pitch and duration stay right if
 * it changes.
 */
const RATE = 11_025;
/** A slow chord: each tone swells and fades at its own pace. */
const TONES = [
  [196, 7],
  [246.9, 9],
  [293.7, 11],
  [392, 13],
] as const;

const header = (length: number) => {
  const bytes = Buffer.alloc(44);
  bytes.write('RIFF');
  // Counts everything after the first 8 bytes: 36 of the header, then the samples.
  bytes.writeUInt32LE(36 + length, 4);
  bytes.write('WAVEfmt ', 8);
  bytes.writeUInt32LE(16, 16);
  bytes.writeUInt16LE(1, 20);
  bytes.writeUInt16LE(1, 22);
  bytes.writeUInt32LE(RATE, 24);
  bytes.writeUInt32LE(RATE * 2, 28);
  bytes.writeUInt16LE(2, 32);
  bytes.writeUInt16LE(16, 34);
  bytes.write('data', 36);
  bytes.writeUInt32LE(length, 40);
  return bytes;
};

/** Quiet tones as a WAV file: voice notes, meditations. */
export function recording(seconds: number): Buffer {
  const samples = Buffer.alloc(seconds * RATE * 2);
  for (let index = 0; index < seconds * RATE; index += 1) {
    const now = index / RATE;
    // Fades in and out over one second, which avoids clicks.
    const ends = Math.min(1, now, seconds - now);
    const level = TONES.reduce(
      (sum, [pitch, pace]) =>
        sum + Math.sin(2 * Math.PI * pitch * now) * (0.5 - Math.cos((2 * Math.PI * now) / pace) / 2),
      0,
    );
    // Four tones reach at most 4 × 4000 = 16000; beyond 32767 the write would throw.
    samples.writeInt16LE(Math.round(level * ends * 4000), index * 2);
  }
  return Buffer.concat([header(samples.length), samples]);
}
