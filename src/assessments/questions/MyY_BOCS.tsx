import { yBocs } from '../scales/y-bocs';
import { QuestionScreen } from './QuestionScreen';

const MyY_BOCS = () => <QuestionScreen kind="ocd-test" contents={yBocs} />;
export default MyY_BOCS;
