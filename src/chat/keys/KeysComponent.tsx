export function KeysComponent() {
  return null;
}
