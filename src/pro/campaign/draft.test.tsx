import { expect, test } from 'vitest';
import {
  ageOf,
  audienceOf,
  blocked,
  type CampaignDraft,
  changed,
  estimateQuery,
  newDraft,
  picked,
  type Step,
  submissionOf,
  thumbOf,
  uploaded,
} from './draft';

const post = { _id: 'p', type: 'POST', caption: 'x'.repeat(150) };
const draftWith = (fields: Partial<CampaignDraft>) => changed(newDraft(post), fields);
const link = (destinationValue: string) => ({ destinationType: 'EXTERNAL_URL' as const, destinationValue });

test.each<[Step, Partial<CampaignDraft>, string | undefined]>([
  ['Creative', { creativeType: undefined }, 'Choose what to advertise'],
  ['Creative', { creativeType: 'VIDEO', existingContentId: undefined }, undefined],
  ['Destination', link('layla.example'), 'Enter a web address starting with http:// or https://'],
  ['Destination', link('HTTPS://layla.example'), undefined],
  ['Budget', { budgetMajor: '4.99' }, 'A budget of at least AED 5.00 is needed'],
  ['Budget', { budgetMajor: '1.2.3' }, 'A budget of at least AED 5.00 is needed'],
  ['Budget', { budgetMajor: '5' }, undefined],
])('%s with %j: %s', (step, fields, reason) => {
  expect(blocked(step, draftWith(fields), { uploading: false, currency: 'AED' })).toBe(reason);
});

const paymentMethod = { brand: 'Visa', last4: '' };
test.each([
  [{ balanceMinor: 2000, billingModel: '' }, undefined],
  [
    { balanceMinor: 1999, billingModel: '', paymentMethod },
    'Add at least AED 20.00 to your advertising balance — you have AED 19.99',
  ],
  [{ balanceMinor: 0, billingModel: 'POSTPAID', paymentMethod }, undefined],
  [
    { balanceMinor: 0, billingModel: 'POSTPAID' },
    'Add at least AED 20.00 to your advertising balance — you have AED 0.00',
  ],
  [undefined, 'Your advertising balance has not loaded yet'],
])('AED 20.00 a day, paid from %j: %s', (billing, reason) => {
  expect(blocked('Payment', newDraft(post), { uploading: false, currency: 'AED', billing })).toBe(reason);
});

test('what is typed becomes what is sent', () => {
  const draft = draftWith({
    budgetType: 'LIFETIME',
    budgetMajor: '100',
    days: 7,
    cityText: ' Dubai,, Abu Dhabi ،العين，迪拜、阿布扎比',
    minAge: ageOf('٠١٨'),
    maxAge: ageOf('0'),
  });
  expect(audienceOf(draft)).toEqual({
    cities: ['Dubai', 'Abu Dhabi', 'العين', '迪拜', '阿布扎比'],
    interests: [],
    minAge: 18,
    maxAge: null,
  });
  expect(estimateQuery(draft)).toMatchObject({ dailyBudget: 1429, minAge: 18, maxAge: '' });
  expect(submissionOf(draft, 'me', '', 0)).toMatchObject({
    name: 'Campaign',
    budgetMinor: 10_000,
    destinationValue: 'me',
    endAt: '1970-01-08T00:00:00.000Z',
  });
});

test.each([
  ['', 'x'.repeat(120), 'Karak', ''],
  ['Mine', 'Mine', 'Mine', 'Mine'],
])('a typed "%s" is the headline "%s" with a post, "%s" with the next, "%s" with a video', (typed, ...headlines) => {
  const start = draftWith({ headline: typed });
  const first = changed(start, picked(start, post));
  const second = changed(first, picked(first, { ...post, caption: 'Karak' }));
  const third = changed(second, uploaded(second, 'a.mp4'));
  expect([first, second, third].map(({ headline }) => headline)).toEqual(headlines);
});

test('the promoted post chosen once more leaves the draft as it was', () => {
  const draft = { ...newDraft(post), headline: 'Mine' };
  expect(changed(draft, picked(draft, post))).toBe(draft);
});

test.each([
  [[], false],
  [['a.MP4?v=2'], false],
  [['a.jpg'], true],
  [[{ type: 'video', url: 'a.mp4' }], false],
  [[{ type: 'video', url: 'a.mp4', thumbnail: 'a.jpg' }], true],
])('%j has a thumbnail: %s', (media, has) => {
  expect(!!thumbOf(media)).toBe(has);
});
