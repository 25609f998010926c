import consultantsData from '../data/consultants';
import eventsData, { statusOf } from '../data/events';
import serverData from '../data/server';
import { find } from '../records';
import type { Service } from '../routing';
import { runningSession } from './calling';
import { html, page } from './pages';

/** What a button does: a request to this service, then opening the page of the party that joins. */
type Doing = { path?: string; body?: object; joins?: string };

const escaped = (text: string) =>
  text.replaceAll('&', '&amp;').replaceAll('<', '&lt;').replaceAll('"', '&quot;');

const button = (label: string, doing: Doing) =>
  `<button data-doing="${escaped(JSON.stringify(doing))}">${label}</button>`;

const SCRIPT = `
const [status, party] = ['p', 'iframe'].map((name) => document.querySelector(name));
document.onclick = async ({ target }) => {
  if (!target.dataset.doing) return;
  const { path, body, joins } = JSON.parse(target.dataset.doing);
  const reply = path && (await fetch('/local/' + path, {
    method: 'POST',
    headers: { 'content-type': 'application/json' },
    body: JSON.stringify(body),
  }));
  status.textContent = !reply || reply.ok ? target.textContent + ': done.' : await reply.text();
  if (joins && (!reply || reply.ok)) party.src = joins;
};`;

/** `/call/`: rings, and joins as the consultant, customer service or the host of a group. */
export function deskPage(service: Service, userId: string) {
  const { data } = service;
  const patient = find(data(serverData).patients, userId);
  const session = runningSession(service, userId);
  const { events, subscriptions } = data(eventsData);
  const group = events.find(
    (event) =>
      event.isInsideApp &&
      statusOf(event) === 'STARTED' &&
      subscriptions.some((one) => one.event === event._id && one.patient === userId),
  );
  const nameOf = (id: string | undefined) => find(data(consultantsData).consultants, id).nameV2.en;
  const call = (body: object) => ({ path: 'call', body: { who: userId, ...body } });
  const act = (name: string, about: object) => ({
    path: 'consultant',
    body: { who: userId, act: name, ...about },
  });

  const parts = [`<h1>Calls to ${escaped(patient.name ?? '')}</h1>`];
  if (session) {
    const { _id: appointmentId, consultant } = session;
    const joins = `/call/${appointmentId}?as=consultant`;
    parts.push(
      `<h2>Session with ${nameOf(consultant)}</h2>`,
      button('Call', { ...call({ type: 'audio', appointmentId }), joins }),
      button('Call with picture', {
        ...call({ type: 'video', appointmentId }),
        joins: `${joins}&picture=on`,
      }),
      button('Join', { joins }),
      button('End the session', act('end', { appointmentId })),
    );
  }
  parts.push(
    '<h2>Customer service</h2>',
    button('Call', { ...call({ from: 'support' }), joins: `/call/admin${userId}?as=support` }),
  );
  if (group) {
    const { _id: eventId, hosts, titleV2 } = group;
    parts.push(
      `<h2>Group: ${titleV2.en}</h2>`,
      button('Join as host', { joins: `/call/${eventId}?as=${hosts[0]}` }),
      button('Mute the patient', act('muteInGroup', { eventId })),
      button('Remove the patient', act('removeFromGroup', { eventId })),
    );
  }
  parts.push('<p></p><iframe title="Party" allow="autoplay; camera; microphone"></iframe>');
  return html(page('Calls', parts.join('\n'), SCRIPT));
}
