/*
 * Handles accounts: one-time codes, sign-in, profile changes, push tokens, chat keys, an identity
 * check and uploaded files. Signing in by phone takes two steps, in which `sendCode` adds an entry
 * to the shared `codes` list and `checkCode` compares and then voids it. Only after that is a
 * patient found or created and given a session. Routes with a patient's id in the path pass it
 * through `own`, which refuses the id of anyone else. Uploads are stored by `keep` under a new
 * name, and `stored` serves them by that name.
 */
import { createHash } from 'node:crypto';
import { conversations } from '../acts/conversations';
import { fail, file } from '../answers';
import type { Upload } from '../bodies';
import serverData, { PATIENT_ID, PATIENT_PASSWORD, sessionOf, type Patient } from '../data/server';
import { fields } from '../fields';
import { endingOf, storedFile } from '../media/stored-file';
import { newId, text } from '../records';
import { defineRoutes } from '../routing';
import { keyPairOf } from '../sealing';
import { typeOf } from '../static';
import { newToken } from '../tokens';

/** The only code, since this service can't send text messages. */
export const ONE_TIME_CODE = '1234';
/**
 * The two routes that send codes before sign-in compare the request's token with this value and
 * answer 403 when it differs.
 */
const CODE_REQUEST_TOKEN = 'local-one-time-code-token';

const WRONG_CODE = text('الرمز غير صحيح', 'The code is not right');
const NUMBER_TAKEN = text('هذا الرقم مسجّل لحساب آخر', 'Another account already uses this number');
const EMAIL_TAKEN = text('هذا البريد مسجّل لحساب آخر', 'Another account already uses this e-mail');
const WRONG_LOGIN = text('البريد أو كلمة المرور غير صحيحة', 'The e-mail or the password is not right');
const ASK_FOR_CODE = text('اطلب رمزًا أولًا', 'Ask for a code first');

/**
 * Calling codes and their countries. A new patient with 966 gets 'SA', and one with a code that
 * isn't listed gets an empty country.
 */
const COUNTRIES: Record<string, string> = { 966: 'SA', 971: 'AE', 965: 'KW', 973: 'BH', 974: 'QA', 20: 'EG' };

type PhoneNumber = { mobile: string; countryCode: string };
/**
 * Compares exact texts, so the same number written with a leading zero counts as another number.
 */
const isSameNumber = (a: PhoneNumber, b: PhoneNumber) =>
  a.mobile === b.mobile && a.countryCode === b.countryCode;

/**
 * Trims and lowercases first, so that ' Noura ' and 'noura' give the same hash. An empty or
 * missing value comes back as it is, without a hash.
 */
const hash = (value: string | undefined) =>
  value && createHash('sha256').update(value.trim().toLowerCase()).digest('hex');

const own = (patient: Patient, id: string) =>
  patient.id === id ? patient : fail(403, { message: 'Forbidden' });

export default defineRoutes((on, service) => {
  const { data, devices, realtime, live } = service;
  const { patients, codes, appSettings, remoteConfiguration, publicKeys, privateKeys, uploads } =
    data(serverData);

  // Devices keep their chat keys when this service restarts. Tests start without any, like a new patient.
  for (const { id } of live ? patients : []) {
    const { privateKey, publicKey } = keyPairOf(id);
    privateKeys.set(id, privateKey);
    publicKeys.set(id, publicKey);
  }

  // Sends nothing, but adds an entry to `codes`. New entries go to the end, and the lookups for
  // the latest code of a number rely on that order. The ticket is stored as text, and its key is
  // left out when there is no ticket.
  function sendCode(number: PhoneNumber, viaWhatsApp: unknown, ticketId?: unknown) {
    const ticket = ticketId === undefined ? {} : { ticketId: String(ticketId) };
    codes.push({ ...number, code: ONE_TIME_CODE, sentBy: viaWhatsApp ? 'WhatsApp' : 'SMS', ...ticket });
  }

  /** Uses up the codes of a number. */
  function checkCode(number: PhoneNumber, code: string, language: 'ar' | 'en') {
    const sent = codes.filter((entry) => isSameNumber(entry, number));
    // Only the latest code of the number counts. If none was sent or the last one is used up, the
    // stored code is undefined, which equals no text, so the check fails.
    if (sent.at(-1)?.code !== code) fail(400, { error: WRONG_CODE[language] });
    // A used code no longer works, but a new one can be sent.
    for (const entry of sent) entry.code = undefined;
  }

  on.post('api/auth', { access: 'anyone' }, ({ body }) => {
    const { TWILIO_TOKEN, sendViaWhatsApp, mobile, countryCode } = fields(body, {
      mobile: 'text',
      countryCode: 'text',
      authMethod: 'text',
      userType: 'text',
      deviceType: 'text',
      language: 'text',
      sendViaWhatsApp: 'boolean',
      TWILIO_TOKEN: 'text',
    });
    if (TWILIO_TOKEN !== CODE_REQUEST_TOKEN) fail(403, { message: 'Forbidden' });
    sendCode({ mobile, countryCode }, sendViaWhatsApp);
  });

  on.post('api/otp/resend', { access: 'anyone' }, ({ body, language }) => {
    const { TWILIO_TOKEN, ...number } = fields(body, {
      mobile: 'text',
      countryCode: 'text',
      TWILIO_TOKEN: 'text',
    });
    if (TWILIO_TOKEN !== CODE_REQUEST_TOKEN) fail(403, { message: 'Forbidden' });
    const last = codes.findLast((entry) => isSameNumber(entry, number));
    // For customer service's request to see a chat, the first code wasn't requested by the app.
    if (!last && !body.ticketId) fail(400, { msg: ASK_FOR_CODE[language] });
    // Without a choice in the body the code goes the way the last one went, or by SMS if there was
    // none. `??` keeps an explicit false, which `||` would override.
    sendCode(number, body.sendViaWhatsApp ?? last?.sentBy === 'WhatsApp', body.ticketId);
  });

  on.post('api/verify', { access: 'anyone' }, ({ body, language }) => {
    const { otp, deviceToken, deviceId, ...number } = fields(body, {
      mobile: 'text',
      countryCode: 'text',
      otp: 'text',
      deviceToken: 'text?',
      deviceId: 'text?',
    });
    if (body.userType !== 'patient') fail(400, { error: 'userType must be "patient"' });
    // Comes from the same entry whose code is checked next. `checkCode` clears the codes but
    // leaves the tickets in place.
    const ticketId = codes.findLast((entry) => isSameNumber(entry, number))?.ticketId;
    checkCode(number, otp, language);
    let patient = patients.find((candidate) => isSameNumber(candidate, number));
    const asked = `chat-access-request/${patient?.id}/${ticketId}`;
    // Runs after the code check, so a wrong code accepts nothing. The key joins patient and
    // ticket, and a request moves to 'accepted' only from 'sent'.
    if (body.chatAccessRequest && realtime.get(asked) === 'sent') realtime.set(asked, 'accepted');
    if (!patient) {
      const country = COUNTRIES[number.countryCode] ?? '';
      // An unknown number becomes a new patient as soon as its code is right. The name and e-mail
      // come later, through `api/profile/complete`.
      patient = { id: newId(), ...number, country, created_at: Date.now() };
      patients.push(patient);
    }
    if (deviceToken) devices.register(deviceToken, patient.id, deviceId);
    return sessionOf(patient);
  });

  on.post('api/patients/login', { access: 'anyone' }, ({ body, language }) => {
    // Only the patient with `PATIENT_ID` can sign in with a password. Anyone else gets the same
    // message as for a wrong password.
    const patient = patients.find(({ id, email }) => id === PATIENT_ID && email === body.email);
    if (!patient || body.password !== PATIENT_PASSWORD) {
      return fail(400, { err: { errors: [{ msg: WRONG_LOGIN[language] }] } });
    }
    if (typeof body.deviceToken === 'string') devices.register(body.deviceToken, patient.id);
    return sessionOf(patient);
  });

  on.post('api/profile/complete', { authorization: 'Basic' }, ({ body, patient, language }) => {
    const { name, communicationChannel } = fields(body, { name: 'text', communicationChannel: 'list' });
    const email = String(body.email ?? '');
    // An empty e-mail is never taken, since several patients may have none. Leaving out the
    // patient lets the same profile be sent again.
    const isTaken = email && patients.some((other) => other !== patient && other.email === email);
    if (isTaken) fail(409, { err: EMAIL_TAKEN[language] });
    // Called only for its check: a promo code must come with the id of the device.
    if (body.promocode) fields(body, { deviceId: 'text' });
    Object.assign(patient, { name, email, communicationChannel });
  });

  on.post('api/auth/send-otp', ({ body, patient, language }) => {
    const { sendViaWhatsApp, ...number } = fields(body, {
      mobile: 'text',
      countryCode: 'text',
      sendViaWhatsApp: 'boolean',
    });
    const isTaken = patients.some((other) => other !== patient && isSameNumber(other, number));
    if (isTaken) fail(409, { error: NUMBER_TAKEN[language] });
    sendCode(number, sendViaWhatsApp);
  });

  on.post('api/auth/verify-otp', { access: 'patient' }, ({ body, language }) => {
    const { otp, ...number } = fields(body, { mobile: 'text', countryCode: 'text', otp: 'text' });
    // Confirms the code and uses it up, but doesn't write the number to the patient.
    checkCode(number, otp, language);
  });

  on.get('api/logout', { access: 'patient' }, ({ query }) => devices.forget(query.get('deviceId') ?? ''));

  on.post('api/patients/refresh-jwt', ({ body, patient }) => {
    // Only checks that a token was sent. The new one is made for the patient of this request, not
    // from the text in the body.
    fields(body, { token: 'text' });
    return { newToken: newToken(patient.id) };
  });

  on.put('api/patients/push-tokens', ({ body, patient }) => {
    const { id, deviceToken, deviceId } = fields(body, {
      id: 'id',
      deviceToken: 'text',
      deviceId: 'text',
      agent: 'text',
      language: 'text',
    });
    devices.register(deviceToken, own(patient, id).id, deviceId);
  });

  on.get('v2.0/api/patient/:id/generate-token', ({ params, patient }) => ({
    token: newToken(own(patient, params.id).id, { uid: patient.id }),
  }));

  // The values are SHA-256 hashes, which can't be turned back into the originals. The calling code
  // comes first in the phone number: '966' and '5012' are hashed as '9665012'.
  on.post('v2.0/api/marketing-campaigns/encrypt-patient-data', ({ patient }) => ({
    email: hash(patient.email),
    phone: hash(patient.countryCode + patient.mobile),
  }));

  on.patch('api/patients/:id', ({ params, body, patient, language }) => {
    // The body is merged into the patient below, so an `id` in it would replace the one that
    // sessions, keys and records refer to.
    if ('id' in body) fail(400, { error: 'The id of a patient does not change' });
    const isTaken = body.email && patients.some(({ id, email }) => id !== patient.id && email === body.email);
    if (isTaken) fail(400, { err: { errors: [{ key: 'email', msg: EMAIL_TAKEN[language] }] } });
    // `own` runs before the merge, so a wrong id in the path changes nothing. Fields that the body
    // doesn't have keep their values.
    Object.assign(own(patient, params.id), body);
    return [body];
  });

  on.get('api/app-settings', { access: 'anyone', 'app-version': 'v6' }, () => appSettings);
  on.get('remote-config', { access: 'browser' }, () => remoteConfiguration);

  // The two halves of a patient's chat keys: the public one here, the private one on the key server.
  const keyOr404 = (keys: Map<string, string>, id: string) => ({
    key: keys.get(id) ?? fail(404, { message: 'No key yet' }),
  });
  // Serves both halves of the pair, depending on the map it gets. A new key replaces the earlier
  // one for that patient.
  const keepKey = (keys: Map<string, string>, id: string, body: Record<string, unknown>) => {
    const { key } = fields(body, { key: 'text' });
    keys.set(id, key);
    return { key };
  };
  on.get('api/patients/:id/key', ({ params, patient }) => keyOr404(publicKeys, own(patient, params.id).id));
  on.post('api/patients/:id/key', ({ params, body, patient }) => {
    const kept = keepKey(publicKeys, own(patient, params.id).id, body);
    // Called after the new public key is stored, so that a key read from the map during sealing is
    // already the new one.
    conversations(service).sealFor(patient.id);
    return kept;
  });
  on.get('/keys/api/v1/patient/:id/keys', ({ params, patient }) =>
    keyOr404(privateKeys, own(patient, params.id).id),
  );
  on.put('/keys/api/v1/patient/:id/keys', ({ params, body, patient }) =>
    keepKey(privateKeys, own(patient, params.id).id, body),
  );
  on.post('api/patients/:id/encrypt', ({ params, body, patient }) => {
    // Encrypts nothing itself: the listed fields are stored as they were sent, and `encrypted` is
    // set along with them.
    const sealed = fields(body, {
      nationalId: 'text?',
      fullName: 'text?',
      fullNameEn: 'text?',
      date_of_birth: 'text?',
      age: 'text?',
    });
    return Object.assign(own(patient, params.id), sealed, { encrypted: true });
  });

  on.post('/identity/api/v2/verify', { access: 'patient' }, ({ body }) => {
    const { national_id: number, date_of_birth: date } = fields(body, {
      national_id: 'text',
      date_of_birth: 'text',
    });
    // Checks only the form: ten digits that start with 1 or 2, and a date like 1990-05-01.
    // '1000000000' passes and '3000000000' doesn't. Each request that passes gets the same name
    // below.
    if (!/^[12]\d{9}$/.test(number) || !/^\d{4}-\d\d-\d\d$/.test(date))
      fail(400, { message: 'Not a person' });
    return {
      first_name_ar: 'نورة',
      second_name_ar: 'سعد',
      third_name_ar: 'محمد',
      last_name_ar: 'القحطاني',
      first_name_en: 'Noura',
      second_name_en: 'Saad',
      third_name_en: 'Mohammed',
      last_name_en: 'Alqahtani',
    };
  });

  /** Stores a file from the device. Records have its name, and `assets/` serves it. */
  const keep = (body: Record<string, unknown>) => {
    const upload = body.file as Upload | undefined;
    // Without a file, or with plain text in its place, there are no `bytes`, so both cases end
    // here.
    if (!upload?.bytes) return fail(400, { error: 'A file is missing' });
    // The ending must be part of the name, because `stored` works out the type of an upload from
    // it.
    const name = `${newId()}.${endingOf(upload)}`;
    uploads.set(name, upload);
    return name;
  };
  on.post('api/upload/general', { access: 'patient' }, ({ body }) => ({ contentKey: keep(body) }));
  on.post('api/images/upload', { access: 'patient' }, ({ body }) => ({ image: keep(body) }));
  on.post('api/chats/upload-vc', { access: 'patient' }, ({ body }) => ({ key: keep(body) }));

  const stored = (name: string) => {
    // Uploads don't say the type of the file, so it comes from the ending.
    const bytes = uploads.get(name)?.bytes;
    // Uploads come first. `storedFile` is asked only when no upload has this name.
    const found = bytes ? { type: typeOf(name), bytes } : storedFile(name);
    const { type, bytes: content } = found ?? fail(404, { message: 'No such file' });
    // Browsers may reuse the file for a day, which is 86,400 seconds, and `nosniff` keeps them
    // from guessing a type other than the one given.
    return file(type, content, {
      'cache-control': 'public, max-age=86400',
      'x-content-type-options': 'nosniff',
    });
  };
  // `expires` is a time in milliseconds, like `Date.now()`. Addresses without it, such as those of
  // uploads, have no time limit here.
  on.get('assets/:name', { access: 'browser' }, ({ params, query }) => {
    // The films of courses can only be played for a while.
    if (query.has('expires') && Number(query.get('expires')) < Date.now()) fail(403, { message: 'Expired' });
    return stored(params.name);
  });
  on.get('/media/:folder/:name', { access: 'browser' }, ({ params }) => stored(params.name));
});
