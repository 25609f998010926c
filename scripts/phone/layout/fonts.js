/** The fonts that the app has given to the phone, under the names that its texts ask for. */
const { existsSync, readdirSync } = require('node:fs');
const { basename, join } = require('node:path');
const fontkit = require('fontkit');

/** Pictures of feelings and the like come from the system's own font, with letters of about this width. */
const EMOJI = 1.25;

/** The files of all fonts in the packages, by their names in small letters. */
function findFiles(root) {
  const folder = join(root, 'node_modules/@expo-google-fonts');
  const all = existsSync(folder) ? readdirSync(folder, { recursive: true }) : [];
  return new Map(
    all
      .filter((file) => file.endsWith('.ttf'))
      .map((file) => [basename(file, '.ttf').toLowerCase(), join(folder, file)]),
  );
}

exports.createFonts = (root) => {
  const files = findFiles(root);
  const opened = new Map();
  const families = new Map();
  const widths = new Map();

  function open(name) {
    if (!opened.has(name)) opened.set(name, fontkit.openSync(files.get(name)));
    return opened.get(name);
  }
  /** Android and iOS write the way to a file differently, but both end it with the file's own name. */
  function add(family, address) {
    const name = [...files.keys()].find((one) =>
      address
        .toLowerCase()
        .replace(/\.ttf$/, '')
        .endsWith(one),
    );
    if (name) families.set(family, open(name));
  }
  /** Without the family that it asks for, a text gets the system's font, which is about as wide as this one. */
  const find = (family) => families.get(family) ?? open('figtree_400regular');

  const has = (font, word) =>
    [...word].every(
      (letter) => font.hasGlyphForCodePoint(letter.codePointAt(0)) || /\p{M}|\p{Cf}/u.test(letter),
    );

  /** Letters that a font lacks come from another one. */
  const fontFor = (font, word) =>
    has(font, word)
      ? font
      : [open('ibmplexsansarabic_400regular'), open('figtree_400regular')].find((one) => has(one, word));

  /** The width of a word, in parts of the font's size. */
  function widthOf(font, word) {
    const key = `${font.postscriptName} ${word}`;
    if (!widths.has(key)) {
      const real = fontFor(font, word);
      widths.set(
        key,
        real
          ? real.layout(word).advanceWidth / real.unitsPerEm
          : EMOJI * [...new Intl.Segmenter().segment(word)].length,
      );
    }
    return widths.get(key);
  }
  return {
    add,
    find,
    widthOf,
    /** The name under which other programs know a font, whatever its weight. */
    familyOf: (font) => font.familyName.replace(/ (Light|Medium|SemiBold|ExtraBold)$/, ''),
    files: () => [...opened.keys()].map((name) => files.get(name)),
  };
};
