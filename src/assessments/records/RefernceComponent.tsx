import { StyleSheet, View } from 'react-native';
import { useRtl } from '@/foundation/language';
import { across, corner, down } from '@/foundation/look';
import { strings } from '@/foundation/strings';
import { type TestKind } from '@/foundation/store/types';
import { localText } from '@/server/app-types';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { informationIcon } from '@/ui-kit/icons/marks';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { references } from '../scales/references';

/** Their sources are named in English in both languages, from the icon to the last page number. */
const inEnglish = new Set(['ocd-test', 'burnout-test']);

interface RefernceComponentProps {
  kind: string;
  noMarginTop?: boolean;
}

/** The work from which a measure comes. */
export function RefernceComponent({ kind, noMarginTop = false }: RefernceComponentProps) {
  const rtl = useRtl();
  const reference = references[kind as TestKind];
  if (!reference) return null;
  const isEnglish = inEnglish.has(kind);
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
        {kind === 'shyness-scale-test' ? null : (
          <AppText look="tiny" strong>
            {label}
          </AppText>
        )}
        {localText(reference)}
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
