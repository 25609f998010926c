import { type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { across, corner, down } from '@/foundation/look';
import { height } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { formatDate } from '@/foundation/text';
import { asMoment, localText } from '@/server/app-types';
import { type AppointmentFilesEntry } from '@/server/medical';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { AppShimmerPlaceholder } from '@/ui-kit/states/AppShimmerPlaceholder';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { VariantView } from '@/ui-kit/view/VariantView';

type Session = NonNullable<AppointmentFilesEntry['appointment']>;

export const sessionKind = ({ type }: Session) =>
  type === 'scheduled' ? strings.scheduledAppointment2 : strings.instantAppointment2;

/** With whom and when, as far as it is known. */
export function sessionHint({ consultant, date }: Session): string {
  const day = asMoment(date);
  const parts = [localText(consultant.nameV2), day === undefined ? '' : formatDate(day, 'DD MMM YYYY')];
  return parts.filter(Boolean).join(strings.getLanguage() === 'ar' ? '، ' : ', ');
}

interface SessionCardProps {
  icon: string;
  /** Null where the server no longer knows it. */
  session: Session | null;
  /** At the far end. */
  end?: ReactNode;
  children?: ReactNode;
}

/** Names the session that something belongs to. */
export const SessionCard = ({ icon, session, end, children }: SessionCardProps) => (
  <VariantView variant="WhiteBase" borderVariant="Gray03" style={styles.card}>
    <Row alignItems="center" style={styles.head}>
      <VariantView variant="Blue03" style={styles.badge}>
        <AppIcon icon={icon} size={24} />
      </VariantView>
      {session ? (
        <View style={styles.texts}>
          <Row alignItems="center" style={styles.kind}>
            <AppText look="text" strong>
              {sessionKind(session)}
            </AppText>
            <AppText look="note" variant="Black02">
              {session.uniqueID}
            </AppText>
          </Row>
          <AppText look="note" variant="Black02">
            {sessionHint(session)}
          </AppText>
        </View>
      ) : (
        <View style={styles.texts} />
      )}
      {end}
    </Row>
    {children}
  </VariantView>
);

export const SessionCardPlaceholder = () => (
  <VariantView variant="WhiteBase" borderVariant="Gray03" style={styles.card}>
    <Row alignItems="center" style={styles.head}>
      <AppShimmerPlaceholder width={BADGE} height={BADGE} style={styles.badge} />
      <View style={styles.texts}>
        <AppShimmerPlaceholder width="55%" height={height(15)} />
        <AppShimmerPlaceholder width="80%" height={height(13)} />
      </View>
    </Row>
  </VariantView>
);

const BADGE = height(44);

const styles = StyleSheet.create({
  // As high as the card beside it.
  card: { flexGrow: 1, gap: down.near, padding: across.edge, borderWidth: 1, borderRadius: corner.box },
  head: { gap: across.near },
  badge: {
    width: BADGE,
    height: BADGE,
    borderRadius: BADGE / 2,
    alignItems: 'center',
    justifyContent: 'center',
  },
  texts: { flex: 1, gap: down.tight },
  kind: { flexWrap: 'wrap', columnGap: across.close },
});
