import { wellBeing } from '../scales/well-being';
import { QuestionScreen } from './QuestionScreen';

const PsychologicalTest = () => <QuestionScreen kind="psychological-wellBeing-test" contents={wellBeing} />;
export default PsychologicalTest;
