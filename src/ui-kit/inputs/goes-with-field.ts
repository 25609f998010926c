/**
 * For buttons that act on the field one is writing in. Without this the field would lose the focus, and what depends on
 * it, before the press counts.
 */
export const keepsFocus = {
  onMouseDown: (event: { preventDefault: () => void }) => event.preventDefault(),
  dataSet: { goesWithField: 'yes' },
};

/** Of a field's `onBlur`: the focus has only gone on to such a button. */
export const goesWithField = (event: unknown) => {
  const next = (event as { relatedTarget?: Element | null }).relatedTarget;
  return Boolean(next?.closest?.('[data-goes-with-field]'));
};
