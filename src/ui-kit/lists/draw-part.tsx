import { isValidElement, type ComponentType, type ReactNode } from 'react';

/** Headers, footers, separators and empty views of a list come as elements or as components. */
export function drawPart<Props extends object>(part: ComponentType<Props> | ReactNode, props: Props) {
  if (!part || isValidElement(part) || typeof part === 'string') return part as ReactNode;
  const Component = part as ComponentType<Props>;
  return <Component {...props} />;
}
