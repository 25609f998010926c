/** In a browser a press would take the focus from the field, and with it what shows only while the field has it. */
export const keepsFocus = { onMouseDown: (event: { preventDefault: () => void }) => event.preventDefault() };
