import { useEffect, useRef } from 'react';
import { StyleSheet, type View } from 'react-native';
import { across, down } from '@/foundation/look';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { errorInfoSvg } from '@/ui-kit/icons/marks';
import { AppText } from '@/ui-kit/text/AppText';
import { Spoken } from '@/ui-kit/view/LiveView';
import { Row } from '@/ui-kit/view/Row';

/** Says what is wrong with the entry above it. Screen readers read it aloud at once. */
export function ErrorLine({ message }: { message: string }) {
  const line = useRef<View>(null);
  useEffect(() => {
    // On a low page the keyboard may cover the line below the field. Only browsers have this function.
    (line.current as Partial<Element> | null)?.scrollIntoView?.({ block: 'nearest' });
  }, [message]);
  return (
    <Row ref={line} role="alert" style={styles.line}>
      <AppIcon icon={errorInfoSvg} size={20} />
      <AppText look="text" variant="RedBase" style={styles.text}>
        {message}
      </AppText>
      <Spoken isError text={message} />
    </Row>
  );
}

const styles = StyleSheet.create({
  line: { marginTop: down.near, gap: across.close, alignItems: 'flex-start' },
  text: { flex: 1 },
});
