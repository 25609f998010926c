/*
 * Puts the wheels and the chosen date on one scrolling page. Both get the same props, so the date
 * that the wheels report through `setBirthDate` comes back to both of them from the caller.
 */
import { ScrollView, StyleSheet } from 'react-native';
import { down } from '@/foundation/look';
import { strings } from '@/foundation/strings';
import { type WheelPickerProps } from './WheelPicker';
import { BirthDateWheels, ChosenBirthDate } from './BirthDateWheels';

type EnterBirthdateProps = Pick<
  WheelPickerProps,
  'birthDate' | 'setBirthDate' | 'setBirthDateChanged' | 'isLocked'
> & { birthDateChanged: boolean };

export function EnterBirthdate(props: EnterBirthdateProps) {
  return (
    <ScrollView contentContainerStyle={styles.page}>
      <BirthDateWheels {...props} heading={strings.setYourBirthDate} />
      <ChosenBirthDate {...props} />
    </ScrollView>
  );
}

const styles = StyleSheet.create({ page: { paddingVertical: down.edge } });
