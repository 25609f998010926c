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
  /** Stands where the way back would. */
  start?: ReactNode;
  title?: string;
  /** The page of the host's flow: the title fades in anew with each. Page 10 has none. */
  page?: number;
  hidesTitle?: boolean;
  /** In place of the cross. */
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
  /** In place of the cross. The title stays in the middle of what is left. */
  end?: ReactNode;
  onClose?: () => void;
  style?: StyleProp<ViewStyle>;
}

/** The title stays in the middle, whatever stands at the ends. */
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
    // Contents of sheets keep a phone's width. On a tablet the cross would stand far off from them.
    ...phoneWidth,
    minHeight: height(24),
    paddingHorizontal: across.edge,
    // Drags pass through to the strip that moves the sheet.
    pointerEvents: 'box-none',
  },
  apart: { marginVertical: down.close },
  end: { width: width(24), alignItems: 'center' },
  title: { flex: 1, pointerEvents: 'none' },
  hidden: { opacity: 0 },
});
