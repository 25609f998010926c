import { attribution, type EventProperties } from '@/platform/sinks';

/** Two of the keys join their words by the Arabic tatweel, which looks like an underscore and is none. */
const attributionEvents = [
  'Appointment_Chat_Started',
  'Appointment_Clicked',
  'Appointment_Status_Viewed',
  'Assessment_Instant_Card_viewed',
  'banner_clicked',
  'Book_Now',
  'Book_Now_Next_Clicked',
  'Bottom_Menu_Clicked',
  'change_language_success',
  'Chat_Moodtracker',
  'clinic_chosen',
  'Clinic_Clicked',
  'complete_profile_stopped',
  'Consultant_Clicked',
  'Consultant_Favourite_Marked',
  'Consultant_Searched',
  'Consultant_Share_button_clicked',
  'Consultation_Searched',
  'Country_Selected',
  'couple_session_successful',
  'courses_booked_successful',
  'courses_clicked',
  'deactivate_account_success',
  'deleteProcessStarted',
  'Drug_order_submitted',
  'drug_request_process_started',
  'Event_Favourite_Marked',
  'Event_Share_button_clicked',
  'events_clicked',
  'Filter_Applied_Counselling',
  'Goal_Added',
  'goals_fullfilled',
  'halvio_community_clicked',
  'halvio_community_story_added',
  'Help_Center_Clicked',
  'id_verified',
  'Instant_Counseling_Continue_Clicked',
  'measured_successful',
  'Measurement_Test_Completed',
  'Measurement_Test_Started',
  'measures_clicked',
  'Money_Transfers_Clicked',
  'Money_Transfers_Continue_Clicked',
  'mood_tracker_clicked',
  'mood_tracker_completed',
  'MoodـTrackerـReasonـAdded',
  'NotificationsـViewed',
  'Payment_Started_Service_type_Money_Transfers',
  'payment_success',
  'personal_info_submitted',
  'Phone_number_entered',
  'prescriptions_count',
  'Profile_Filling_Completed',
  'Profile_Filling_Started',
  'Profile_Shared',
  'Program_Favourite_Marked',
  'Program_Join_Now',
  'Program_Share_button_clicked',
  'Programs_booked_successful',
  'programs_clicked',
  'Programs_Viewed',
  'Promo_Code_copied',
  'Promo_Code_shared',
  'Rating_submission_after_session',
  'rating_submitted',
  'Referral_Card_Clicked',
  'scheduled_session_successful',
  'self_development_session_successful',
  'Services_Chosen_Home_screen',
  'Show_all_consultants_clicked',
  'Signed_Out',
  'Signed_Up',
  'Support_Group',
  'support_group_clicked',
  'to_halvio_blog',
  'to_my_medication_prescriptions',
  'to_my_wallet',
  'to_update_patient_profile',
] as const;

type Sender = (properties?: EventProperties) => void;

/**
 * One sender per attribution event. The service knows each event by a token of its own; which token stands for
 * which name is a setting of its adapter, so that no screen ever sees one.
 */
export const AdjustEvents = Object.fromEntries(
  attributionEvents.map((name): [string, Sender] => [
    name,
    (properties) => attribution.trackEvent(name, properties),
  ]),
) as Record<(typeof attributionEvents)[number], Sender>;

export const AdjustRevenueTypes = {
  AppointmentPurchase: 'AppointmentPurchase',
  CoursePurchase: 'CoursePurchase',
  EventPurchase: 'EventPurchase',
  InstantPurchase: 'InstantPurchase',
  ProgramPurchase: 'ProgramPurchase',
} as const;

export type AdjustRevenueType = keyof typeof AdjustRevenueTypes;

/** A purchase of no known kind counts as a session. */
export function AdjustRevenue({ type, fees }: { type?: string; fees: number }) {
  const kind =
    type && Object.hasOwn(AdjustRevenueTypes, type) ? type : AdjustRevenueTypes.AppointmentPurchase;
  attribution.trackRevenue(kind, { amount: fees, currency: 'SAR' });
}
