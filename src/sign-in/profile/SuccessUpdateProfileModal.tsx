import { StyleSheet, View } from 'react-native';
import { across, down } from '@/foundation/look';
import { phoneWidth } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { SuccessNews } from '@/ui-kit/states/SuccessNews';
import { ActionButton } from '@/ui-kit/button/ActionButton';
import { Sheet } from '@/ui-kit/sheets/Sheet';
import { AppText } from '@/ui-kit/text/AppText';

interface SuccessUpdateProfileModalProps {
  show?: boolean;
  setShow?: (show: boolean) => void;
  message?: string;
  /** Draws only the contents, without a sheet. */
  isAfterUpdate?: boolean;
  /** Called by the button instead of `setShow`. */
  onClose?: () => void;
}

/** Says that a change to the profile has been saved. */
export function SuccessUpdateProfileModal(props: SuccessUpdateProfileModalProps) {
  const { show = false, setShow, message, isAfterUpdate = false, onClose } = props;
  const close = () => setShow?.(false);
  const sheet = { show, onClose: close };
  const news = (
    <SuccessNews title={strings.updatedSuccessfully} style={styles.contents}>
      {message ? (
        <AppText look="text" variant="fontGrey" textAlign="center" style={styles.message}>
          {message}
        </AppText>
      ) : null}
    </SuccessNews>
  );
  const done = <ActionButton btnText={strings.done2} onPress={onClose ?? close} />;
  if (!isAfterUpdate) {
    return (
      <Sheet hidesTitle state={sheet} title={strings.updatedSuccessfully} action={done}>
        {news}
      </Sheet>
    );
  }
  return (
    <View style={styles.page}>
      <View style={styles.news}>{news}</View>
      {done}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { ...phoneWidth, flex: 1, padding: across.edge },
  news: { flex: 1 },
  contents: { gap: 0 },
  message: { marginTop: down.close },
});
