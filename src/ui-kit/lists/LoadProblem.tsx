import { strings } from '@/foundation/strings';
import { height, width } from '@/foundation/sizing';
import { ActionButton } from '@/ui-kit/button/ActionButton';
import { emptyIcon, offlineIcon } from './note-icons';
import { ListNote } from './ListNote';

interface LoadProblemProps {
  isOffline: boolean;
  onRetry: () => void;
  /** Own words for what couldn't be read. */
  title?: string;
  hint?: string;
}

/** A list that couldn't be read. One that waits for a connection goes on by itself. */
export function LoadProblem({ isOffline, onRetry, title, hint }: LoadProblemProps) {
  if (isOffline) {
    return <ListNote icon={offlineIcon} title={strings.noInternet} hint={strings.noInternetDesc} />;
  }
  return (
    <ListNote
      icon={emptyIcon}
      title={title ?? strings.listNotLoaded}
      hint={hint ?? strings.listNotLoadedHint}
    >
      <ActionButton btnText={strings.tryAgain} onPress={onRetry} btnStyle={buttonStyle} />
    </ListNote>
  );
}

const buttonStyle = { marginTop: height(24), paddingHorizontal: width(32) };
