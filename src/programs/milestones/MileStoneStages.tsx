import { type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { across, down, tall } from '@/foundation/look';
import { width } from '@/foundation/sizing';
import { useCopying } from '@/ui-kit/rows/CopyButton';
import { AppToolTip } from '@/ui-kit/button/AppToolTip';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { copyIcon } from '@/ui-kit/icons/rows';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { Touchable } from '@/ui-kit/view/Touchable';
import { VariantView } from '@/ui-kit/view/VariantView';

interface MileStoneStagesProps {
  icon: string;
  title: string;
  /** For sessions: when it is, and the number by which the service knows it. */
  time?: string;
  uniqueID?: string;
  hasLineAbove: boolean;
  /** Shows how far it is, for instance by a tick. */
  end: ReactNode;
  onPress?: () => void;
}

const ICON = width(24);

/** A session, a quiz or a meditation of a stage. */
export function MileStoneStages(props: MileStoneStagesProps) {
  const { icon, title, time, uniqueID, hasLineAbove, end, onPress } = props;
  const content = (
    <Row alignItems="center" style={styles.row}>
      <AppIcon icon={icon} width={ICON} height={ICON} />
      <View style={styles.texts}>
        <AppText look="text">{title}</AppText>
        {time ? (
          <AppText look="note" variant="Black02">
            {time}
          </AppText>
        ) : null}
      </View>
      {end}
    </Row>
  );
  return (
    <VariantView borderVariant="Gray03" style={hasLineAbove && styles.lined}>
      {onPress ? (
        <Touchable activeOpacity={0.7} onPress={onPress}>
          {content}
        </Touchable>
      ) : (
        content
      )}
      {uniqueID ? <SessionNumber uniqueID={uniqueID} /> : null}
    </VariantView>
  );
}

/** A control of its own within the row: a press copies the number and doesn't open the session. */
function SessionNumber({ uniqueID }: { uniqueID: string }) {
  const [isCopied, copy] = useCopying(uniqueID);
  return (
    <Row style={styles.number}>
      <Touchable activeOpacity={0.7} onPress={copy}>
        <Row alignItems="center" style={styles.copy}>
          <AppText look="note" variant="Black02">
            {uniqueID}
          </AppText>
          <AppIcon icon={copyIcon} size={16} />
        </Row>
        <AppToolTip show={isCopied} />
      </Touchable>
    </Row>
  );
}

const styles = StyleSheet.create({
  lined: { borderTopWidth: 1 },
  row: { minHeight: tall.row, paddingVertical: down.near, gap: across.close },
  texts: { flex: 1, gap: down.tight },
  // Below the texts of the row.
  number: { marginTop: -down.close, paddingBottom: down.near, paddingHorizontal: ICON + across.close },
  copy: { gap: across.tight },
});
