/*
 * Builds the branch lists of two partners from one table of cities, so that a district added there
 * appears for both. The laboratory gets a list of cities and one branch for a district; the
 * pharmacy gets two, with store codes and coordinates worked out from the centre of the city. The
 * lists are made once, when the module loads, and the ids are derived from the English texts, so
 * rewording one changes the ids that depend on it.
 */
import { idOf, text, type Text } from '../records';

/** Cities, each with its centre and a few districts. */
const CITIES: { name: Text; region: Text; at: [latitude: number, longitude: number]; districts: Text[] }[] = [
  {
    name: text('الرياض', 'Riyadh'),
    region: text('الوسطى', 'Central'),
    at: [24.7136, 46.6753],
    districts: [
      text('حي العليا، شارع التحلية', 'Tahlia Street, Olaya'),
      text('حي النرجس، طريق أبي بكر', 'Abi Bakr Road, Narjis'),
      text('حي الملقا، طريق أنس بن مالك', 'Anas bin Malik Road, Malqa'),
      text('حي السويدي، شارع السويدي العام', 'Suwaidi Street, Suwaidi'),
      text('حي الربوة، طريق الأحساء', 'Ahsa Road, Rabwah'),
    ],
  },
  {
    name: text('جدة', 'Jeddah'),
    region: text('الغربية', 'Western'),
    at: [21.5433, 39.1728],
    districts: [
      text('حي الروضة، شارع الأمير سلطان', 'Prince Sultan Street, Rawdah'),
      text('حي الصفا، شارع أم القرى', 'Umm Al-Qura Street, Safa'),
      text('حي أبحر الشمالية، طريق الملك', 'King Road, North Obhur'),
    ],
  },
  {
    name: text('الدمام', 'Dammam'),
    region: text('الشرقية', 'Eastern'),
    at: [26.4207, 50.0888],
    districts: [
      text('حي الشاطئ، طريق الخليج', 'Gulf Road, Shati'),
      text('حي الفيصلية، شارع الأمير نايف', 'Prince Naif Street, Faisaliyah'),
    ],
  },
  {
    name: text('المدينة المنورة', 'Madinah'),
    region: text('الغربية', 'Western'),
    at: [24.5247, 39.5692],
    districts: [text('حي العزيزية، طريق الجامعات', 'Universities Road, Aziziyah')],
  },
  {
    name: text('أبها', 'Abha'),
    region: text('الجنوبية', 'Southern'),
    at: [18.2465, 42.5117],
    districts: [text('حي المنسك، طريق الملك فهد', 'King Fahd Road, Mansak')],
  },
];

/** The cities and branches of the partner laboratory. */
export const laboratoryCities = CITIES.map(({ name }) => ({ _id: idOf('laboratory city', name.en), name }));

/**
 * Flattens the table to one branch for each district, twelve in total. The id rests on the English
 * address without the city, so an address must not occur twice in the table.
 */
export const laboratoryBranches = CITIES.flatMap(({ name: city, districts }) =>
  districts.map((address) => ({
    _id: idOf('laboratory branch', address.en),
    city,
    address,
    phone: '920000000',
  })),
);

/** The branches of the partner pharmacy: two to a district. */
export const pharmacyBranches = CITIES.flatMap(({ name: city, region, at, districts }) =>
  districts.flatMap((district, place) =>
    [1, 2].map((number) => ({
      _id: idOf('pharmacy branch', `${district.en} ${number}`),
      storeCode: `R${idOf('store', `${district.en} ${number}`).slice(0, 4).toUpperCase()}`,
      region,
      city,
      address: text(`${district.ar}، مبنى ${number * 12}`, `Building ${number * 12}, ${district.en}`),
      latitude: at[0] + (place - 1.5) * 0.031 + number * 0.006,
      longitude: at[1] + (place % 2 ? 0.027 : -0.019) * number,
    })),
  ),
);

/**
 * Inferred from the list, so a field added there is part of the type too. The first one in Riyadh
 * is building 12 at latitude 24.7136 - 1.5 * 0.031 + 0.006 = 24.6731 and longitude 46.6753 - 0.019
 * = 46.6563.
 */
export type PharmacyBranch = (typeof pharmacyBranches)[number];
