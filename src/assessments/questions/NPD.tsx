import { npd } from '../scales/npd';
import { QuestionScreen } from './QuestionScreen';

const NPD = () => <QuestionScreen kind="npd-test" contents={npd} />;
export default NPD;
