import { fail } from '../answers';
import medicalData, { type LaboratoryOrder } from '../data/medical';
import { text } from '../records';
import type { Service } from '../routing';
import { notices } from './notices';

/** Milliseconds after an order is paid until the results come. In tests, the test sends them. */
const EXAMINED_AFTER = 20_000;

/** What the partner laboratory does. */
export function laboratoryAtWork(service: Service) {
  const { orders } = service.data(medicalData);
  const tell = notices(service);

  /** A package has one document for all its tests. Other tests have one each. */
  function giveResults(order: LaboratoryOrder) {
    order.status = 'completed';
    if (order.package) order.fullTestResultUrl = `result-${order._id}.pdf`;
    else order.tests = order.tests.map((test) => ({ ...test, pdfUrl: `result-${test._id}.pdf` }));
    tell(order.patient, {}, text('وصلت نتائج تحاليلك', 'The results of your tests are there'));
  }

  return {
    examine(order: LaboratoryOrder) {
      if (!service.live) return;
      service.later(EXAMINED_AFTER, () => {
        if (orders.includes(order) && order.status === 'pending') giveResults(order);
      });
    },
    acts: {
      /** Sends the results of the newest order that waits for them. */
      examine({ userId }: { userId: string }) {
        const [order] = orders
          .filter((one) => one.patient === userId && one.isPaid && one.status === 'pending')
          .toSorted((a, b) => b.createdAt - a.createdAt);
        if (!order) return fail(404, { error: 'This patient has no such order' });
        giveResults(order);
        return { orderId: order._id };
      },
    },
  };
}
