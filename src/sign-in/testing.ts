import { fireEvent, screen, waitFor } from '@testing-library/react';

/** Pages out of view are mounted too, with fields and buttons of the same names. */
const inView = (all: () => HTMLElement[]) =>
  waitFor(() => {
    const found = all().find((element) => !element.closest('[inert]'));
    if (!found) throw new Error('It is on a page that is not in view.');
    return found;
  });

export const press = async (text: string) => fireEvent.click(await inView(() => screen.getAllByText(text)));

/** Types into the field with this label. */
export const write = async (label: string, value: string) =>
  fireEvent.change(await inView(() => screen.getAllByLabelText(label)), { target: { value } });

/**
 * Every sheet has slid out. This looks again at every frame, so it neither works out the style of each element, as a
 * look-up by role does, nor prints the sheet that is still there.
 */
export const sheetsAreGone = () =>
  waitFor(() => {
    if (document.querySelector('[role="dialog"]')) throw new Error('A sheet is still there.');
  });
