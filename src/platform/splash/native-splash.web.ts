export function releaseSystemSplash() {
  // A page has none.
}
