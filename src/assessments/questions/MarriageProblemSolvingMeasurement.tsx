import { marriageProblemSolving } from '../scales/marriage-problem-solving';
import { QuestionScreen } from './QuestionScreen';

const MarriageProblemSolvingMeasurement = () => (
  <QuestionScreen kind="marriage-problem-solving-test" contents={marriageProblemSolving} />
);
export default MarriageProblemSolvingMeasurement;
