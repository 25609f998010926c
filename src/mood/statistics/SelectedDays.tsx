import { type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { across, corner, down, TOUCH } from '@/foundation/look';
import { height, width } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { AppSpinner } from '@/ui-kit/button/AppSpinner';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { chevronDownIcon } from '@/ui-kit/icons/arrows';
import { closeIcon } from '@/ui-kit/icons/marks';
import { ImageWithBlurhash } from '@/ui-kit/images/ImageWithBlurhash';
import { Menu, MenuItem } from '@/ui-kit/menu/Menu';
import { AppText } from '@/ui-kit/text/AppText';
import { readAs } from '@/ui-kit/view/read-aloud';
import { Row } from '@/ui-kit/view/Row';
import { VariantRow } from '@/ui-kit/view/VariantRow';
import { VariantView } from '@/ui-kit/view/VariantView';
import { isRecord, type WeekDayEntry } from './moods-by-day';

export type Period = 'weekly' | 'monthly';

interface SelectedDaysProps {
  type: Period;
  setType: (type: Period) => void;
  dataLoading: boolean;
  /** The days themselves. */
  children: ReactNode;
}

/** Chooses the days that the statistics are about. */
export const SelectedDays = ({ type, setType, dataLoading, children }: SelectedDaysProps) => (
  <View style={styles.part}>
    <Row alignItems="center" style={styles.title}>
      <AppText accessibilityRole="header" look="text" strong>
        {strings.selectedDays}
      </AppText>
      {dataLoading ? <AppSpinner size={20} /> : null}
      <View style={styles.space} />
      <Menu
        label={strings[type]}
        button={
          <VariantRow
            borderVariant="Gray03"
            alignItems="center"
            justifyContent="space-between"
            style={styles.button}
          >
            <AppText look="note">{strings[type]}</AppText>
            <AppIcon icon={chevronDownIcon} size={16} />
          </VariantRow>
        }
      >
        {(['weekly', 'monthly'] as const).map((period) => (
          <MenuItem
            key={period}
            label={strings[period]}
            isChosen={period === type}
            onPress={() => setType(period)}
          />
        ))}
      </Menu>
    </Row>
    {children}
  </View>
);

/** The faces of the last seven days. */
export const WeekFaces = ({ data }: { data: readonly WeekDayEntry[] }) => (
  <Row justifyContent="space-between">
    {data.map(({ _id, dayName, data: record }) => (
      <View key={_id} style={styles.day}>
        {isRecord(record) ? (
          <ImageWithBlurhash
            imageUri={record.mood.imageUri}
            blurhash={record.mood.blurhash}
            imageStyle={styles.face}
          />
        ) : (
          <VariantView
            {...readAs(strings.dayWithoutRecord)}
            variant="Gray03"
            style={[styles.face, styles.missing]}
          >
            <AppIcon icon={closeIcon} size={14} />
          </VariantView>
        )}
        <AppText look="tiny" variant="Black02" textAlign="center">
          {dayName}
        </AppText>
      </View>
    ))}
  </Row>
);

const FACE = width(40);

const styles = StyleSheet.create({
  part: { gap: down.near, paddingTop: down.edge },
  title: { gap: across.close, minHeight: TOUCH },
  space: { flex: 1 },
  button: {
    minWidth: width(80),
    height: height(32),
    gap: across.tight,
    paddingHorizontal: across.close,
    borderWidth: 1,
    borderRadius: corner.field,
  },
  day: { alignItems: 'center', gap: down.close },
  face: { width: FACE, height: FACE, borderRadius: FACE / 2 },
  missing: { alignItems: 'center', justifyContent: 'center' },
});
