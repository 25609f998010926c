import { type EventTable } from '../report';

type Ordered = {
  /** Of the branch. */
  address: string;
  latitude: number | undefined;
  longitude: number | undefined;
  orderNo: string;
};

/** Medicine at the partner pharmacy. Which medicine it is, and who gets it, is never reported. */
export const pharmacyEvents = {
  ordered: ({ address, latitude, longitude, orderNo }: Ordered) => {
    const hasPlace = latitude !== undefined && longitude !== undefined;
    const properties = {
      AddressName: address,
      AddressLink: hasPlace ? `https://www.google.com/maps/place/${latitude},${longitude}` : '',
      TrackingNumber: orderNo,
    };
    return [
      ['engagement', 'Drug order submitted', properties],
      ['recording', 'Drug order submitted', properties],
      ['app', 'drugOrderSubmitted', properties],
      ['attribution', 'Drug_order_submitted', properties],
    ];
  },
} satisfies EventTable;
