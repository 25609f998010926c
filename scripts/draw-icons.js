// Draws the app's icon and start picture again from their sources: node scripts/draw-icons.js
const { readdirSync, readFileSync, writeFileSync } = require('node:fs');
const { join } = require('node:path');
const { Resvg } = require('@resvg/resvg-js');

const folder = join(__dirname, '../src/assets/app-icon');
const draw = (name, options) => new Resvg(readFileSync(join(folder, name), 'utf8'), options).render().asPng();

for (const name of readdirSync(folder).filter((file) => file.endsWith('.svg'))) {
  writeFileSync(join(folder, name.replace('.svg', '.png')), draw(name));
}

/** The format of browsers' icons: a list of pictures, here of one, and then the pictures themselves. */
function iconFile(picture, size) {
  const list = Buffer.alloc(22);
  list.writeUInt16LE(1, 2);
  list.writeUInt16LE(1, 4);
  list.writeUInt8(size, 6);
  list.writeUInt8(size, 7);
  list.writeUInt16LE(1, 10);
  list.writeUInt16LE(32, 12);
  list.writeUInt32LE(picture.length, 14);
  list.writeUInt32LE(list.length, 18);
  return Buffer.concat([list, picture]);
}

const SMALL = 48;
const small = draw('icon.svg', { fitTo: { mode: 'width', value: SMALL } });
writeFileSync(join(__dirname, '../public/favicon.ico'), iconFile(small, SMALL));
