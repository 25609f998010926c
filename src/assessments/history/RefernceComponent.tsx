import { StyleSheet, View } from 'react-native';
import { useRtl } from '@/foundation/language';
import { across, corner, down } from '@/foundation/look';
import { strings } from '@/foundation/strings';
import { localText } from '@/server/app-types';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { informationIcon } from '@/ui-kit/icons/marks';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { contentsOf } from '../scales/meanings';

interface RefernceComponentProps {
  kind: string;
  noMarginTop?: boolean;
}

/** The work from which a measure comes. */
export function RefernceComponent({ kind, noMarginTop = false }: RefernceComponentProps) {
  const rtl = useRtl();
  const reference = contentsOf(kind)?.reference;
  if (!reference) return null;
  const { text, isEnglish = false, isBare } = reference;
  const label = isEnglish ? 'Reference: ' : `${strings.reference} `;
  return (
    <Row
      variant="Gray02"
      alignItems="center"
      reversed={isEnglish && rtl}
      style={[styles.box, noMarginTop ? null : styles.apart]}
    >
      <View style={styles.icon}>
        <AppIcon icon={informationIcon} size={20} />
      </View>
      <AppText look="tiny" textAlign={isEnglish ? 'left' : undefined} style={styles.text}>
        {isBare ? null : (
          <AppText look="tiny" strong>
            {label}
          </AppText>
        )}
        {localText(text)}
      </AppText>
    </Row>
  );
}

const styles = StyleSheet.create({
  box: {
    gap: across.close,
    paddingVertical: down.near,
    paddingHorizontal: across.edge,
    borderRadius: corner.box,
  },
  apart: { marginTop: down.edge },
  // A long text would squeeze it.
  icon: { flexShrink: 0 },
  text: { flex: 1 },
});
