import { type HomeSectionProps } from '@/home';
import { LaterNotice } from '@/ui-kit/states/LaterNotice';

/** Programs on the home. Holds its place so far. */
export default function ProgramsSection(_props: HomeSectionProps) {
  return <LaterNotice />;
}
