/*
 * Checks the life of a lazily fetched part: its placeholder, its arrival, its reuse when drawn
 * again, and a new attempt after a failed fetch.
 */
import { render, screen } from '@testing-library/react';
import { Component, type ReactNode } from 'react';
import { lazy, lazySheet, PlaceholderContext } from './lazy';

const Part = ({ name }: { name: string }) => <p>{name}</p>;

/**
 * A failed fetch is thrown while drawing, so it takes an error boundary to catch it.
 */
class Boundary extends Component<{ children: ReactNode }> {
  state = { failed: false };
  static getDerivedStateFromError = () => ({ failed: true });
  render = () => (this.state.failed ? 'failed' : this.props.children);
}

test('a part stands in for itself until it arrives, and is there at once when it was fetched before', async () => {
  const load = jest.fn(async () => ({ default: Part }));
  const Lazy = lazy(load);
  const place = (
    <PlaceholderContext value="on its way">
      <Lazy name="here" />
    </PlaceholderContext>
  );
  const first = render(place);
  expect(first.container.textContent).toBe('on its way');
  await screen.findByText('here');
  // The second drawing starts with fresh state and still shows the part at once, because the
  // fetched component is kept outside the component's state.
  first.unmount();
  expect(render(place).container.textContent).toBe('here');
  expect(load).toHaveBeenCalledTimes(1);
});

test('a sheet takes no room in the page while it is on its way', async () => {
  const Lazy = lazySheet(async () => ({ default: Part }));
  const { container } = render(
    <PlaceholderContext value="on its way">
      <Lazy name="here" />
    </PlaceholderContext>,
  );
  expect(container.textContent).toBe('');
  await screen.findByText('here');
});

test('a part that could not be fetched is fetched again the next time that it is drawn', async () => {
  jest.spyOn(console, 'error').mockImplementation(() => {});
  // Only the first call fails; later ones fall back to the working loader.
  const load = jest.fn(async () => ({ default: Part })).mockRejectedValueOnce(new Error('offline'));
  const Lazy = lazy(load);
  const first = render(
    <Boundary>
      <Lazy name="here" />
    </Boundary>,
  );
  await screen.findByText('failed');
  // Both the boundary and the lazy part keep the failure in their state, so a new attempt needs a
  // new mount.
  first.unmount();
  render(<Lazy name="here" />);
  await screen.findByText('here');
});
