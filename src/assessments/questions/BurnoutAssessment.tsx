import { burnout } from '../scales/burnout';
import { QuestionScreen } from './QuestionScreen';

const BurnoutAssessment = () => <QuestionScreen kind="burnout-test" contents={burnout} />;
export default BurnoutAssessment;
