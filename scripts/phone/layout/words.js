/** Breaks texts into lines, as phones do. */
const { isText, isWords } = require('./kinds');

const INHERITED = ['color', 'fontFamily', 'fontSize', 'letterSpacing', 'lineHeight', 'textDecorationLine'];

/** The parts of a text, each with its own look. A view that stands among the words is a part too. */
function partsOf(node, look = {}) {
  if (isWords(node)) return [{ ...look, text: String(node.props.text ?? '') }];
  if (!isText(node)) return [{ ...look, text: '', view: node }];
  const own = { ...look };
  for (const name of INHERITED) if (node.props[name] !== undefined) own[name] = node.props[name];
  return node.children.flatMap((child) => partsOf(child, own));
}

/** Splits at blanks, which end a word, and behind hyphens, where a line may end too. */
const PIECES = /\n|[^\S\n\u00a0\u202f]+|[^\s-]*-+|(?:[^\s-]|[\u00a0\u202f])+/g;

exports.createWords = ({ fonts, isAndroid }) => {
  function heightOf(font, size) {
    const { ascent, descent, lineGap, unitsPerEm } = font;
    return ((ascent - descent + (isAndroid ? 0 : lineGap)) / unitsPerEm) * size;
  }

  function* piecesOf(parts) {
    for (const part of parts) {
      const { fontSize: size = 14, letterSpacing = 0, lineHeight, view } = part;
      const font = fonts.find(part.fontFamily);
      const height = lineHeight || heightOf(font, size);
      if (view) {
        const [across, down] = [view.props.width, view.props.height].map((length) => Number(length) || 0);
        yield { part, text: '\ufffc', width: across, height: down };
      }
      for (const [text] of part.text.matchAll(PIECES)) {
        const isBlank = !text.trim();
        const width = text === '\n' ? 0 : fonts.widthOf(font, text) * size + letterSpacing * text.length;
        yield { part, text, width, height, isBlank, endsWord: isBlank || text.endsWith('-') };
      }
    }
  }

  /** Puts pieces that belong together into one word, also when only a part of it is bold. */
  function wordsOf(parts) {
    const words = [];
    let isOpen = false;
    for (const piece of piecesOf(parts)) {
      if (isOpen && !piece.isBlank) words.at(-1).push(piece);
      else words.push([piece]);
      isOpen = !piece.endsWord;
    }
    return words;
  }

  /** The lines of a text in this room, and the words that are too long for a line. */
  function breakUp(parts, room = Infinity, mostLines = 0) {
    const lines = [];
    const broken = [];
    let line;
    const begin = () => lines.push((line = { pieces: [], width: 0, height: 0, blank: 0 }));
    const add = (piece) => {
      line.pieces.push(piece);
      line.height = Math.max(line.height, piece.height);
      if (piece.isBlank) line.blank += piece.width;
      else {
        line.width += line.blank + piece.width;
        line.blank = 0;
      }
    };
    begin();
    for (const word of wordsOf(parts)) {
      if (word[0].text === '\n') {
        line.height ||= word[0].height;
        begin();
        line.height = word[0].height;
        continue;
      }
      const width = word.reduce((sum, piece) => sum + piece.width, 0);
      const isTooLong = !word[0].isBlank && width > room + 0.1;
      if (!word[0].isBlank && line.width && line.width + line.blank + width > room + 0.1) begin();
      if (!isTooLong) word.forEach(add);
      else {
        const text = word.map((piece) => piece.text).join('');
        broken.push(text);
        const [{ part, height }] = word;
        const letters = [...text];
        const each = width / letters.length;
        const perLine = Math.max(1, Math.floor(room / each));
        for (let from = 0; from < letters.length; from += perLine) {
          if (from) begin();
          const some = letters.slice(from, from + perLine);
          add({ part, text: some.join(''), width: some.length * each, height });
        }
      }
    }
    const shown = mostLines ? lines.slice(0, mostLines) : lines;
    return {
      lines: shown,
      broken,
      isCut: shown.length < lines.length,
      width: Math.max(...shown.map((one) => one.width)),
      height: shown.reduce((sum, one) => sum + one.height, 0),
    };
  }
  return { breakUp };
};
exports.partsOf = partsOf;
