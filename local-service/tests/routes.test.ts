import { Pushes } from '../pushes';
import { Database } from '../realtime/database';
import { createWorld, loadRouteFiles } from '../world';

test('every domain can be loaded, and no two of them answer the same request', () => {
  const complaints = jest.spyOn(console, 'error').mockImplementation(() => {});
  const routes = createWorld(loadRouteFiles(), new Database(), new Pushes()).routes();
  expect(complaints.mock.calls).toEqual([]);

  const requests = routes.map(({ method, path }) => `${method} ${path.replaceAll(/:\w+/g, ':')}`);
  expect(requests.filter((request, place) => requests.indexOf(request) !== place)).toEqual([]);
});
