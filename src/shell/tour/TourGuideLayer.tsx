import { type ReactNode } from 'react';

export function TourGuideLayer({ children }: { children: ReactNode }) {
  return children;
}
