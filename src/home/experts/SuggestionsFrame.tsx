import { type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { hiddenFromRecordings } from '@/foundation/analytics';
import { across } from '@/foundation/look';
import { phoneWidth } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { AppText } from '@/ui-kit/text/AppText';
import { ROOM } from './card-room';
import { GoldenWarrantyShimmer } from './GoldenWarrantyShimmer';

/** The place of the suggested consultants. It keeps its height while they are on their way. */
export const SuggestionsFrame = ({ children = <GoldenWarrantyShimmer /> }: { children?: ReactNode }) => (
  <View {...hiddenFromRecordings}>
    <AppText accessibilityRole="header" look="text" strong style={styles.title}>
      {strings.expertsHere}
    </AppText>
    <View style={styles.room}>{children}</View>
  </View>
);

const styles = StyleSheet.create({
  title: { ...phoneWidth, paddingHorizontal: across.edge },
  room: { minHeight: ROOM, justifyContent: 'center' },
});
