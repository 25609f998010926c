/*
 * Builds the messages for the entries of the "more" screen and for the balance and prescription
 * count shown there. Most methods take no argument and return a fixed list. Which services hear of
 * an entry varies, so look at the entry itself before relying on one of them.
 */
import { type EventTable } from '../report';

export const moreEvents = {
  balanceShown: ({ balance }: { balance: number }) => [['product', 'wallet', { value: balance }]],
  // Product gets the number; attribution gets the name alone, so the count can't be read there.
  prescriptionsCounted: ({ count }: { count: number }) => [
    ['product', 'prescriptions_count', { value: count }],
    ['attribution', 'prescriptions_count'],
  ],
  profilePressed: () => [['product', 'to_update_patient_profile']],
  walletPressed: () => [
    ['attribution', 'to_my_wallet'],
    ['product', 'to_my_wallet'],
  ],
  // Shares its event names with the other Halvio Plus banners, and `from` marks the press as
  // coming from this screen.
  plusPressed: () => [
    ['recording', 'halvio plus clicked', { from: 'MORE_SCREEN' }],
    ['app', 'halvioPlusClicked', { from: 'MORE_SCREEN' }],
  ],
  companyCodePressed: () => [
    ['support', 'showCompanyRedeem'],
    ['product', 'to_company_redeem'],
  ],
  measuresPressed: () => [['product', 'do_my_exercises']],
  prescriptionsPressed: () => [
    ['attribution', 'to_my_medication_prescriptions'],
    ['support', 'showMedicationPrescriptions'],
    ['product', 'to_my_medication_prescriptions'],
  ],
  insurancePressed: () => [
    ['recording', 'Insurance More Screen Clicked'],
    ['app', 'insuranceMoreScreenClicked'],
  ],
  moodPressed: () => [['attribution', 'mood_tracker_clicked']],
  servicePressed: ({ type }: { type: 'Halvio business' | 'Event' }) => [
    ['product', 'Book Service Clicked', { type }],
  ],
  helpPressed: () => [
    ['attribution', 'Help_Center_Clicked'],
    ['product', 'Help Center Clicked'],
  ],
  // The same three messages as `supportPressed` in `homeEvents`, so these events alone don't tell
  // the two screens apart.
  messengerPressed: () => [
    ['support', 'contactUs'],
    ['product', 'show_help_center'],
    ['app screen', 'interconm'],
  ],
  numbersPressed: () => [['product', 'to_numbers-for-you']],
  blogPressed: () => [
    ['attribution', 'to_halvio_blog'],
    ['product', 'to_halvio_blog'],
    ['app screen', 'blog'],
  ],
} satisfies EventTable;
