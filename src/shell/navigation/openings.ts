import { type RootRoutes } from './root-routes';

type Openings = { [Name in keyof RootRoutes]: RootRoutes[Name][] };

const plainly = [undefined];
/** It only says that it isn't built yet. */
export const later: undefined[] = [undefined];

/**
 * What `npm test` opens each screen of a phone with, once for every entry of a list. `appointmentId` is a session that
 * is running, `consultantId` anybody with a profile. The app itself never imports this.
 */
export const openingsFor = (appointmentId: string, consultantId: string): Openings => ({
  'home-bottom-tabs': plainly,
  'force-update-screen': [{ text: { ar: 'نسخة جديدة', en: 'A new version' } }],
  'logger-screen': plainly,

  'login-screen': plainly,

  'new-consultants-screen': [
    {},
    { mainClinics: 'x', clinicName: 'عيادة القلق والمزاج', clinicColor: '#DCE7FF' },
  ],
  'coupleTherapy-consultants': plainly,
  therapists: plainly,
  'consultants-filter-screen': [{}],

  'consultant-profile': [{ consultantId }],
  myFavourite: plainly,
  'stories-list': plainly,
  'stories-screen': [{ id: consultantId }],
  'highlights-screen': [{ id: consultantId }],
  patientQuestions: [{ consultantId }],

  'instant-consultants-screen': [{}],
  'booking-success-screen': [{ title: 'x', price: 1, appointmentId, appointmentTime: '05 Jan 2027 10:00' }],
  'payment-screen': [{ isInstant: true, price: '100.00', duration: 30 }],

  'appointment-details': [{ appointmentId, consultantId }],
  ChatCancelAppointmentScreen: [{ cancelReasons: [], appointmentID: appointmentId }],
  'appointment-survey': [{ appointmentId }],
  'done-successfully': [{ message: 'x' }],

  'chat-screen': [{ appointmentId, consultantId }],
  'event-chat': [{}],
  'call-screen': [{ channelName: appointmentId, callType: 'video' }],
  'incoming-call-screen': [{ callType: 'video' }],
  'event-meeting': [{}],

  'article-details': plainly,

  'help-intro': plainly,
  'help-intro-tracker': plainly,
  'help-filtration': [{ isFlowA: true }, {}],
  'consultant-guide': [{}],
  'sessions-flow-b': [{}],
  'sub-clinic': [{}],
  'main-clinic': plainly,

  'patient-questions': plainly,
  'to-patient-questions': plainly,
  'case-study': [{}],
  'patient-goals': plainly,

  'my-wallet': [{}],
  walletPage: plainly,
  paymentWalletPage: plainly,
  giftedFromHalvio: plainly,

  HelpCenter: plainly,
  mettingdetails: [{}],

  toMyGAD: later,
  myTestResualt: later,
  canShare: later,
  myExercises: later,
  'to-nrs': later,
  nrs: later,
  'nrs-result': later,
  'tests-record': later,
  'tests-record-list': later,
  myGAD: later,
  myPHQ: later,
  mySelfEsteem: later,
  burnout: later,
  myY_BOCS: later,
  shyness: later,
  npd: later,
  'meaning-of-life-test': later,
  'psychological-wellBeing-test': later,
  'marriage-problem-solving-test': later,
  'marriage-readiness-test': later,
  'love-language-test': later,

  CompanyRedeem: later,
  halvioBusinessRedeem: later,
  'organization-screen': later,
  'family-members-screen': later,
  invite_friend: later,

  'post-details-screen': later,
  TopicDetailsScreen: later,
  topics: later,
  'interested-topics': later,
  'select-avatar': later,
  'community-updated-name': later,
  'my-community-posts': later,
  'my-community-notification': later,
  'my-community-profile-screen': later,
  'share-with-community': later,

  events: later,
  'event-survey': later,
  'course-details': later,
  'course-reviews-screen': later,
  courses: later,
  'courses-list': later,
  groupMentoring: later,
  'display-video': later,

  'insurance-list-screen': later,
  insuranceRequestStatus: later,
  ChiefComplain: later,

  MedicalTests: later,
  ziriduMedicalTestPackage: later,
  ziriduMedicalTestPackageDetails: later,
  'select-ziridu-brenche-screen': later,
  ZiriduTestScreen: later,
  MedicationPrescriptions: later,
  'select-pharmacy-screen': later,
  'medical-reports': later,
  'my-files': later,
  'files-screen': later,

  halvioPlus: later,
  'halvio-plus-details': later,

  'mood-history-screen': later,
  'mood-details-screen': later,

  'patient-profile': later,
  notification: later,
  vatPdfScreen: later,
  WebViewScreen: later,

  'consultant-events': later,
  'consultant-programs': later,
  'program-details': later,
  'program-consultants': later,
  'program-questions': later,
  programs: later,
  'programs-list': later,
  'my-programs': later,

  'tickets-screen': later,
  'refund-survey-screen': later,
  'numbers-for-you': later,
});
