// Draws the app's icon and start picture again from their sources: node scripts/draw-icons.js
const { readdirSync, readFileSync, writeFileSync } = require('node:fs');
const { join } = require('node:path');
const { Resvg } = require('@resvg/resvg-js');

const folder = join(__dirname, '../src/assets/app-icon');
for (const name of readdirSync(folder).filter((file) => file.endsWith('.svg'))) {
  const picture = new Resvg(readFileSync(join(folder, name), 'utf8')).render().asPng();
  writeFileSync(join(folder, name.replace('.svg', '.png')), picture);
}
