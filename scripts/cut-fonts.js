// Makes the fonts for browsers again from those of the phones: node scripts/cut-fonts.js
const { mkdirSync, readFileSync, rmSync, writeFileSync } = require('node:fs');
const { join } = require('node:path');
const subsetFont = require('subset-font');

const target = join(__dirname, '../src/platform/fonts/for-browsers');

/** What nearly all texts consist of. A browser loads the rest of an Arabic font when a text needs it. */
const EVERYDAY = codesIn(
  'U+20-7E, U+A0, U+AB, U+B7, U+BB, U+2000-200F, U+2013-2014, U+2018-201D, U+2022, U+2026-202F, U+2060-206F',
  'U+60C, U+61B, U+61F, U+621-655, U+660-66D, U+670-671, U+67E, U+686, U+698, U+6A4, U+6A9, U+6AF, U+6CC, U+FDFC',
);
const ARABIC = codesIn('U+600-6FF, U+750-77F, U+8A0-8FF, U+FB50-FDFF, U+FE70-FEFC');
/** Without what belongs to emojis: each of them would have a browser load the rest. */
const ALL = [...codesIn('U+20-36F, U+3C0, U+2000-22FF, U+25CA-25CC'), ...ARABIC];

/** Arabic letters need these to join. The others, such as raised digits, would be a seventh of the file. */
const ARABIC_FEATURES = [
  'calt',
  'ccmp',
  'fina',
  'init',
  'kern',
  'liga',
  'locl',
  'mark',
  'medi',
  'mkmk',
  'rlig',
];

function codesIn(...ranges) {
  return Array.from(ranges.join().matchAll(/U\+(\w+)(?:-(\w+))?/g), ([, from, to = from]) => {
    const first = parseInt(from, 16);
    return Array.from({ length: parseInt(to, 16) - first + 1 }, (_, index) => first + index);
  }).flat();
}

function rangesOf(codes) {
  const ranges = [];
  for (const code of codes) {
    if (ranges.at(-1)?.[1] === code - 1) ranges.at(-1)[1] = code;
    else ranges.push([code, code]);
  }
  const text = (code) => code.toString(16).toUpperCase();
  return ranges.map(([from, to]) => `U+${text(from)}${to > from ? `-${text(to)}` : ''}`).join();
}

async function cut(file, name, codes, keepFeatures) {
  const font = readFileSync(require.resolve(`@expo-google-fonts/${file}.ttf`)).toString('latin1');
  // The licence keeps the name "Plex" for the unchanged font, and wants to be in each copy: names 13 and 14.
  const renamed = Buffer.from(font.replaceAll('P\0l\0e\0x', 'P\0a\0r\0t'), 'latin1');
  const options = { targetFormat: 'woff2', preserveNameIds: [13, 14], keepFeatures };
  writeFileSync(
    join(target, `${name}.woff2`),
    await subsetFont(renamed, String.fromCodePoint(...codes), options),
  );
}

async function cutFonts() {
  rmSync(target, { recursive: true, force: true });
  mkdirSync(target);
  const parts = { everyday: EVERYDAY, rest: ALL.filter((code) => !EVERYDAY.includes(code)) };
  for (const weight of ['300Light', '400Regular', '500Medium', '600SemiBold', '700Bold', '800ExtraBold']) {
    const name = weight.slice(3).toLowerCase();
    await cut(`figtree/${weight}/Figtree_${weight}`, `latin-${name}`, ALL);
    // The Arabic font has no bolder letters than these.
    if (name === 'extrabold') break;
    for (const [part, codes] of Object.entries(parts)) {
      const file = `ibm-plex-sans-arabic/${weight}/IBMPlexSansArabic_${weight}`;
      await cut(file, `arabic-${name}-${part}`, codes, ARABIC_FEATURES);
    }
  }
  const ranges = Object.entries(parts).map(([part, codes]) => [
    part,
    { all: rangesOf(codes), arabic: rangesOf(codes.filter((code) => ARABIC.includes(code))) },
  ]);
  writeFileSync(join(target, 'ranges.json'), `${JSON.stringify(Object.fromEntries(ranges), null, 2)}\n`);
}

void cutFonts();
