import { useRoute } from '@react-navigation/native';
import { KindHint } from '@/consultants/list/KindHint';

/** Explains the consultants of the tab that it stands in. */
export const Hint = () => <KindHint isDoctors={useRoute().name === 'doctors'} />;
