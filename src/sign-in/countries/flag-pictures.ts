let areDrawn: boolean | undefined;

const widthOf = (text: string) => {
  const probe = document.createElement('span');
  probe.textContent = text;
  probe.style.cssText = 'position:absolute;visibility:hidden;white-space:pre;font-size:32px';
  document.body.append(probe);
  const { width } = probe.getBoundingClientRect();
  probe.remove();
  return width;
};

/**
 * Whether this browser draws the two letters of a flag as one picture. Systems without such a font show the
 * letters side by side, or boxes.
 */
export function hasFlagPictures(): boolean {
  areDrawn ??= widthOf('🇸🇦') < 1.5 * widthOf('🇸');
  return areDrawn;
}
