/** The first web address in a text, with what stands before and after it. */
export function splitAtLink(text: string) {
  const found = /(?:ftp|https?):\/\/\S+/i.exec(text);
  if (!found) return undefined;
  const [link] = found;
  return { before: text.slice(0, found.index), link, after: text.slice(found.index + link.length) };
}

/** Whether a text runs from the right; undefined for one without letters. */
export function runsFromRight(text: string): boolean | undefined {
  const [letter] = /\p{L}/u.exec(text) ?? [];
  return letter === undefined ? undefined : /[\u0590-\u08FF\uFB1D-\uFDFF\uFE70-\uFEFF]/.test(letter);
}
