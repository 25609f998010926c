import { useState, type DependencyList } from 'react';
import { type StyleProp } from 'react-native';

/** A style list that stays the same one until a dependency changes. */
export function useStyle<Style>(factory: () => StyleProp<Style>, dependencies: DependencyList = []) {
  const [kept, setKept] = useState(() => ({ dependencies, style: factory() }));
  if (dependencies.every((value, index) => Object.is(value, kept.dependencies[index]))) return kept.style;
  const next = { dependencies, style: factory() };
  setKept(next);
  return next.style;
}
