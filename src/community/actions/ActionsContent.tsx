import { StyleSheet } from 'react-native';
import { hiddenFromRecordings } from '@/foundation/analytics';
import { across, tall } from '@/foundation/look';
import { strings } from '@/foundation/strings';
import { type ColorName } from '@/foundation/theme';
import { AppToolTip } from '@/ui-kit/button/AppToolTip';
import { AppIcon } from '@/ui-kit/icons/AppIcon';
import { deleteIcon, hidePost, report, reportPerson, sharePost } from '@/ui-kit/icons/community';
import { AppText } from '@/ui-kit/text/AppText';
import { Row } from '@/ui-kit/view/Row';
import { Touchable } from '@/ui-kit/view/Touchable';

/** What can be done with a post or a comment. What has no step here isn't offered. */
interface ActionsContentProps {
  onSharePost?: () => void;
  /** A browser that can't share has just copied the link. */
  isCopied?: boolean;
  onHidePost?: () => void;
  onReport?: () => void;
  onDelete?: () => void;
  onReportComment?: () => void;
  onReportPerson?: () => void;
  /** Who has written the comment. */
  author?: string;
}

export function ActionsContent({ author = '', isCopied = false, ...steps }: ActionsContentProps) {
  const cards: ActionCardProps[] = [
    { icon: sharePost, title: strings.share, onPress: steps.onSharePost, isCopied },
    { icon: hidePost, title: strings.hidePost, onPress: steps.onHidePost },
    { icon: report, title: strings.report, titleColor: 'RedBase', onPress: steps.onReport },
    { icon: deleteIcon, title: strings.delete, titleColor: 'RedBase', onPress: steps.onDelete },
    { icon: report, title: strings.reportThisComment, titleColor: 'RedBase', onPress: steps.onReportComment },
    { icon: reportPerson, title: `${strings.reportForPerson} ${author}`, onPress: steps.onReportPerson },
  ];
  const offered = cards.filter((card) => card.onPress);
  return offered.map((card, at) => <ActionCard key={at} {...card} noBorder={at === offered.length - 1} />);
}

interface ActionCardProps {
  icon: string;
  title: string;
  titleColor?: ColorName;
  onPress?: () => void;
  isCopied?: boolean;
  noBorder?: boolean;
}

function ActionCard({ icon, title, titleColor, onPress, isCopied = false, noBorder }: ActionCardProps) {
  return (
    <Touchable activeOpacity={0.7} onPress={onPress}>
      <Row alignItems="center" borderVariant="Gray03" style={[styles.card, noBorder ? null : styles.border]}>
        <AppIcon icon={icon} size={24} />
        <AppText look="body" variant={titleColor} style={styles.title} {...hiddenFromRecordings}>
          {title}
        </AppText>
        <AppToolTip show={isCopied} style={styles.tip} />
      </Row>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  card: { minHeight: tall.row, gap: across.edge },
  border: { borderBottomWidth: 1 },
  title: { flex: 1 },
  // At the end of the row: above the first one the sheet ends.
  tip: { position: 'relative', top: 0 },
});
