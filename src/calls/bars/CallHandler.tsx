export function CallHandler() {
  return null;
}
