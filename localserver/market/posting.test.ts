// @vitest-environment node
import { afterAll, expect, test } from 'vitest';
import { presentCard, provider } from '../core/payments';
import { signedInDevice } from '../core/testClient';
import { startServer } from '../server';
import { adStore } from './ads';

const server = await startServer();
afterAll(server.close);
const { world } = server;
const [owner, stranger] = await Promise.all([signedInDevice(server, 'layla'), signedInDevice(server, 'mei')]);
/**
 * The tests below need one draft of the owner in each of the two verticals.
 */
const draft = (vertical: string) =>
  adStore(world).find((ad) => ad.userid === owner._id && ad.add_post === vertical && ad.status === 'draft')!;
const [home, car] = [draft('Property'), draft('Motors')];
/**
 * Taken by position: the free package comes first and is skipped.
 */
const [, standard, featured] = (await owner.get('/apis/package/list')).data.data;

// The bodies are meant to pass the field checks, so that the 403 comes from ownership and not from
// bad input.
test.each([
  ['/apis/property/updatestep1', { ...home, lat: '', long: '' }],
  ['/apis/property/updateproperty', { id: home._id, occupancyStatus: 'Vacant' }],
  ['/apis/motors/updatestep1', { ...car, year: '', kilometers: '' }],
  ['/apis/motors/updatemotors', { id: car._id }],
  [`/apis/property/deleteimage/${car._id}`, { imageid: car.images[0]._id }],
  [`/apis/property/update-payment-package/${car._id}/package`, { packageid: standard._id }],
])('only the owner gets through at %s', async (path, body) => {
  // The stranger sends their own userid, so the ad is the only thing that isn't theirs.
  expect((await stranger.post(path, { ...body, userid: stranger._id })).status).toBe(403);
});

test('a package is booked only by a paid intent of its own price', async () => {
  const intend = (amount: number, currency: string) => owner.post('/apis/live/createPayment', { amount, currency });
  const report = (id: string, packageid: string) =>
    owner.post('/apis/live/add-transaction-buyandsellpayment', { id, packageid, paymentStatus: 'approved' });
  // The price of 3 in `details` must have no effect on what is asked below.
  await owner.post(`/apis/property/update-payment-package/${home._id}/package`, {
    packageid: standard._id,
    details: { ...standard, price: 3 },
  });
  // A wrong amount, a wrong currency, then the right pair: (10 - 2) * 105 = 840.
  const intents = [await intend(105, 'aed'), await intend(840, 'usd'), await intend(840, 'aed')];
  expect(intents.map(({ status }) => status)).toEqual([400, 400, 200]);
  expect((await report(home._id, standard._id)).status).toBe(402);

  // The refused calls made no intent, so the last one is that of the third call.
  presentCard(provider(world).intents.at(-1)!);
  // Also when the app's report is lost.
  expect(home.packageid).toBe(standard._id);
  // The first names a package never chosen, the second an ad it wasn't chosen for.
  const reports = [
    await report(home._id, featured._id),
    await report(car._id, standard._id),
    await report(home._id, standard._id),
  ];
  expect(reports.map(({ status }) => status)).toEqual([402, 402, 200]);
  expect([home.packageid, car.packageid]).toEqual([standard._id, undefined]);
});

test('a home is ready on the day that was chosen in the Emirates', async () => {
  // 20:00 UTC is midnight in the Emirates, four hours ahead, so the day is already 1 March.
  const details = { id: home._id, occupancyStatus: 'Vacant', readyDate: '2031-02-28T20:00:00.000Z' };
  expect((await owner.post('/apis/property/updateproperty', details)).data.data.readyByDate).toBe('2031-03-01');
});
