/** A drop that points down at the handle of a scale. */
export const pointerIcon =
  '<svg viewBox="0 0 32 44"><path d="M16 44 3.6 26.2A16 16 0 1 1 28.400 26.200z"/></svg>';
