/**
 * For buttons that act on the field that is being written in. Without this the field, and what is shown only
 * while it has the focus, would be gone before the press counts.
 */
export const keepsFocus = {
  onMouseDown: (event: { preventDefault: () => void }) => event.preventDefault(),
  dataSet: { goesWithField: 'yes' },
};

/** For a field's `onBlur`: whether the focus has only moved to such a button. */
export const goesWithField = (event: unknown) => {
  const next = (event as { relatedTarget?: Element | null }).relatedTarget;
  return Boolean(next?.closest?.('[data-goes-with-field]'));
};
