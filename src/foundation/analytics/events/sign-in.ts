import { type EventTable } from '../report';
import { now } from './properties';

type Phone = { mobile: string; countryCode: string };

type NewPatient = { id: string; name: string; email?: string };

export const signInEvents = {
  started: () => [['product', 'Login/Signup Started']],
  countryChosen: ({ name }: { name: string }) => [
    ['engagement', 'Country Selected', { 'Country Name': name }],
    ['recording', 'Country Selected', { Country_Name: name }],
    ['app', 'countrySelected', { Country_Name: name }],
    ['attribution', 'Country_Selected', { 'Country Name': name }],
  ],
  continuePressed: () => [['product', 'Number Entered']],
  numberRefused: ({ mobile, countryCode }: Phone) => [
    ['product', 'login_with_wrong_number', { mobile, countryCode }],
  ],
  numberSent: ({ mobile }: Pick<Phone, 'mobile'>) => [
    ['engagement', 'Phone number entered', { 'Phone Number': mobile }],
    ['recording', 'Phone number entered'],
    ['app', 'phoneNumberEntered', { 'Phone Number': mobile }],
    ['attribution', 'Phone_number_entered'],
  ],
  codeEntered: () => [['product', 'OTP Entered']],
  codeVerified: ({ mobile }: Pick<Phone, 'mobile'>) => [['product', 'verify_code_success', { mobile }]],
  codeSentAgain: ({ mobile, countryCode }: Phone) => [
    ['product', 'resend_verify_code', { mobile, countryCode }],
  ],
  /** The name is older than what it counts: signed-in patients who come to the code page. */
  codePageOpenedByPatient: () => [['product', 'Intercom Icon Clicked']],
  signedIn: () => [
    ['product', 'Signed In'],
    ['app', 'verifyCodeSuccess'],
  ],
  signedOut: ({ isOwnWish }: { isOwnWish: boolean }) => [
    isOwnWish && ['attribution', 'Signed_Out'],
    ['product', 'Signed Out'],
  ],

  profileGivenUp: () => [['attribution', 'complete_profile_stopped']],
  profileRefused: ({ name, email, message }: { name: string; email?: string; message: unknown }) => [
    ['product', 'complete_profile_failed', { name, email, message }],
  ],
  tourAssigned: ({ type }: { type: 'FLOW_A' | 'FLOW_B' }) => [
    ['engagement', 'home_tour', { type }],
    ['recording', 'home_tour', { type }],
    ['app', 'homeTour', { type }],
  ],
  /** The service knows the second box, for news, by the name of what it once stood for. */
  channelsChosen: ({ channels }: { channels: readonly string[] }) => [
    channels.length > 0 && [
      'engagement',
      'preferred channel',
      { whatsapp: channels.includes('WHATSAPP'), email: channels.includes('SMS') },
    ],
  ],
  signedUp: ({ id, name, email }: NewPatient) => {
    const patient = { id, name, ...(email && { email }) };
    const time = now();
    return [
      ['product', 'Signed Up'],
      ['engagement', 'Signed up', { ...patient, 'Date & Time': time }],
      ['recording', 'Signed up', { ...patient, 'Date_&_Time': time }],
      ['app', 'signedUp', { ...patient, 'Date & Time': time }],
      ['attribution', 'Signed_Up'],
      ['app', 'userRegister'],
      ['app', 'uniqueUserRegister'],
    ];
  },

  identityChecked: () => [['attribution', 'id_verified']],
  identityVerifiedAtCheckout: () => [['product', 'id verified']],
} satisfies EventTable;
