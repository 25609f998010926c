import { configure, fireEvent, screen, waitFor } from '@testing-library/react';

// These tests walk through whole pages and wait for the local service, on machines that may be busy.
configure({ asyncUtilTimeout: 5000 });
jest.setTimeout(30_000);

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
