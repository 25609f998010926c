import { phq } from '../scales/phq';
import { QuestionScreen } from './QuestionScreen';

const MyPHQ = () => <QuestionScreen kind="phq-test" contents={phq} />;
export default MyPHQ;
