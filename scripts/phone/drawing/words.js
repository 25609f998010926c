/** Writes a line of words, with the views that stand among them, such as the sign of a currency. */
const { isDrawing } = require('../layout/kinds');
const { drawIcon } = require('./icons');
const { colour, escape, tag } = require('./marks');

/** Feelings and the like, for which no font is here. */
const FACE = '#F2B233';

const isFromRight = (text) => /^[^\p{L}]*[\p{Script=Arabic}\p{Script=Hebrew}]/u.test(text);

/** The words of a line, and apart from them each view among them. */
function runsOf(pieces) {
  const runs = [];
  for (const piece of pieces) {
    if (!runs.length || piece.part.view || runs.at(-1)[0].part.view) runs.push([]);
    runs.at(-1).push(piece);
  }
  return runs;
}

const widthOf = (pieces) => pieces.reduce((sum, piece) => sum + piece.width, 0);

function sign({ part: { view }, width, height }, x, y) {
  if (!isDrawing(view) || !width || !height) return '';
  const icon = drawIcon(view, { width, height }, `i${view.tag}-`, false);
  return tag('g', { transform: `translate(${x} ${y - height / 2})` }, icon);
}

function write(fonts, pieces, x, y, fromRight, isCut) {
  const parts = pieces.map(({ part, text }) => {
    const font = fonts.find(part.fontFamily);
    const looks = {
      'font-family': fonts.familyOf(font),
      'font-weight': font['OS/2'].usWeightClass,
      'font-size': part.fontSize ?? 14,
      fill: colour(part.color) ?? 'black',
      'text-decoration': part.textDecorationLine?.replace('none', ''),
    };
    if (/\p{Extended_Pictographic}/u.test(text)) return tag('tspan', { ...looks, fill: FACE }, '•');
    return tag('tspan', looks, escape(text));
  });
  if (isCut) parts.push('…');
  const size = Math.max(...pieces.map(({ part }) => part.fontSize ?? 14), 0);
  // These signs have the line run from the right, also where it begins with a number.
  const inner = fromRight ? `\u2067${parts.join('')}\u2069` : parts.join('');
  return tag('text', { x, y: y + size * 0.35, 'xml:space': 'preserve' }, inner);
}

/** `middle` is the height of the line's middle in its view. */
exports.drawLine = (fonts, { pieces, width }, middle, room, textAlign = 'auto', isCut = false) => {
  const fromRight = isFromRight(pieces.map(({ text }) => text).join(''));
  const spare = room.width - width;
  const isRight = textAlign === 'right' || (textAlign === 'auto' && fromRight);
  const left = room.x + (textAlign === 'center' ? spare / 2 : isRight ? spare : 0);
  let before = 0;
  return runsOf(pieces)
    .map((run, at, all) => {
      // From the right, blanks at the end would stand at the beginning.
      const words = run.slice(0, run.findLastIndex(({ isBlank }) => !isBlank) + 1);
      const x = fromRight ? left + width - before - widthOf(words) : left + before;
      before += widthOf(run);
      if (run[0].part.view) return sign(run[0], x, middle);
      return write(fonts, words, x, middle, fromRight, isCut && at === all.length - 1);
    })
    .join('');
};
