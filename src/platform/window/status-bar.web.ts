export function prepareStatusBar() {
  // A page has no status bar of its own.
}
