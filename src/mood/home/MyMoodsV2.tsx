import { useState } from 'react';
import { View } from 'react-native';
import { lazy } from '@/foundation/lazy';
import { FadeIn } from '@/platform/motion';
import { useWeekOfMoods } from './use-week-of-moods';

const MyMoodComponent = lazy(async () => ({
  default: (await import('../daily/MyMoodComponent')).MyMoodComponent,
}));

/** Today's mood and the week before it, once there is one. */
export function MyMoodsV2() {
  const { week, mood } = useWeekOfMoods();
  const [wasThere] = useState(mood !== undefined);
  if (!mood) return null;
  const card = <MyMoodComponent isV2 myMoodData={mood} recordsData={week} />;
  return wasThere ? <View>{card}</View> : <FadeIn duration={300}>{card}</FadeIn>;
}
