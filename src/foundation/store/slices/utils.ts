import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { type DeepLinkingScreen } from '@/foundation/navigation/deep-linking-screens';
import { useAppSelector } from '../hooks';

export type UtilsState = {
  /** The app is used as a guest. */
  noLoginUser: boolean;
  isNoUserLoginModalOpen: boolean;
  /** What the patient was about to do when the sign-in prompt came up. */
  noUserLoginModalOpenCallBack: (() => void) | null;
  deepLinkingScreen: DeepLinkingScreen | '';
  promotionDeepLink: string;
  ziriduDeepLink: boolean;
  halviConsultantNotAvailable: boolean;
  businessEmployeeMagicToken: string;
  isDeepLinkingClinicId: string;
  /** A new user gets the home tour. */
  isFirstLogin: boolean;
  homeTabClicked: boolean;
  /** Ids of the treatment plans on offer. */
  AvalibleTreatmentPlans: string[];
  isGoldenWarrantyInfoModalOpen: boolean;
};

const initialState: UtilsState = {
  noLoginUser: false,
  isNoUserLoginModalOpen: false,
  noUserLoginModalOpenCallBack: null,
  deepLinkingScreen: '',
  promotionDeepLink: '',
  ziriduDeepLink: false,
  halviConsultantNotAvailable: false,
  businessEmployeeMagicToken: '',
  isDeepLinkingClinicId: '',
  isFirstLogin: false,
  homeTabClicked: false,
  AvalibleTreatmentPlans: [],
  isGoldenWarrantyInfoModalOpen: false,
};

const slice = createSlice({
  name: 'utils',
  initialState,
  reducers: {
    setNoLoginUser(state, { payload }: PayloadAction<boolean | undefined>) {
      state.noLoginUser = Boolean(payload);
      if (state.noLoginUser) return;
      state.isNoUserLoginModalOpen = false;
      state.noUserLoginModalOpenCallBack = null;
    },
    onOpenModalNoUserLogin(
      state,
      { payload }: PayloadAction<{ isOpenModal: boolean; callBack?: (() => void) | null }>,
    ) {
      state.isNoUserLoginModalOpen = payload.isOpenModal;
      state.noUserLoginModalOpenCallBack = payload.callBack ?? null;
    },
    setDeepLinkingScreen(state, { payload }: PayloadAction<UtilsState['deepLinkingScreen']>) {
      state.deepLinkingScreen = payload;
    },
    setDeepLinkingPormotion(state, { payload }: PayloadAction<string>) {
      state.promotionDeepLink = payload;
    },
    setDeepLinkingZiridu(state, { payload }: PayloadAction<boolean>) {
      state.ziriduDeepLink = payload;
    },
    setDeepLinkingHalviConsultantNotAvailable(state, { payload }: PayloadAction<boolean>) {
      state.halviConsultantNotAvailable = payload;
    },
    setDeepLinkingBusinessEmployeeMagicToken(state, { payload }: PayloadAction<string>) {
      state.businessEmployeeMagicToken = payload;
    },
    setDeepLinkingClinicId(state, { payload }: PayloadAction<string>) {
      state.isDeepLinkingClinicId = payload;
    },
    setIsFirstLogin(state, { payload }: PayloadAction<boolean | undefined>) {
      state.isFirstLogin = Boolean(payload);
    },
    setHomeTabClicked(state, { payload }: PayloadAction<boolean | undefined>) {
      state.homeTabClicked = Boolean(payload);
    },
    setAvalibleTreatmentPlans(state, { payload }: PayloadAction<string[]>) {
      state.AvalibleTreatmentPlans = payload;
    },
    onOpenModalGoldenWarrantyInfo(state, { payload }: PayloadAction<{ isOpenModal: boolean }>) {
      state.isGoldenWarrantyInfoModalOpen = payload.isOpenModal;
    },
  },
});

/** Signing out forgets the patient's plans, links and prompts, but not that the app is used as a guest. */
export const utilsAfterSignOut = ({ noLoginUser }: UtilsState): UtilsState => ({
  ...initialState,
  noLoginUser,
});

export const utilsReducer = slice.reducer;
export const {
  setNoLoginUser,
  onOpenModalNoUserLogin,
  setDeepLinkingScreen,
  setDeepLinkingPormotion,
  setDeepLinkingZiridu,
  setDeepLinkingHalviConsultantNotAvailable,
  setDeepLinkingBusinessEmployeeMagicToken,
  setDeepLinkingClinicId,
  setIsFirstLogin,
  setHomeTabClicked,
  setAvalibleTreatmentPlans,
  onOpenModalGoldenWarrantyInfo,
} = slice.actions;

export const useStoredUtils = () => useAppSelector((state) => state.utils);
