import { type ReactNode } from 'react';
import { RowIcon } from '@/ui-kit/icons/RowIcon';
import { PlainText, PlainView } from '@/ui-kit/view/Plain';
import { useNoticeStyles } from './notice-styles';

interface NoticeCardProps {
  icon: string;
  title: string;
  timeLabel: string;
  /** Where reading begins. Without it on the left, where the consultant's messages stand. */
  isAtStart?: boolean;
  children: ReactNode;
}

/** A white card below a blue band, for what the consultant hands over. */
export function NoticeCard({ icon, title, timeLabel, isAtStart = false, children }: NoticeCardProps) {
  const look = useNoticeStyles();
  return (
    <PlainView style={isAtStart ? look.atStart : look.left}>
      <PlainView style={look.card}>
        <PlainView style={look.band}>
          <RowIcon icon={icon} size={16} />
          <PlainText style={look.bandTitle}>{title}</PlainText>
        </PlainView>
        <PlainView style={look.body}>{children}</PlainView>
      </PlainView>
      <PlainText style={look.time}>{timeLabel}</PlainText>
    </PlainView>
  );
}
