import {
  type ComponentType,
  createContext,
  type ReactNode,
  startTransition,
  use,
  useEffect,
  useState,
} from 'react';

/** What stands in the place of a part that is still on its way. */
export const PlaceholderContext = createContext<ReactNode>(null);

/**
 * A component that is fetched when it is first drawn, or before that: `preload` has it drawn at once, `fetch`
 * behind its placeholder, so that a tap is answered before a large screen is built. It differs from React's
 * own in two ways: it shows at once when it has arrived, where React keeps every placeholder up for 300 ms,
 * and one that could not be fetched is fetched again the next time that it is drawn.
 */
export function lazy<Props extends object>(
  load: () => Promise<{ default: ComponentType<Props> }>,
  ownPlaceholder?: ReactNode,
) {
  let arrived: ComponentType<Props> | undefined;
  const preload = async () => (arrived ??= (await load()).default);

  function Lazy(props: Props) {
    const pagePlaceholder = use(PlaceholderContext);
    const [Part, setPart] = useState(() => arrived);
    const [failure, setFailure] = useState<{ cause: unknown }>();
    useEffect(() => {
      preload().then(
        (part) => startTransition(() => setPart(() => part)),
        (cause: unknown) => setFailure({ cause }),
      );
    }, []);
    if (failure) throw failure.cause;
    if (Part) return <Part {...props} />;
    return ownPlaceholder === undefined ? pagePlaceholder : ownPlaceholder;
  }
  return Object.assign(Lazy, { preload, fetch: load });
}

/** What floats over a page takes no room in it, so nothing may stand in its place while it is on its way. */
export const lazySheet = <Props extends object>(load: () => Promise<{ default: ComponentType<Props> }>) =>
  lazy(load, null);
