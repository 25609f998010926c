import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { useAppSelector } from '../hooks';
import { type FollowedTopic } from '../types';

/** The patient's anonymous profile in the community, as this device knows it. */
export type CommunityState = {
  communityUserId?: string;
  isCommunityModalOpen?: boolean;
  /** One emoji, the avatar. */
  selectedEmoji?: string;
  yourCommunityName?: string;
  selectedTopics: FollowedTopic[];
  hasCommunityUser: boolean;
  userHasAcceptedTerms: boolean;
  reported: boolean;
  blocked: boolean;
};

const initialState: CommunityState = {
  isCommunityModalOpen: false,
  selectedTopics: [],
  hasCommunityUser: false,
  userHasAcceptedTerms: false,
  reported: false,
  blocked: false,
};

const slice = createSlice({
  name: 'communitySlice',
  initialState,
  reducers: {
    onSelectedEmoji(state, { payload }: PayloadAction<{ selectedEmoji: string }>) {
      state.selectedEmoji = payload.selectedEmoji;
    },
    onSelectedCommunityName(state, { payload }: PayloadAction<{ selectedCommunityName: string }>) {
      state.yourCommunityName = payload.selectedCommunityName;
    },
    onSelectedTopics(
      state,
      { payload }: PayloadAction<{ selectedTopics: FollowedTopic[]; hasCommunityUser?: boolean }>,
    ) {
      state.selectedTopics = payload.selectedTopics;
      state.hasCommunityUser = payload.hasCommunityUser === true;
    },
    onSetCommunityUser: (_state, { payload }: PayloadAction<CommunityState>) => payload,
    onHasCommunityUser(state, { payload }: PayloadAction<{ hasCommunityUser: boolean }>) {
      state.hasCommunityUser = payload.hasCommunityUser;
    },
    onResetCommunityUser: () => initialState,
    onOpenModalCommunity(state, { payload }: PayloadAction<{ isOpenModal: boolean }>) {
      state.isCommunityModalOpen = payload.isOpenModal;
    },
    onUserHasAcceptedTerms(state, { payload }: PayloadAction<{ userHasAcceptedTerms: boolean }>) {
      state.userHasAcceptedTerms = payload.userHasAcceptedTerms;
    },
  },
});

export const communityReducer = slice.reducer;
export const {
  onSelectedEmoji,
  onSelectedCommunityName,
  onSelectedTopics,
  onSetCommunityUser,
  onHasCommunityUser,
  onResetCommunityUser,
  onOpenModalCommunity,
  onUserHasAcceptedTerms,
} = slice.actions;

export const useCommunitySelector = () => useAppSelector((state) => state.community);
