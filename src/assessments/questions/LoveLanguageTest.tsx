import { loveLanguage } from '../scales/love-language';
import { QuestionScreen } from './QuestionScreen';

const LoveLanguageTest = () => <QuestionScreen kind="love-language-test" contents={loveLanguage} />;
export default LoveLanguageTest;
