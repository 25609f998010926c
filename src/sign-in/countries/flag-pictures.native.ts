export const hasFlagPictures = () => true;
