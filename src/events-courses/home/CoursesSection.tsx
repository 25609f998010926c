import { type HomeSectionProps } from '@/home';
import { LaterNotice } from '@/ui-kit/states/LaterNotice';

/** Recorded courses on the home. Holds its place so far. */
export default function CoursesSection(_props: HomeSectionProps) {
  return <LaterNotice />;
}
