export function MessagesListEmpty() {
  return null;
}
