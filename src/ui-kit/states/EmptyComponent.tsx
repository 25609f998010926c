import { type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { verticalScale } from '@/foundation/constants';
import { useRtl } from '@/foundation/language';
import { corner, down } from '@/foundation/look';
import { height, width } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { useColors } from '@/foundation/theme';
import { noAppointmentIcon } from '@/ui-kit/icons/pictures';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { SvgMarkup } from '@/ui-kit/icons/SvgMarkup';
import { AppText } from '@/ui-kit/text/AppText';
import { Touchable } from '@/ui-kit/view/Touchable';

export interface EmptyComponentProps {
  /** Hides the title. */
  noText?: boolean;
  descrption?: string;
  allApointmentsEmpty?: boolean;
  allProgramsEmpty?: boolean;
  /** Opens the clinics or the programs. If missing, there is no button. */
  onPress?: () => void;
  /** Replaces the button; an empty element removes it. */
  custumAction?: ReactNode;
}

const nothingMark =
  '<svg width="24" height="24" viewBox="0 0 24 24" stroke="#e5e5e5" stroke-width="1.6" stroke-linecap="round"><path fill="none" d="M12 3a9 9 0 1 0 0 18 9 9 0 0 0 0-18zM5.7 5.7l12.6 12.6"/></svg>';

/** Shown by a list that is empty. */
export function EmptyComponent(props: EmptyComponentProps) {
  const { noText = false, descrption, allApointmentsEmpty = false, allProgramsEmpty = false } = props;
  const pictureSide = useRtl() ? { marginLeft: 8 } : { marginRight: 8 };
  return (
    <View style={styles.column}>
      {allApointmentsEmpty || allProgramsEmpty ? (
        <View style={pictureSide}>
          <SvgMarkup xml={noAppointmentIcon} width={width(116)} height={height(99)} />
        </View>
      ) : (
        <AppIcon icon={nothingMark} size={120} />
      )}
      {noText ? null : (
        <AppText look="body" strong textAlign="center" style={styles.title}>
          {strings.noResult}
        </AppText>
      )}
      {descrption ? (
        <AppText look="text" variant="Black02" textAlign="center" style={styles.description}>
          {descrption}
        </AppText>
      ) : null}
      {props.custumAction ?? <Shortcut {...props} />}
    </View>
  );
}

function Shortcut({ allApointmentsEmpty, allProgramsEmpty, onPress }: EmptyComponentProps) {
  const colors = useColors();
  if (!onPress) return null;
  if (allApointmentsEmpty) {
    return (
      <Touchable
        activeOpacity={0.7}
        onPress={onPress}
        style={[styles.sessions, { backgroundColor: colors.darkBackgroundColor }]}
      >
        <AppText look="body" strong variant="white" textAlign="center">
          {strings.reserveYourAppointment}
        </AppText>
      </Touchable>
    );
  }
  if (!allProgramsEmpty) return null;
  return (
    <Touchable onPress={onPress} style={styles.programs}>
      <AppText look="text" strong style={styles.programsText}>
        {strings.reserveYourPrograms}
      </AppText>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  column: { minHeight: verticalScale(399), alignItems: 'center', justifyContent: 'center' },
  title: { marginVertical: down.edge },
  description: { marginBottom: down.far, marginHorizontal: width(45) },
  sessions: {
    marginTop: height(40),
    width: width(380),
    alignSelf: 'center',
    paddingVertical: down.edge,
    borderRadius: corner.box,
  },
  programs: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    marginVertical: 10,
    paddingVertical: 10,
    paddingHorizontal: 20,
    borderRadius: 20,
    backgroundColor: '#47B3C3',
  },
  programsText: { marginHorizontal: 5 },
});
