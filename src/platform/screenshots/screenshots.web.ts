/** No browser lets a page forbid it. */
export const preventScreenshots = () => () => {};
