import { Component, type ReactNode, Suspense } from 'react';
import { View } from 'react-native';
import { PlaceholderContext } from '@/foundation/lazy';
import { strings } from '@/foundation/strings';
import { LIGHT_COLORS } from '@/foundation/theme';
import { crashReports } from '@/platform/sinks';
import { AppButton } from '@/ui-kit/button/AppButton';
import { AppText } from '@/ui-kit/text/AppText';
import { LoadingComponent } from '@/shell/start/LoadingComponent';

const placeholder = <LoadingComponent />;

type State = { failed: boolean };

/** A screen that can't be loaded or drawn leaves the rest of the app standing and can be tried again. */
export class ScreenBoundary extends Component<{ children: ReactNode }, State> {
  state: State = { failed: false };

  static getDerivedStateFromError(): State {
    return { failed: true };
  }

  componentDidCatch(error: Error) {
    crashReports.captureError(error);
  }

  render() {
    if (!this.state.failed) {
      return (
        <PlaceholderContext value={placeholder}>
          <Suspense fallback={placeholder}>{this.props.children}</Suspense>
        </PlaceholderContext>
      );
    }
    return (
      <View style={{ flex: 1, alignItems: 'center', justifyContent: 'center', padding: 24, gap: 24 }}>
        <AppText size={17} style={{ textAlign: 'center' }}>
          {strings.someThingWentWrong}
        </AppText>
        <AppButton
          enabled
          btnText={strings.tryAgain}
          textColor={LIGHT_COLORS.WhiteBase}
          backgroundColor={LIGHT_COLORS.BlueBase}
          btnStyle={{ paddingHorizontal: 32, height: 48, borderRadius: 8 }}
          onPress={() => this.setState({ failed: false })}
        />
      </View>
    );
  }
}
