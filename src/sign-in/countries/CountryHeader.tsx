import { StyleSheet, View } from 'react-native';
import { height, width } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { AppPressableIcon } from '@/ui-kit/icons/AppPressableIcon';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { Spacer } from '@/ui-kit/view/Spacer';

export function CountryHeader({ onClose }: { onClose: () => void }) {
  return (
    <>
      <View style={styles.bar} />
      <Row alignItems="center" justifyContent="space-between" style={styles.row}>
        <Spacer width={24} />
        <AppText accessibilityRole="header" size={17} weight="500" textAlign="center">
          {strings.country_Region}
        </AppText>
        <AppPressableIcon type="close" onPress={onClose} />
      </Row>
    </>
  );
}

const styles = StyleSheet.create({
  bar: {
    width: '10%',
    height: height(6),
    borderRadius: height(6),
    marginVertical: height(10),
    alignSelf: 'center',
    backgroundColor: '#CACDD3',
  },
  row: { minHeight: width(24), marginBottom: height(16) },
});
