import { type HomeSectionProps } from '@/home';
import { LaterNotice } from '@/ui-kit/states/LaterNotice';

/** Support groups on the home. Holds its place so far. */
export default function GroupMentoringSection(_props: HomeSectionProps) {
  return <LaterNotice />;
}
