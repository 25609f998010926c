import { marriageReadiness } from '../scales/marriage-readiness';
import { QuestionScreen } from './QuestionScreen';

const MarriageReadinessMeasurement = () => (
  <QuestionScreen kind="marriage-readiness-test" contents={marriageReadiness} />
);
export default MarriageReadinessMeasurement;
