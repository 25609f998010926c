import { type TestService } from '../../local-service/testing';
import { type Journey, signIn } from './journeys';

/** What an iPhone itself opens over the app, and the app's windows before and after it. */

const VERSIONS = { apiversion: 'v2', appversion: 'v3', currentversion: '1' };
const LANGUAGE = { language: 'ar', 'accept-language': 'ar' };

/** Otherwise the app would first ask who the patient is. */
async function identify(service: TestService) {
  const { access_token: token, user } = await service.session();
  const content = { authorization: `Bearer ${token}`, 'content-type': 'application/json' };
  await fetch(`${service.url}server/api/patients/${user.id}`, {
    method: 'PATCH',
    headers: { app: 'halvio', platformtype: 'ios', ...VERSIONS, ...LANGUAGE, ...content },
    body: JSON.stringify({ nationalId: '1087654321' }),
  });
}

/** The sheet with the prescription has to go first. */
export const openDocument: Journey = async (phone, service) => {
  await identify(service);
  await signIn(phone, service);
  await phone.press('جلساتي');
  await phone.press('السابقة');
  await phone.press('الوصفة الطبية');
  await phone.press('تنزيل بصيغة PDF');
  await phone.press('التنزيل بالعربية');
  await phone.press('تنزيل');
  await phone.until(phone.presented.own, () => 'the document never opened');
  await phone.presented.close();
  await phone.press('الوصفة الطبية');
  await phone.see('تنزيل بصيغة PDF');
};

const REFUSAL = 'البنك رفض هذه البطاقة';

/** The app says so in a window of its own. */
export const refusedApplePay: Journey = async (phone, service) => {
  await signIn(phone, service);
  await service.fail({ path: 'api/patient/wallet/top-up', status: 402, body: { error: REFUSAL }, times: 1 });
  await phone.open('paymentWalletPage');
  await phone.press('100');
  await phone.press('ادفع عبر خدمة Apple');
  await phone.until(phone.presented.own, () => 'Apple’s sheet never opened');
  phone.presented.pay();
  await phone.see(REFUSAL);
};
