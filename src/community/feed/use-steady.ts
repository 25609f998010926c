import { useEffect, useRef, useState } from 'react';

type Actions = Record<string, (...given: never[]) => void>;

/**
 * The same functions for as long as the screen stands, each doing what the latest one would. A sheet that
 * opens changes those of its host, and every row of a long list would be drawn again for it.
 */
export function useSteady<Given extends Actions>(actions: Given): Given {
  const latest = useRef(actions);
  useEffect(() => {
    latest.current = actions;
  });
  const [steady] = useState(() => {
    const call =
      (name: string) =>
      (...given: never[]) =>
        latest.current[name]?.(...given);
    return Object.fromEntries(Object.keys(actions).map((name) => [name, call(name)])) as Given;
  });
  return steady;
}
