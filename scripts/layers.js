/** For oxlint: keeps the direction of imports. */
const { dirname, join, relative, resolve } = require('node:path');

const source = resolve(__dirname, '../src');

/** Each layer can import from those before it. Other folders are features, between `shared` and `shell`. */
const LAYERS = ['platform', 'foundation', 'ui-kit', 'server', 'shared'];
const FEATURES = LAYERS.length;

function layerOf(file) {
  const folder = file.split('/')[0];
  if (folder === 'shell') return FEATURES + 1;
  const at = LAYERS.indexOf(folder);
  return at < 0 ? FEATURES : at;
}

/** These files only name things and import almost nothing, so the file that joins them may know them all. */
const isTable = (file) => /(^|\/)(strings|routes|icons)$/.test(file);

function insideSource(specifier, from) {
  if (specifier.startsWith('@/')) return specifier.slice(2);
  const path = specifier.startsWith('.') ? relative(source, join(dirname(from), specifier)) : '..';
  return path.startsWith('..') ? undefined : path;
}

const layers = {
  create(context) {
    const own = relative(source, context.filename);
    if (own.startsWith('..') || /\.test\.tsx?$|(^|\/)testing\.tsx?$/.test(own)) return {};
    const check = ({ source: from }) => {
      const wanted = from?.type === 'Literal' && insideSource(String(from.value), context.filename);
      if (!wanted || isTable(wanted) || layerOf(wanted) <= layerOf(own)) return;
      context.report({
        node: from,
        message: `src/${own.split('/')[0]} doesn't know src/${wanted.split('/')[0]}.`,
      });
    };
    return {
      ImportDeclaration: check,
      ExportNamedDeclaration: check,
      ExportAllDeclaration: check,
      ImportExpression: check,
    };
  },
};

module.exports = { meta: { name: 'app' }, rules: { layers } };
