import { strings } from '@/foundation/strings';
import { height, width } from '@/foundation/sizing';
import { ActionButton } from '@/ui-kit/button/ActionButton';
import { emptyIcon, offlineIcon } from './note-icons';
import { ListNote } from './ListNote';

interface LoadProblemProps {
  isOffline: boolean;
  onRetry: () => void;
  /** Replaces the usual words. */
  title?: string;
  hint?: string;
  /** For a screen without another title: this one names the page. */
  namesPage?: boolean;
}

/** Says that a list couldn't be read. If it waits for a connection, it continues by itself. */
export function LoadProblem({ isOffline, onRetry, title, hint, namesPage }: LoadProblemProps) {
  if (isOffline) {
    return (
      <ListNote
        icon={offlineIcon}
        title={strings.noInternet}
        hint={strings.noInternetDesc}
        namesPage={namesPage}
      />
    );
  }
  return (
    <ListNote
      icon={emptyIcon}
      title={title ?? strings.listNotLoaded}
      hint={hint ?? strings.listNotLoadedHint}
      namesPage={namesPage}
    >
      <ActionButton btnText={strings.tryAgain} onPress={onRetry} btnStyle={buttonStyle} />
    </ListNote>
  );
}

const buttonStyle = { marginTop: height(24), paddingHorizontal: width(32) };
