/** Removes everything that Node's engine has and that of phones lacks. */
module.exports = (names) => {
  const typedArray = Object.getPrototypeOf(Uint8Array);
  for (const name of names) {
    const path = name.split('.');
    const last = path.pop();
    const owner = path.reduce(
      (value, part) => (part === 'TypedArray' ? typedArray : value?.[part]),
      globalThis,
    );
    if (owner) delete owner[last];
  }
};
