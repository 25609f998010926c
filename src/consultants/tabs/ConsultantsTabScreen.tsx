import { useNavigation, useRoute } from '@react-navigation/native';
import { useEffect } from 'react';
import { View } from 'react-native';
import {
  ConsultantsListWithCalender,
  type ConsultantsListWithCalenderProps,
} from './ConsultantsListWithCalender';

/** The page of one tab. With a filter the other list shows the doctors too, and their own page gives way. */
export function ConsultantsTabScreen(props: ConsultantsListWithCalenderProps) {
  const { name } = useRoute();
  const navigation = useNavigation<{ navigate: (tab: string) => void }>();
  const { isIdle } = props.list;
  const givesWay = isIdle && name === 'doctors';
  useEffect(() => {
    if (givesWay) navigation.navigate('therapists');
  }, [givesWay, navigation]);
  return isIdle ? <View /> : <ConsultantsListWithCalender {...props} />;
}
