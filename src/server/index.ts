/**
 * Every accessor by its name, one a line, with the few from below that screens read beside them. An accessor that a
 * feature defines stays with that feature. Importing from here loads all domains: what is drawn before the first
 * screen takes its accessor from the domain's own folder.
 */

// screen contexts
export { useCommunityHomeContext } from '@/foundation/contexts';
export { useCommunityPostDetailsContext } from '@/foundation/contexts';
export { useConsultantProfileContext } from '@/foundation/contexts';
export { useEventChatContext } from '@/foundation/contexts';
export { useEventDetailsContext } from '@/foundation/contexts';
export { useEventMeetingContext } from '@/foundation/contexts';
export { useEventsContext } from '@/foundation/contexts';
export { useHomeContext } from '@/foundation/contexts';
export { useMoodHistoryContext } from '@/foundation/contexts';
export { useMyAppointmentsContext } from '@/foundation/contexts';
export { useMyProgramsContext } from '@/foundation/contexts';
export { usePaymentContext } from '@/foundation/contexts';
export { useProgramConsultantsContext } from '@/foundation/contexts';
export { useProgramDetailsContext } from '@/foundation/contexts';
export { useProgramQuestionsContext } from '@/foundation/contexts';
export { useProgramsContext } from '@/foundation/contexts';

// the layers below
export { useLang } from '@/foundation/language';
export { useRtl } from '@/foundation/language';
export { useCustomInsets } from '@/foundation/sizing';
export { useIsBigScreen } from '@/foundation/sizing';
export { getDurationLabel } from '@/foundation/text';
export { useModalState } from '@/ui-kit/sheets/use-modal-state';

// account
export { useAppSettings } from './account';
export { useChangeVerifyMethod } from './account';
export { useCompleteProfile } from './account';
export { useLogin } from './account';
export { useLogout } from './account';
export { useNoLoginUser } from './account';
export { useResendCodeAPI } from './account';
export { useUserId } from './account';
export { useVerifyCode } from './account';

// appointments
export { useAppointment } from './appointments';
export { useAppointmentById } from './appointments';
export { useAppointments } from './appointments';
export { useCancelAppointment } from './appointments';
export { useCancelReasons } from './appointments';
export { useCheckHaveOldAppointment } from './appointments';
export { useFindAppointmentById } from './appointments';
export { useInstantOffer } from './appointments';
export { useLatestPendingAppointment } from './appointments';
export { useMyAppointmentById } from './appointments';
export { useMyAppointments } from './appointments';
export { useMyAppointmentsCount } from './appointments';
export { useMyEventLink } from './appointments';
export { useRateConsultant } from './appointments';
export { useRejectTransferredConsultant } from './appointments';
export { useRescheduleAppointment } from './appointments';
export { useSelectAccepetedMethod } from './appointments';
export { useSendQualitySurvey } from './appointments';
export { useSuggestedTreatmentPlan } from './appointments';
export { useUpdateAcceptedMethod } from './appointments';

// consultants
export { useCompanyConsultants } from './consultants';
export { useConsultantHighlights } from './consultants';
export { useConsultantProfile } from './consultants';
export { useConsultantReviews } from './consultants';
export { useConsultantSchedule } from './consultants';
export { useConsultantsImages } from './consultants';
export { useFindConsultantById } from './consultants';
export { useFindConsultantsCompany } from './consultants';
export { useFindConsultantType } from './consultants';
export { useFindLangSettings } from './consultants';
export { useFindMainClinicById } from './consultants';
export { useFreeConsultants } from './consultants';
export { useGetConsultantScore } from './consultants';
export { useGetDurations } from './consultants';
export { useGetDurationsByConsultantId } from './consultants';
export { useGetMyFavourites } from './consultants';
export { useGetStory } from './consultants';
export { useMainClinics } from './consultants';
export { usePackages } from './consultants';
export { useRecentConsultants } from './consultants';
export { useSearchKeywords } from './consultants';
export { useSecondaryClinics } from './consultants';
export { useStories } from './consultants';
export { useSubcategories } from './consultants';

// chat
export { useGetAppointmentMessages } from './chat';
export { useUpdateChatAccessRequest } from './chat';

// family
export { useAddFamilyMember } from './family';
export { useAdultCheck } from './family';
export { useDeleteFamilyMember } from './family';
export { useGetFamilyMemberById } from './family';
export { useGetFamilyMemberProfile } from './family';
export { useGetFamilyMembers } from './family';
export { useGetRelationships } from './family';
export { useRelations } from './family';
export { useUpdateFamilyMember } from './family';

// medical
export { useAppointmentMedicalTest } from './medical';
export { useDeleteZiridu } from './medical';
export { useDownloadPrescriptionPdf } from './medical';
export { useGetAppointmentsWithFiles } from './medical';
export { useGetPrescriptions } from './medical';
export { useMedicalPrescriptionsCount } from './medical';
export { useMedicalReportRequest } from './medical';
export { useMedicalReports } from './medical';
export { useMedicationBranches } from './medical';
export { usePlaceMedicationOrder } from './medical';
export { useRequestReFillPRescriptionAPI } from './medical';
export { useZiriduBranchesByCityName } from './medical';
export { useZiriduCities } from './medical';
export { useZiriduMedicalTestPackage } from './medical';
export { useZiriduMedicalTestPackageDetails } from './medical';

// membership
export { useHalvioPlusSubscription } from './membership';

// patient
export { useAnswerPatentSurvey } from './patient';
export { useDeleteAccount } from './patient';
export { useFindMyNotifactionInfo } from './patient';
export { useFindPatientGools } from './patient';
export { usePatientProfile } from './patient';
export { useSetEmailSubscribtion } from './patient';
export { useSetGeneralApproval } from './patient';
export { useSetPatientHook } from './patient';
export { useUpdateNotificationSettings } from './patient';
export { useUpdatePatient } from './patient';
export { useUpdatePatientProfile } from './patient';
export { useUserReferralSettings } from './patient';

// query
export { useCustomMutation } from './query';
export { useCustomQuery } from './query';
export { useScrollInfiniteQuery } from './query';

// realtime
export { useFirebaseListener } from './realtime';
export { useSignInToFirebase } from './realtime';

// insurance
export { useApprovalsList } from './insurance';
export { useDeleteInsurance } from './insurance';
export { useInsuranceEligibility } from './insurance';
export { useInsuranceList } from './insurance';
export { useInsurancePreauthTrigger } from './insurance';
export { useInsuranceSuitableService } from './insurance';
export { useMedicalServices } from './insurance';
export { useSymptoms } from './insurance';
export { useValidateInsurance } from './insurance';

// wallet
export { useActiveCashBack } from './wallet';
export { useGetPayments } from './wallet';
export { useGiftedPromoCode } from './wallet';
export { useRedeemableCashback } from './wallet';
export { useRestoreTransactions } from './wallet';
export { useSendGift } from './wallet';
export { useTransactions } from './wallet';
export { useValidatePromocode } from './wallet';
export { useWallet } from './wallet';

// business
export { useAddHalvioBuessinessSuggetion } from './business';
export { useCompanies } from './business';
export { useCompanyById } from './business';
export { useHalvioBusinessRates } from './business';
export { useOrganizations } from './business';
export { useVerifyCompanyCode } from './business';
export { useVerifyCompanyEmail } from './business';
export { useVerifyCompanyEmailCode } from './business';
export { useVerifyCompanyEmployee } from './business';
export { useVerifyOraginazationEmail } from './business';
export { useVerifyOrganizationEmailCode } from './business';

// support
export { useAddTicket } from './support';
export { useGetFAQquestions } from './support';
export { useGetNotifications } from './support';
export { useGetPatientTicketsAPI } from './support';
export { useRequestRefund } from './support';
export { useShowRefund } from './support';

// home
export { useBannersGuide } from './home';
export { useHomeArticle } from './home';
export { usePromotions } from './home';

// community
export { useAddCommunityUser } from './community';
export { useAddREmoveReaction } from './community';
export { useBannersGuideCommunity } from './community';
export { useCommunityNotification } from './community';
export { useCreatePost } from './community';
export { useDeleteMyPost } from './community';
export { useFindCommunityConsultantsGuide } from './community';
export { useGetCommentReplies } from './community';
export { useGetCommunityPosts } from './community';
export { useGetCommunityTopicPosts } from './community';
export { useGetMyPosts } from './community';
export { useGetPostById } from './community';
export { useGetPostByNumber } from './community';
export { useGetPostComments } from './community';
export { useHidePost } from './community';
export { useLove_UnLoveComment } from './community';
export { useLove_UnLovePost } from './community';
export { useLove_UnLoveReplies } from './community';
export { useReportComment } from './community';
export { useReportCommunityUser } from './community';
export { useReportPost } from './community';
export { useSeenCommunityNotification } from './community';
export { useTopics } from './community';

// mood
export { useAddMoodRecord } from './mood';
export { useDeleteMoodRecord } from './mood';
export { useEditMoodRecord } from './mood';
export { useGetMoodCounterSummary } from './mood';
export { useGetMoodReasons } from './mood';
export { useGetMoodRecommendationAvailability } from './mood';
export { useGetMoodRecommendedConsultants } from './mood';
export { useGetMoodRecommendedPrograms } from './mood';
export { useGetMoodRecords } from './mood';
export { useGetMoodRecordsSummary } from './mood';
export { useMoods } from './mood';
export { useMyMood } from './mood';
export { useRecommedationShowed } from './mood';

// assessments
export { useAddNRS } from './assessments';
export { useGetMyBurnoutData } from './assessments';
export { useGetMySelfEsteemData } from './assessments';
export { useGetMyY_BOCSData } from './assessments';
export { useGetTests } from './assessments';
export { useGetTestsResults } from './assessments';
export { useTestConsultants } from './assessments';
export { useTestsStats } from './assessments';

// programs
export { useConsultantProfilePrograms } from './programs';
export { usePaginatedProgramReviews } from './programs';
export { useProgram } from './programs';
export { useProgramConsultants } from './programs';
export { useProgramFaq } from './programs';
export { useProgramQuestions } from './programs';
export { usePrograms } from './programs';
export { useProgramsV2 } from './programs';
export { useProgramSubscription } from './programs';
export { useRateProgram } from './programs';
export { useUpdateAudio } from './programs';

// events
export { useConsultantProfileEvent } from './events';
export { useEventDetailsHook } from './events';
export { useEventFaq } from './events';
export { useEventReviews } from './events';
export { useGetEventMessages } from './events';
export { useOngoingEvent } from './events';
export { useRateEvent } from './events';
export { useResetUnReadEventChatCount } from './events';

// courses
export { useAddCourseReview } from './courses';
export { useAddVideoSeen } from './courses';
export { useAddVideoSeenDuration } from './courses';
export { useCourseReviews } from './courses';
export { useCourseSubscription } from './courses';
export { useGetCourseById } from './courses';
export { useGetCourses } from './courses';
export { useShynessTests } from './courses';
