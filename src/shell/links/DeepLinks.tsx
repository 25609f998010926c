import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Colors } from '@/foundation/constants';
import { height, width } from '@/foundation/sizing';
import { strings } from '@/foundation/strings';
import { getInitialLink, onLink } from '@/platform/links';
import { untilLoaded } from '@/shell/navigation/until-loaded';
import { ActionButton } from '@/ui-kit/button/ActionButton';
import { AppSpinner } from '@/ui-kit/button/AppSpinner';
import { ErrorWindow } from '@/ui-kit/sheets/ErrorWindow';
import { SheetWindow } from '@/ui-kit/sheets/SheetWindow';
import { forgetLink } from './awaited-link';
import { cleanAddress } from './browser-history';
import { deepLink } from './deep-link';
import { takeStartLink } from './start-link';

async function followStartLink(open: (address: string | null) => Promise<void>) {
  if (!takeStartLink()) return;
  await open(await getInitialLink());
  cleanAddress();
}

/** Opens what a link of the service leads to. Above every screen it says when that takes time or fails. */
export function DeepLinks() {
  const [isLoading, setLoading] = useState(false);
  const [showErrorModal, setShowErrorModal] = useState(false);
  useEffect(() => {
    const open = async (address: string | null) => {
      if (!address || !deepLink.test(address)) return;
      // Only loaded for a link, since most starts come without one.
      const { linkingConfig, openDeepLink } = await untilLoaded(() => import('./linking-config'));
      await openDeepLink(address, linkingConfig({ setLoading, setShowErrorModal }));
    };
    followStartLink(open).catch(() => {});
    return onLink((address) => void open(address).catch(() => {}));
  }, []);
  return (
    <>
      {isLoading ? <LinkLoading onCancel={() => setLoading(false)} /> : null}
      <NavigationContainerErrorModal {...{ showErrorModal, setShowErrorModal }} />
    </>
  );
}

/** Covers the app while a link waits for a reply. The patient can cancel that. */
function LinkLoading({ onCancel }: { onCancel: () => void }) {
  const cancel = () => {
    forgetLink();
    onCancel();
  };
  return (
    <SheetWindow onRequestClose={cancel} name={strings.loadingNow}>
      <View style={[StyleSheet.absoluteFill, styles.layer]}>
        <AppSpinner />
        <ActionButton
          kind="secondary"
          btnText={strings.cancelOpening}
          btnStyle={styles.button}
          onPress={cancel}
        />
      </View>
    </SheetWindow>
  );
}

interface NavigationContainerErrorModalProps {
  showErrorModal: boolean;
  setShowErrorModal: (show: boolean) => void;
}

const NavigationContainerErrorModal = (props: NavigationContainerErrorModalProps) => (
  <ErrorWindow
    state={{ show: props.showErrorModal, onClose: () => props.setShowErrorModal(false) }}
    message={strings.errorWhenLoadingConsultant}
  />
);

const styles = StyleSheet.create({
  layer: {
    alignItems: 'center',
    justifyContent: 'center',
    gap: height(24),
    backgroundColor: `${Colors.lightgray}60`,
  },
  button: { paddingHorizontal: width(32) },
});
