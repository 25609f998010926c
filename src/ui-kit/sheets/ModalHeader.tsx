import { type ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { across, down } from '@/foundation/look';
import { height, phoneWidth, width } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { FadeIn } from '@/platform/motion';
import { BackComponent } from '@/ui-kit/header/BackComponent';
import { AppPressableIcon } from '@/ui-kit/icons/AppPressableIcon';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';

export interface ModalHeaderProps {
  onClose: () => void;
  onBack?: (() => void) | false;
  /** Takes the place of the back arrow. */
  start?: ReactNode;
  title?: string;
  /** The page of the host's flow. The title fades in again on each page. Page 10 has no title. */
  page?: number;
  hidesTitle?: boolean;
  /** Replaces the cross. */
  end?: ReactNode;
}

/** The header row of a sheet: back, title, close. */
export function ModalHeader({
  onClose,
  onBack,
  start,
  title,
  page = 0,
  hidesTitle = false,
  end,
}: ModalHeaderProps) {
  return (
    <SheetHeaderRow
      back={onBack ? <BackComponent colorFont="#0A1326" onPress={onBack} /> : start}
      title={title || (hidesTitle ? undefined : strings.instantAppointment)}
      isTitleHidden={hidesTitle || page === 10}
      page={page}
      end={end}
      onClose={onClose}
      style={styles.apart}
    />
  );
}

interface SheetHeaderRowProps {
  back: ReactNode;
  title?: string;
  isTitleHidden?: boolean;
  page?: number;
  /** Replaces the cross. The title stays in the middle of the remaining width. */
  end?: ReactNode;
  onClose?: () => void;
  style?: StyleProp<ViewStyle>;
}

/** A header whose title stays in the middle, whatever stands at its ends. */
export function SheetHeaderRow(props: SheetHeaderRowProps) {
  const { back, title, isTitleHidden, page, end, onClose, style } = props;
  return (
    <Row alignItems="center" style={[styles.row, style]}>
      <View style={styles.end}>{back}</View>
      <FadeIn key={page} duration={300} style={styles.title}>
        {title ? (
          <AppText
            accessibilityRole="header"
            aria-hidden={isTitleHidden}
            look="body"
            strong
            textAlign="center"
            style={isTitleHidden && styles.hidden}
          >
            {title}
          </AppText>
        ) : null}
      </FadeIn>
      {end ?? (
        <View style={styles.end}>{onClose ? <AppPressableIcon type="close" onPress={onClose} /> : null}</View>
      )}
    </Row>
  );
}

const styles = StyleSheet.create({
  row: {
    // The contents of sheets are as wide as on a phone. On a tablet the cross would be far away from them.
    ...phoneWidth,
    minHeight: height(24),
    paddingHorizontal: across.edge,
    // Drags go through to the strip below, which moves the sheet.
    pointerEvents: 'box-none',
  },
  apart: { marginVertical: down.close },
  end: { width: width(24), alignItems: 'center' },
  title: { flex: 1, pointerEvents: 'none' },
  hidden: { opacity: 0 },
});
