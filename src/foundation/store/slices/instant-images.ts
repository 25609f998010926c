/*
 * Keeps one list of images that `setInstantImages` replaces as a whole: the payload itself becomes
 * the state, so it must be an object with `images`, and earlier pictures are not merged in.
 */
import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { useAppSelector } from '../hooks';

/** Pictures of the consultants who are online now. */
export type InstantImagesState = { images: { uri: string; imageHash?: string | null }[] };

const initialState: InstantImagesState = { images: [] };

const slice = createSlice({
  name: 'instanceImagesSlice',
  initialState,
  reducers: {
    setInstantImages: (_state, { payload }: PayloadAction<InstantImagesState>) => payload,
  },
});

export const instantImagesReducer = slice.reducer;
export const { setInstantImages } = slice.actions;

export const useInstantImagesSelector = () => useAppSelector((state) => state.instantImages);
