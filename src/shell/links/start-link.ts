let isTaken = false;
let windows = 0;

/** Whether the link that has opened the app's window is still to be followed: once, even if the interface is built again. */
export function takeStartLink() {
  const isFirst = !isTaken;
  isTaken = true;
  return isFirst;
}

/**
 * For the root of each window; returns what ends it. Android lets the patient swipe the window away while a call goes
 * on, and a link then opens another one. It also builds a window anew before the old one ends: that has no link of its own.
 */
export function beginWindow() {
  windows += 1;
  return () => {
    windows -= 1;
    if (!windows) isTaken = false;
  };
}
