import { StoryPages } from '@/shared/viewer/StoryPages';
import { ShowCourseVideo } from './ShowCourseVideo';

const onePage = ['film'];

/** The films of a course, one after the other, over the page of the course. */
export default function DisplayVideo() {
  return <StoryPages keys={onePage} renderPage={(_, isOpen) => <ShowCourseVideo isOpen={isOpen} />} />;
}
