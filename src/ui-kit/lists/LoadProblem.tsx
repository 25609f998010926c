import { strings } from '@/foundation/strings';
import { height, width } from '@/foundation/sizing';
import { ActionButton } from '@/ui-kit/button/ActionButton';
import { Spoken } from '@/ui-kit/view/LiveView';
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
export function LoadProblem({ isOffline, onRetry, namesPage, ...words }: LoadProblemProps) {
  const title = isOffline ? strings.noInternet : (words.title ?? strings.listNotLoaded);
  const hint = isOffline ? strings.noInternetDesc : (words.hint ?? strings.listNotLoadedHint);
  return (
    <ListNote icon={isOffline ? offlineIcon : emptyIcon} title={title} hint={hint} namesPage={namesPage}>
      <Spoken text={`${title}. ${hint}`} />
      {isOffline ? null : (
        <ActionButton btnText={strings.tryAgain} onPress={onRetry} btnStyle={buttonStyle} />
      )}
    </ListNote>
  );
}

const buttonStyle = { marginTop: height(24), paddingHorizontal: width(32) };
