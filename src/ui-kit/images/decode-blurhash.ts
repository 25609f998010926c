const digits = '0123456789ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz#$%*+,-.:;=?@[]^_{|}~';
const valueOf = (text: string) => [...text].reduce((value, digit) => value * 83 + digits.indexOf(digit), 0);

/** Points on each side. A preview has few details, and the browser smooths them. */
const side = 16;
const waves = Array.from({ length: 9 }, (_, wave) =>
  Array.from({ length: side }, (_, point) => Math.cos((Math.PI * wave * (point + 0.5)) / side)),
);

const toLinear = (byte: number) => {
  const value = byte / 255;
  return value <= 0.04045 ? value / 12.92 : ((value + 0.055) / 1.055) ** 2.4;
};
const toByte = (linear: number) => {
  const value = Math.min(1, Math.max(0, linear));
  return Math.round((value <= 0.0031308 ? value * 12.92 : 1.055 * value ** (1 / 2.4) - 0.055) * 255);
};
const signedSquare = (value: number) => value * Math.abs(value);

/** The colours of a BlurHash: 16 by 16 points, row by row, three bytes each. Undefined for other texts. */
export function decodeBlurhash(hash: string): Uint8Array | undefined {
  const size = valueOf(hash.charAt(0));
  const columns = (size % 9) + 1;
  const rows = Math.floor(size / 9) + 1;
  if (hash.length !== 4 + 2 * columns * rows || [...hash].some((digit) => !digits.includes(digit))) return;

  const average = valueOf(hash.slice(2, 6));
  const strength = (valueOf(hash.charAt(1)) + 1) / 166;
  const colours = [[average >> 16, (average >> 8) & 255, average & 255].map(toLinear)];
  for (let at = 6; at < hash.length; at += 2) {
    const value = valueOf(hash.slice(at, at + 2));
    const parts = [Math.floor(value / 361), Math.floor(value / 19) % 19, value % 19];
    colours.push(parts.map((part) => signedSquare((part - 9) / 9) * strength));
  }

  const bytes = new Uint8Array(side * side * 3);
  for (let y = 0; y < side; y++)
    for (let x = 0; x < side; x++)
      for (let channel = 0; channel < 3; channel++) {
        let sum = 0;
        colours.forEach((colour, at) => {
          sum += colour[channel]! * waves[at % columns]![x]! * waves[Math.floor(at / columns)]![y]!;
        });
        bytes[(y * side + x) * 3 + channel] = toByte(sum);
      }
  return bytes;
}

// The head of an uncompressed bitmap of 16 by 16 points.
const head = new Uint8Array(54);
const fields = new DataView(head.buffer);
fields.setUint16(0, 0x424d);
for (const [at, value] of [
  [2, 54 + side * side * 3],
  [10, 54],
  [14, 40],
  [18, side],
  [22, -side],
  [26, 1 | (24 << 16)],
] as const)
  fields.setInt32(at, value, true);

const previews = new Map<string, string | undefined>();

/** The preview as the address of a picture. Kept for the next use, since lists often show the same faces. */
export function blurhashUri(hash: string): string | undefined {
  if (previews.has(hash)) return previews.get(hash);
  const bytes = decodeBlurhash(hash);
  let uri: string | undefined;
  if (bytes) {
    // Bitmaps have the blue value first.
    for (let at = 0; at < bytes.length; at += 3) [bytes[at], bytes[at + 2]] = [bytes[at + 2]!, bytes[at]!];
    uri = `data:image/bmp;base64,${btoa(String.fromCharCode(...head, ...bytes))}`;
  }
  if (previews.size > 500) previews.clear();
  previews.set(hash, uri);
  return uri;
}
