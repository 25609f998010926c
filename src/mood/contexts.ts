import { type SharedValue } from 'react-native-reanimated';
import { defineContext } from '@/foundation/define-context';

/** How far the sheets of the mood history are open. The screen fills it, and recedes behind them. */
export const [MoodHistoryContext, useMoodHistoryContext] = defineContext<{
  translateYEditModal: SharedValue<number>;
  translateYDetailsModal: SharedValue<number>;
}>('MoodHistoryContext');
