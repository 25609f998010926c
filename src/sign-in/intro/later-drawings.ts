/** The first page does without these; they come while it is being read. */
export const loadSecondDrawing = async () =>
  (await import('./FadingCircleSecondIntro')).FadingCircleSecondIntro;

export const loadThirdDrawing = async () => (await import('./FadingCircleThirdIntro')).FadingCircleThirdIntro;

export function loadLaterDrawings() {
  for (const load of [loadSecondDrawing, loadThirdDrawing]) load().catch(() => {});
}
