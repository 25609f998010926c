import { selfEsteem } from '../scales/self-esteem';
import { QuestionScreen } from './QuestionScreen';

const MySelfEsteem = () => <QuestionScreen kind="selfEsteem-test" contents={selfEsteem} />;
export default MySelfEsteem;
