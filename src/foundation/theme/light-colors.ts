type Shade = (opacity?: number) => string;

const shade =
  (channels: string): Shade =>
  (opacity = 1) =>
    `rgba(${channels},${opacity})`;

/** The palette that every component reads: colours are asked for by these names, never written out. */
export const LIGHT_COLORS = {
  // General
  primary: '#47b3c3',
  backgroundColor: 'rgb(242, 242, 242)',
  white: '#FFFFFF',
  darkGrayBackground: '#7B8292',
  grayBackground: '#E5EBED',
  gray2Background: '#E4E6E9',
  darkBackgroundColor: '#486DF6',
  blackBackgroundColor: '#0A1326',
  lightBlueBackground: '#C4D0FC',
  lighterBlueBackground: '#E9EDFE',
  lighterGreyBackground: '#E9E9EB',
  lightRedBackground: '#FAE3E3',
  lightGreenBackground: '#E8F9F1',
  lightOrangeBackground: '#FEF6E0',
  greenBackground: '#13C16D',
  redBackground: '#DB1818',
  greyBorder2: '#F5F5F7',
  greyBorder: '#F2F3F4',
  lighterGrey: '#c3c3c3',
  blueBorder: '#91A7FA',
  lightGreyBorder: '#F2F3F4',
  fontGrey: '#7B8292',
  redDanger: '#DB1818',
  checkBlueColor: '#1871DB',
  fontLightGrey: '#6C717D',
  fontGreyRGBA: 'rgba(123, 130, 146, 1)',
  fontDark: '#0A1326',
  lighterBlue: '#E9EDFE',
  lightBlue: '#EBE9FD',
  blue: '#5F4AF5',
  fontGreen: '#13C16D',
  fontPurple: '#486DF6',
  fontRed: '#DB1818',
  fontLightBlue: '#A2C6F1',
  fontOrange: '#FEB603',
  selectGrey: '#E4E6E9',
  spinnerColor: '#486DF6',
  blurBackgroundColor: 'rgba(25, 25, 29, 0.83)',
  dark: '#004D71',

  // Base scale
  BlueBase: '#486DF6',
  Blue01: '#91A7FA',
  Blue02: '#C4D0FC',
  Blue03: '#E9EDFE',
  WhiteBase: '#FFFFFF',
  WhiteSurface: '#FBFBFC',
  BlackBase: '#0A1326',
  Black01: '#3B4251',
  Black02: '#6C717D',
  GrayBase: '#7B8292',
  LightGray7: '#757575',
  Gray01: '#E4E6E9',
  Gray02: '#F5F5F7',
  Gray03: '#F2F3F4',
  Cyan03: '#E0F5FB',
  Cyan02: '#ADE6F5',
  CyanBase: '#00B2E2',
  GreenBase: '#13C16D',
  Green01: '#D0F3E2',
  Green02: '#E2F7ED',
  OrangeBase: '#FEB603',
  Orange01: '#FFEEC3',
  Orange02: '#FEF6E0',
  Orange03: '#FFB600',
  RedBase: '#DB1818',
  Red01: '#F8D1D1',
  Red02: '#FAE3E3',
  Success01: '#E8F9F1',

  // Support colours
  'Support-1/02': '#F9F4C5',
  'Support-1/Base': '#EFDD4A',
  'Support-3/01': '#9F92F9',
  'Support-3/03': '#EBE9FD',
  'Support-3/Base': '#5F4AF5',

  // Scales
  GAD: '#FEB603',
  PHQ: '#486DF6',
  burnoutColor: '#00507C',

  // Privacy card borders
  privacyBorderColor1: '#E9EDFE',
  privacyBorderColor2: '#FFE9D3',
  privacyBorderColor3: '#FFD5DF',
  privacyBorderColor4: '#E0F5FB',

  // Medical records
  medicalRecord_pending_color: '#F5F5F7',
  medicalRecord_accepted_color: '#13C16D',
  medicalRecord_rejected_color: '#FAE3E3',
  'medicalRecord_in-progress_color': '#F5F5F7',
  medicalRecord_text_pending_color: '#7B8292',
  medicalRecord_text_accepted_color: '#0A1326',
  medicalRecord_text_rejected_color: '#DB1818',
  'medicalRecord_text_in-progress_color': '#7B8292',

  // Medical tests
  medicalTest_pending_color: '#948616',
  medicalTest_completed_color: '#13C16D',
  medicalTest_pending_backgroundColor: '#FEF6E0',
  medicalTest_completed_backgroundColor: '#E2F7ED',
  medicalTestsDownloadPdf: '#2970FF',
  backgroundTests: '#FDFDFF',

  // Disabled shades
  disabled: shade('250,250,250'),
  disabled01: 'rgba(220,220,220,0.8)',
  disabled02: shade('220,220,220'),
  disabled03: shade('255,255,255'),

  // Appointment chips: status + "_BackGroundColor" and status + "_Color". On green, orange and cyan the text is dark:
  // a light one can't be read there.
  pending_BackGroundColor: '#13C16D',
  pending_Color: '#0A1326',
  'on-going_BackGroundColor': '#FEB603',
  'on-going_Color': '#0A1326',
  completed_BackGroundColor: '#5F4AF5',
  completed_Color: '#FFF',
  'follow-up_BackGroundColor': '#7B8292',
  'follow-up_Color': '#7B8292',
  cancelled_BackGroundColor: '#DB1818',
  cancelled_Color: '#FAE3E3',
  transferred_BackGroundColor: '#00B2E2',
  transferred_Color: '#0A1326',
};

export type Palette = typeof LIGHT_COLORS;

/** The names that stand for a colour; the shades by opacity are functions and not among them. */
export type ColorName = {
  [Name in keyof Palette]: Palette[Name] extends string ? Name : never;
}[keyof Palette];
