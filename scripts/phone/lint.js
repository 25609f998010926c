/** For oxlint: refuses functions that browsers have and the phones' engine lacks. */
const { existsSync, readdirSync, readFileSync } = require('node:fs');
const { join } = require('node:path');

const lines = readFileSync(join(__dirname, 'lacking.txt'), 'utf8').split('\n').filter(Boolean);
/** If these files mention a name, they define it. */
const engine = join(__dirname, '../../src/platform/engine');
const ours = readdirSync(engine)
  .map((file) => readFileSync(join(engine, file), 'utf8'))
  .join('\n');
const isDefined = (name) => new RegExp(`\\b${name.split('.').at(-1)}\\b`).test(ours);
const lacking = lines.filter((name) => !isDefined(name));

const names = new Set(lacking.filter((name) => !name.includes('.')));
const members = new Set(lacking.filter((name) => /^\w+\.\w+$/.test(name)));
/** Only those of lists. The others share names with things that phones have, and `npm test` finds them. */
const ofLists = new Set(lacking.flatMap((name) => /^Array\.prototype\.(\w+)$/.exec(name)?.[1] ?? []));

const isForPhones = (file) =>
  !/\.(web|test)\.tsx?$/.test(file) && !existsSync(file.replace(/\.tsx?$/, '.native$&'));

const rule = {
  create(context) {
    if (!isForPhones(context.filename)) return {};
    const refuse = (node, name) =>
      context.report({
        node,
        message: `Phones have no ${name}. Define it in src/platform/engine, or do without.`,
      });
    return {
      Program(node) {
        const scope = context.sourceCode.getScope(node);
        for (const { identifier } of scope.through) {
          const { name, parent } = identifier;
          const isAskedFor = parent.type === 'UnaryExpression' && parent.operator === 'typeof';
          if (names.has(name) && !isAskedFor && !parent.type.startsWith('TS')) refuse(identifier, name);
        }
      },
      MemberExpression(node) {
        if (node.computed) return;
        const { name } = node.property;
        const whole = `${node.object.name}.${name}`;
        if (members.has(whole)) refuse(node.property, whole);
        else if (ofLists.has(name)) refuse(node.property, name);
      },
    };
  },
};

module.exports = { meta: { name: 'phones' }, rules: { 'what-they-have': rule } };
