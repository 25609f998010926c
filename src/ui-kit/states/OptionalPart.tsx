import { Component, type ReactNode } from 'react';
import { PlaceholderContext } from '@/foundation/lazy';
import { useAppSelector } from '@/foundation/store';
import { crashReports } from '@/platform/sinks';

/**
 * A part that the page can do without, and that takes no room while it is fetched. One that can't be fetched stays away
 * until the connection is back.
 */
export const OptionalPart = ({ children, otherwise }: OptionalPartProps) => (
  <Boundary isConnected={useAppSelector(({ network }) => network.isConnected)} otherwise={otherwise}>
    <PlaceholderContext value={null}>{children}</PlaceholderContext>
  </Boundary>
);

interface OptionalPartProps {
  children: ReactNode;
  /** Stands in the place of a part that can't be fetched. */
  otherwise?: ReactNode;
}

type Props = OptionalPartProps & { isConnected: boolean };
type State = { failed: boolean; wasConnected: boolean };

class Boundary extends Component<Props, State> {
  state: State = { failed: false, wasConnected: true };

  static getDerivedStateFromError(): Partial<State> {
    return { failed: true };
  }

  static getDerivedStateFromProps({ isConnected }: Props, { failed, wasConnected }: State): State {
    return { failed: failed && (wasConnected || !isConnected), wasConnected: isConnected };
  }

  componentDidCatch(error: Error) {
    crashReports.captureError(error);
  }

  render() {
    return this.state.failed ? this.props.otherwise : this.props.children;
  }
}
