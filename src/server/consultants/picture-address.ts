import { SERVER_PATH } from '@/server/client';

/** The whole address of a picture that a record names by its file. Some records hold the address already. */
export const pictureAddress = (file: string) =>
  !file || /^https?:/.test(file) ? file : `${SERVER_PATH}assets/${file}`;
