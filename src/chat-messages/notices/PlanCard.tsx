/*
 * Draws a card with an icon, a title, a text and whatever button the caller puts inside. The outer
 * view picks the side and the inner one draws the box, so both sides look the same.
 */
import { type ReactNode } from 'react';
import { RowIcon } from '@/ui-kit/icons/RowIcon';
import { PlainText, PlainView } from '@/ui-kit/view/Plain';
import { useNoticeStyles } from './notice-styles';

interface PlanCardProps {
  icon: string;
  title: string;
  text: string;
  /** On the side where lines end. */
  isAtEnd?: boolean;
  /** The button. */
  children: ReactNode;
}

/** A gray card that offers a next step. */
export function PlanCard({ icon, title, text, isAtEnd = false, children }: PlanCardProps) {
  // The sides follow the language: `atEnd` is the right in English and the left in Arabic.
  const look = useNoticeStyles();
  return (
    <PlainView style={isAtEnd ? look.atEnd : look.atStart}>
      <PlainView style={look.plan}>
        <PlainView style={look.planTitle}>
          <RowIcon icon={icon} size={16} />
          <PlainText style={look.planTitleText}>{title}</PlainText>
        </PlainView>
        <PlainText style={look.text}>{text}</PlainText>
        {children}
      </PlainView>
    </PlainView>
  );
}
