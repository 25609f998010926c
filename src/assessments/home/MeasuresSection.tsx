import { type HomeSectionProps } from '@/home';
import { LaterNotice } from '@/ui-kit/states/LaterNotice';

/** The measures of mental health on the home. Holds its place so far. */
export default function MeasuresSection(_props: HomeSectionProps) {
  return <LaterNotice />;
}
