/** The calling code of Saudi Arabia, as numbers of patients and friends hold it. */
export const KSA_CODE = '966';
