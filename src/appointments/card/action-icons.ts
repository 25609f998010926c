import { type CardAction } from './actions';
import { calendarIcon, chatIconSVG, prescriptionIcon, recommendationIcon, starIcon } from './icons';

export const actionIcons: Partial<Record<CardAction, string>> = {
  chat: chatIconSVG,
  rate: starIcon,
  prescription: prescriptionIcon,
  recommendation: recommendationIcon,
  addToCalendar: calendarIcon,
};

/** What comes next for a session stands out. */
export const isMain = (action: CardAction) => action === 'chooseTime' || action === 'addToCalendar';

export const iconColor = (action: CardAction) => (isMain(action) ? 'WhiteBase' : 'BlackBase');
