/** Small pieces of a drawing's markup. */
const MARKS = { '&': '&amp;', '<': '&lt;', '>': '&gt;', '"': '&quot;' };
const escape = (text) =>
  String(text)
    .replace(/[&<>"]/g, (sign) => MARKS[sign])
    .replace(/\p{Cc}/gu, ' ');

function tag(name, looks, inner = '') {
  const given = Object.entries(looks)
    .filter(([, value]) => value !== undefined && value !== null && value !== '')
    .map(([key, value]) => ` ${key}="${escape(value)}"`);
  return `<${name}${given.join('')}>${inner}</${name}>`;
}

/** The app gives colours to the phone as one number: opacity, red, green, blue. */
function colour(value) {
  if (typeof value !== 'number') return typeof value === 'string' ? value : undefined;
  const bits = value >>> 0;
  return `rgba(${(bits >> 16) & 255},${(bits >> 8) & 255},${bits & 255},${((bits >>> 24) / 255).toFixed(3)})`;
}

module.exports = { colour, escape, tag };
