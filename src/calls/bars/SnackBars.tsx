export function SnackBars() {
  return null;
}
