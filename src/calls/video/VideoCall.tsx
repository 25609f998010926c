/** The pictures of a call. */
export function VideoCall() {
  return null;
}
