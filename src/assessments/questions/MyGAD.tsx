import { gad } from '../scales/gad';
import { QuestionScreen } from './QuestionScreen';

const MyGAD = () => <QuestionScreen kind="gad-test" contents={gad} />;
export default MyGAD;
