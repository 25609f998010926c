import { type RootRoutes } from './root-routes';

type Openings = { [Name in keyof RootRoutes]: RootRoutes[Name][] };

const plainly = [undefined];

/** The tests' patient has joined this program. */
const joinedProgram = {
  programId: 'ae435eaa92f6ae79c2d08236',
  programSubscriptionId: '1faddb1cc6154d459dc76ad4',
};

/**
 * What `npm test` opens each screen of a phone with. A list means once for each entry. `appointmentId` is a
 * running session, `consultantId` any consultant with a profile. The app itself never imports this.
 */
export const openingsFor = (appointmentId: string, consultantId: string): Openings => ({
  'home-bottom-tabs': [undefined, { screen: 'community' }],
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
  mettingdetails: [
    {},
    {
      eventItem: {
        _id: 'x',
        eventType: 'groupMonitoring',
        titleV2: { ar: 'مجموعة', en: 'A group' },
        eventDate: { startDate: '2027-01-05', endDate: '2027-01-05' },
        eventTime: { startTime: '20:00', endTime: '21:30' },
        cost: 60,
      },
    },
  ],

  toMyGAD: [{ testScreen: 'myGAD', title: 'القلق', text: 'x' }],
  myTestResualt: [
    { test: 'GAD', total: 12, resualtText: 'x' },
    {
      test: 'meaning-of-life-test',
      total: 150,
      contentDetails: [{ title: 'x', total: 63, result: 30, probabilityResult: 'Average', desc: 'x' }],
    },
  ],
  canShare: [{ test: 'GAD' }, {}],
  myExercises: plainly,
  'to-nrs': plainly,
  nrs: plainly,
  'nrs-result': [{ result: 'narcissistic' }, { result: 'victim' }],
  'tests-record': plainly,
  'tests-record-list': plainly,
  myGAD: plainly,
  myPHQ: plainly,
  mySelfEsteem: plainly,
  burnout: plainly,
  myY_BOCS: plainly,
  shyness: plainly,
  npd: plainly,
  'meaning-of-life-test': plainly,
  'psychological-wellBeing-test': plainly,
  'marriage-problem-solving-test': plainly,
  'marriage-readiness-test': plainly,
  'love-language-test': plainly,

  CompanyRedeem: plainly,
  halvioBusinessRedeem: [{ fromHome: true }],
  'organization-screen': plainly,
  'family-members-screen': plainly,
  invite_friend: plainly,

  'post-details-screen': [{ postNumber: '7300' }],
  TopicDetailsScreen: [
    {
      item: {
        _id: 'de7f72e5cbe0c3db98a4a45f',
        name: { ar: 'النوم', en: 'Sleep' },
        icon: '🌙',
        color: '#E9EDFE',
        followersCount: 1,
        postsCount: 1,
      },
    },
  ],
  topics: plainly,
  'interested-topics': plainly,
  'select-avatar': plainly,
  'community-updated-name': plainly,
  'my-community-posts': plainly,
  'my-community-notification': plainly,
  'my-community-profile-screen': plainly,
  'share-with-community': [{ consultantId }],

  events: [undefined, { tabName: 'upcoming-events' }],
  'event-survey': [{ eventId: 'x', eventRate: 5 }],
  'course-details': [{ _id: '644a2cc1759fbe05110a8d0c' }],
  'course-reviews-screen': [{ _id: '644a2cc1759fbe05110a8d0c', ratesCounts: 1, fiveStarsCount: 1 }],
  courses: plainly,
  'courses-list': plainly,
  groupMentoring: plainly,
  'display-video': [{ title: 'x', _id: null, uri: 'https://example.com/film.mp4' }],

  'insurance-list-screen': plainly,
  'eligibility-screen': [{ insuranceId: 'x', maritalStatus: 'W', job: 'student' }],
  'add-insurance-screen': plainly,
  'approvals-screen': plainly,
  insuranceRequestStatus: [
    { appointmentId, duration: 30, date: '2027-01-05T10:00:00.000Z', cost: 22.5 },
    { appointmentId, insurancePreAuthRequestStatus: 'rejected' },
  ],
  ChiefComplain: [{ appointmentId }, {}],

  MedicalTests: plainly,
  ziriduMedicalTestPackage: plainly,
  ziriduMedicalTestPackageDetails: [{ id: '664c8282cd6eacc2df1ec047' }],
  'select-ziridu-brenche-screen': [{}],
  ZiriduTestScreen: [
    {
      ziriduTest: {
        _id: 'x',
        name: { ar: 'فيتامين د', en: 'Vitamin D' },
        description: { ar: '', en: '' },
        pdfUrl: 'result.pdf',
      },
    },
  ],
  MedicationPrescriptions: plainly,
  'select-pharmacy-screen': [
    { prescriptionId: 'x', customerName: 'نورة القحطاني', customerPhone: '0512345678' },
  ],
  'medical-reports': plainly,
  'my-files': plainly,
  'files-screen': [
    { title: 'x', subtitle: 'x', files: [] },
    {
      title: 'x',
      subtitle: 'x',
      files: [{ id: '0', name: 'x.pdf', fileType: 'pdf', uri: 'https://example.com/x.pdf', size: 1 }],
    },
  ],

  halvioPlus: [{}],
  'halvio-plus-details': plainly,

  'mood-history-screen': [{ showToggles: true }],
  'mood-details-screen': plainly,

  'patient-profile': plainly,
  notification: plainly,
  'notification-details': plainly,
  vatPdfScreen: plainly,
  WebViewScreen: [{ url: 'https://example.com/', title: 'x' }],

  'consultant-events': [{ consultantId }],
  'consultant-programs': [{ consultantId }],
  'program-details': [{ programId: '63a2f550f5e025e3a50cc6c7' }, joinedProgram],
  'program-consultants': [
    { programId: '63a2f550f5e025e3a50cc6c7' },
    { isFreeConsultants: true },
    { companyId: 'x' },
  ],
  'program-questions': [
    {
      programSubscriptionId: joinedProgram.programSubscriptionId,
      quizId: 'db9e72ee9a2d53b16b68b6d6',
      mileStoneId: '75ce21e44dcad83169bd913c',
    },
  ],
  programs: plainly,
  'programs-list': plainly,
  'my-programs': plainly,

  'tickets-screen': plainly,
  'refund-survey-screen': [{ appointmentId }],
  'numbers-for-you': plainly,
});
