import { useState } from 'react';

/** What a sheet says stays as it was while the sheet slides out, though the host has forgotten it already. */
export function useKept<Value>(value: Value, isShown: boolean): Value {
  const [kept, setKept] = useState(value);
  if (isShown && value !== kept) setKept(value);
  return isShown ? value : kept;
}
