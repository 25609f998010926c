import { strings } from '@/foundation/strings';
import { errorIcon } from '@/ui-kit/icons/marks';
import { ListNote } from '@/ui-kit/lists/ListNote';

/** For a screen that was opened for a measure which this version of the app doesn't have. */
export const UnknownScale = ({ namesPage }: { namesPage?: boolean }) => (
  <ListNote
    {...{ namesPage }}
    icon={errorIcon}
    title={strings.unknownScale}
    hint={strings.unknownScaleHint}
  />
);
