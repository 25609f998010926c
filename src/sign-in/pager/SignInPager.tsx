import { type ComponentType, useEffect, useState } from 'react';
import { StatusBar, StyleSheet, View } from 'react-native';
import { across, down } from '@/foundation/look';
import { strings } from '@/foundation/strings';
import { ActionButton } from '@/ui-kit/button/ActionButton';
import { AppLoading } from '@/ui-kit/states/AppLoading';
import { ErrorComponent } from '@/ui-kit/states/ErrorComponent';

export type SignInPagerProps = {
  /** The signed-in patient changes the phone number. */
  updateMode?: boolean;
  /** Closes the host. */
  onClose: () => void;
};

let loaded: ComponentType<SignInPagerProps> | undefined;

/** Loads the sign-in pages. The first screen doesn't need them, so its host calls this once it is drawn. */
export async function loadPager() {
  loaded ??= (await import('./OnBoardingModalsContent')).OnBoardingModalsContent;
  return loaded;
}

/** The sign-in pages. If they can't be loaded, the patient can try again. */
export function SignInPager(props: SignInPagerProps) {
  const [Pager, setPager] = useState(() => loaded);
  const [hasFailed, setHasFailed] = useState(false);
  const isWanted = !Pager && !hasFailed;
  useEffect(() => {
    if (!isWanted) return;
    loadPager().then(
      (pager) => setPager(() => pager),
      () => setHasFailed(true),
    );
  }, [isWanted]);

  return (
    <>
      <StatusBar barStyle="light-content" />
      {Pager ? <Pager {...props} /> : null}
      {isWanted ? <AppLoading /> : null}
      {hasFailed ? (
        <View style={styles.failure}>
          <ErrorComponent message={strings.makeSureYourConnected} />
          <ActionButton btnText={strings.tryAgain} onPress={() => setHasFailed(false)} />
        </View>
      ) : null}
    </>
  );
}

const styles = StyleSheet.create({
  failure: { flex: 1, justifyContent: 'center', gap: down.far, paddingHorizontal: across.far },
});
