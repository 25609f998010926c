import { fireEvent, screen, waitFor } from '@testing-library/react';

/** Only what is in view: the other pages have fields and buttons with the same names. */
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
 * Waits until every sheet has closed, by looking at every frame. Unlike a search by role, this doesn't
 * compute the style of each element, and doesn't print the open sheet.
 */
export const sheetsAreGone = () =>
  waitFor(() => {
    if (document.querySelector('[role="dialog"]')) throw new Error('A sheet is still there.');
  });
