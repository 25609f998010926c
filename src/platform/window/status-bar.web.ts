export function setTranslucentStatusBar() {
  // A page has no status bar of its own.
}

export const prepareStatusBar = setTranslucentStatusBar;
