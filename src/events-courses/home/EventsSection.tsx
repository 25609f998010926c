import { type HomeSectionProps } from '@/home';
import { LaterNotice } from '@/ui-kit/states/LaterNotice';

/** Events on the home. Holds its place so far. */
export default function EventsSection(_props: HomeSectionProps) {
  return <LaterNotice />;
}
