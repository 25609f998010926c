import { Component, type ReactNode, Suspense } from 'react';
import { StyleSheet, View } from 'react-native';
import { PlaceholderContext } from '@/foundation/lazy';
import { across, down } from '@/foundation/look';
import { strings } from '@/foundation/strings';
import { withholdGiven } from '@/foundation/unsaved';
import { isOnline } from '@/platform/network';
import { crashReports } from '@/platform/sinks';
import { ActionButton } from '@/ui-kit/button/ActionButton';
import { WhenOnline } from '@/ui-kit/states/WhenOnline';
import { AppText } from '@/ui-kit/text/AppText';
import { LoadingComponent } from '@/shell/start/LoadingComponent';

const placeholder = <LoadingComponent />;

/** Milliseconds after the first one. */
const SECOND_TRY = 3000;

interface Props {
  /** Stands above the message, with the way back from the failed screen. */
  header?: ReactNode;
  children: ReactNode;
}

type State = { failed: boolean };

/** If a screen can't be loaded or drawn, the rest of the app goes on, and the screen can be tried again. */
export class ScreenBoundary extends Component<Props, State> {
  state: State = { failed: false };

  static getDerivedStateFromError(): State {
    return { failed: true };
  }

  componentDidCatch(error: Error) {
    crashReports.captureError(error);
    withholdGiven();
  }

  tryAgain = () => this.setState({ failed: false });

  /** A part that began to load without a connection can still fail after it is back, so there is a second try. */
  onConnection = () => {
    this.tryAgain();
    setTimeout(() => this.state.failed && this.tryAgain(), SECOND_TRY);
  };

  render() {
    if (!this.state.failed) {
      return (
        <PlaceholderContext value={placeholder}>
          <Suspense fallback={placeholder}>{this.props.children}</Suspense>
        </PlaceholderContext>
      );
    }
    return (
      <>
        {this.props.header}
        <WhenOnline onConnection={this.onConnection} />
        <View style={styles.failure}>
          <AppText accessibilityRole="header" aria-level={1} look="body" textAlign="center">
            {isOnline() ? strings.someThingWentWrong : strings.noInternet}
          </AppText>
          <ActionButton
            btnText={strings.tryAgain}
            btnStyle={{ paddingHorizontal: across.far }}
            onPress={this.tryAgain}
          />
        </View>
      </>
    );
  }
}

const styles = StyleSheet.create({
  failure: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    padding: across.apart,
    gap: down.apart,
  },
});
