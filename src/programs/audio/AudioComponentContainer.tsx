export function AudioComponentContainer() {
  return null;
}
