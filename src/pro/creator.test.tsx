import { fireEvent, screen } from '@testing-library/react';
import { beforeEach, expect, test } from 'vitest';
import { freshPhone, openApp, press, type } from '#tests/app';
import { choose, photo } from '#tests/media';
import { answerAlert, pressWhenFree, rest, see, tapTwice } from '#tests/see';
import { server } from '#tests/server';
import { signIn } from '#tests/signIn';

const { world } = server;
const valueOf = (label: string) => screen.getByLabelText<HTMLInputElement>(label).value;

beforeEach(freshPhone);

test('a creator needs no category, a business does, and the details outlive a personal account', async () => {
  await signIn();
  await openApp('ProfessionalAccount');
  await press('Creator');
  await press('Switch to creator account');
  await answerAlert('Switch to a creator account?', 'Switch');
  await press('Switch to business account');
  await type('Contact email (optional)', ' layla@studio.example ');
  const submit = async () => fireEvent.click(await screen.findByLabelText('Switch to business account'));
  await submit();
  await answerAlert('Category needed');
  await press('Media');
  await submit();
  await submit();
  await answerAlert('Switch to a business account?', 'Switch');
  expect(screen.queryByRole('alertdialog')).toBeNull();
  await see('Switch to creator account');
  await pressWhenFree('Switch back to personal');
  await press('Switch back to personal');
  await answerAlert('Switch back to personal?', 'Switch back');
  expect(screen.queryByRole('alertdialog')).toBeNull();
  await see('Personal');
  await press('Business');
  await see('Details');
  expect([valueOf('Category'), valueOf('Contact email (optional)')]).toEqual(['Media', 'layla@studio.example']);
});

test('figures never stay under another window than their own', async () => {
  await signIn('luca@plendi.example');
  await openApp('ProfessionalDashboard');
  await see('Compared with the 7 days before.');
  world.answerNext('/apis/creator/analytics', { status: 500, body: { message: 'Counting' } });
  await press('Last 90 days');
  await see('Counting');
  expect(screen.queryByText('Views')).toBeNull();
  await press('Try again');
  await see('Compared with the 90 days before.');
});

test('typed bank details outlive a reload; a payout waits until they are saved, and keeps its key when it is tried again', async () => {
  const PAYOUTS = '/apis/creator-partners/payouts';
  await signIn('luca@plendi.example');
  await openApp('CreatorPartner');
  await type('IBAN', 'AE00');
  await press('Earn from ads in my content');
  await expect
    .poll(() => screen.getByLabelText('Earn from ads in my content').getAttribute('aria-checked'))
    .toBe('false');
  await pressWhenFree('Save bank details');
  await see('That IBAN is not valid');
  expect(valueOf('IBAN')).toBe('AE00');

  // It would go to the account that is saved, not to the one on screen.
  await type('Payout amount (AED)', '1,000');
  expect((await see('Request payout')).closest('[aria-disabled=true]')).toBeTruthy();
  await type('IBAN', 'GB82 WEST 1234 5698 7654 32');
  await pressWhenFree('Save bank details');
  await pressWhenFree('Request payout');
  await see('Enter an amount with up to two decimal places');
  await type('Payout amount (AED)', '9000');
  await pressWhenFree('Request payout');
  await see('That is more than your available earnings');
  await type('Payout amount (AED)', '١٣٣٫٧٥');
  world.answerNext(PAYOUTS, { status: 200, body: { success: false, message: 'Not today' } });
  await pressWhenFree('Request payout');
  await see('Not today');
  world.answerNext(PAYOUTS, { status: 504, body: { message: 'Timed out' } });
  await pressWhenFree('Request payout');
  await see('Timed out');
  await pressWhenFree('Request payout');
  await see('AED 700.00');
  await see('AED 383.75');
  const [other, ...tries] = world.callsTo(PAYOUTS).map(({ body }) => (body as { requestKey: string }).requestKey);
  expect([tries.length, new Set(tries).size, tries.includes(other)]).toEqual([3, 1, false]);
  await pressWhenFree('Cancel request');
  await see('AED 833.75');
});

test('a rejected request for the badge is corrected, sent with its photos, and withdrawn', async () => {
  await signIn('kwame@plendi.example');
  await openApp('RequestVerification');
  await see('The photo of your passport is too blurred to read.');
  await press('Update and resubmit');
  await type('Reference links (optional)', 'a,,b\n\nc, d\ne\nf');
  await press('Resubmit request');
  await answerAlert('Add a document');
  await press('Add photo');
  await choose(photo());
  await tapTwice('Remove photo', 'Add document photo');
  await rest();
  expect(document.querySelector('input[type=file]')).toBeNull();
  await press('Add photo');
  await choose(photo(), photo('back.jpg'));
  await see('Document photos (2/3)');
  await press('Resubmit request');
  await pressWhenFree('Withdraw request');
  expect(world.callsTo('/apis/verification/apply')[0].body).toMatchObject({
    fullName: 'Kwame Mensah',
    category: 'sports',
    referenceLinks: '["a","b","c","d","e"]',
  });
  await answerAlert('Withdraw your request?', 'Withdraw');
  await see('Document photos (0/3)');
  expect(valueOf('Known as (optional)')).toBe('Coach Kwame');
});
