import { shyness } from '../scales/shyness';
import { QuestionScreen } from './QuestionScreen';

const ShynessScale = () => <QuestionScreen kind="shyness-scale-test" contents={shyness} />;
export default ShynessScale;
