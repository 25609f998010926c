import { type SharedValue } from 'react-native-reanimated';
import { defineContext } from '@/foundation/define-context';

/** How far the sheets of the mood history are open: the screen behind them recedes. The screen fills it. */
export const [MoodHistoryContext, useMoodHistoryContext] = defineContext<{
  translateYEditModal: SharedValue<number>;
  translateYDetailsModal: SharedValue<number>;
}>('MoodHistoryContext');
