const { readdir, readFile, writeFile } = require('node:fs/promises');
const { join } = require('node:path');
const { promisify } = require('node:util');
const { brotliCompress, constants } = require('node:zlib');

const WORTH_IT = /\.(js|css|svg)$/;

/** The best quality takes three times as long, and saves only another hundredth. */
const params = { [constants.BROTLI_PARAM_QUALITY]: 10 };

/** Puts a compressed copy beside each file of a built app, so that no visitor has to wait for one. */
async function compressFiles(folder) {
  const files = await readdir(folder, { recursive: true });
  await Promise.all(
    files
      .filter((file) => WORTH_IT.test(file))
      .map(async (file) => {
        const path = join(folder, file);
        await writeFile(`${path}.br`, await promisify(brotliCompress)(await readFile(path), { params }));
      }),
  );
}

module.exports = { compressFiles };
