import { meaningOfLife } from '../scales/meaning-of-life';
import { QuestionScreen } from './QuestionScreen';

const MolAssessment = () => <QuestionScreen kind="meaning-of-life-test" contents={meaningOfLife} />;
export default MolAssessment;
