import { picture } from '../pictures/picture';
import { defineData, idOf, text } from '../records';
import { personId } from './people';

const company = (name: string, ar: string, supportVerificationCodesRequests: boolean, minutes?: number) => ({
  _id: idOf('company', name),
  id: idOf('company', name),
  name,
  nameV2: text(ar, name),
  logo: picture('square', name.replace(/\W/g, '')).file,
  imageBlurhash: picture('square', name.replace(/\W/g, '')).blurHash,
  supportVerificationCodesRequests,
  /** Some plans pay for sessions of one length only. */
  planId: minutes ? { acceptedDuration: { _id: idOf('duration', minutes), duration: minutes } } : {},
});

export default defineData(() => ({
  companies: [
    company('Nakhla Foods', 'نخلة للأغذية', true, 30),
    company('Rimal Software', 'رمال للبرمجيات', true, 30),
    company('Sahab Air', 'سحاب للطيران', false),
  ],
  organizations: [
    {
      _id: idOf('organization', 'university'),
      name: text('جامعة الواحة', 'Waha University'),
      domainName: 'waha.example.com',
      imageUrl: picture('square', 'waha').file,
      imageBlurhash: picture('square', 'waha').blurHash,
    },
    {
      _id: idOf('organization', 'health'),
      name: text('تجمع صحي', 'Health cluster'),
      domainName: 'health.example.com',
      imageUrl: picture('square', 'health').file,
      imageBlurhash: picture('square', 'health').blurHash,
    },
  ],
  /** What a company gives its people, and what its e-mails carry. */
  companyCode: 'HALVIO24',
  emailCode: '1234',
  /** An employee's own code and those for the family, by employee. */
  familyCodes: new Map([
    [
      personId('employee'),
      [
        { verificationCode: 'NAK-4821', used: true, isEmployee: true, patient: personId('employee') },
        { verificationCode: 'NAK-4822', used: true },
        { verificationCode: 'NAK-4823', used: false },
        { verificationCode: 'NAK-4824', used: false },
      ],
    ],
  ]),
}));
