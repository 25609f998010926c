import { readRowIcon } from '@/ui-kit/icons/RowIcon';
import * as icons from './icons';

/** Reads the icons that nearly every chat shows, so that it appears sooner. */
export function readMessageIcons() {
  const { messageSentIcon, messageSentAndRecievedIcon, messageSentAndRecievedCyanIcon } = icons;
  const { medicineIcon, recommendationIcon, treatmentPlanIcon, pdfIcon } = icons;
  const marks = [messageSentIcon, messageSentAndRecievedIcon, messageSentAndRecievedCyanIcon];
  const cards = [medicineIcon, recommendationIcon, treatmentPlanIcon, pdfIcon];
  for (const icon of [...marks, ...cards]) readRowIcon(icon);
}
