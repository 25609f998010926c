function isPlainRecord(value: unknown): value is Record<string, unknown> {
  return Object.prototype.toString.call(value) === '[object Object]';
}

/** A copy without the fields that hold nothing, at any depth: the servers take a sent null for a value. */
export function cleanUndefinedElement<Body extends object>(
  body: Body,
): { [Name in keyof Body]?: NonNullable<Body[Name]> } {
  const kept = Object.entries(body).filter(([, value]) => value !== null && value !== undefined);
  return Object.fromEntries(
    kept.map(([name, value]) => [name, isPlainRecord(value) ? cleanUndefinedElement(value) : value]),
  ) as { [Name in keyof Body]?: NonNullable<Body[Name]> };
}
