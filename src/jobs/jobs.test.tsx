import { act, fireEvent, screen, waitFor, within } from '@testing-library/react';
import { beforeEach, expect, test } from 'vitest';
import { navigationRef } from '#/core/navigation/navigationRef';
import { currentScreen, freshPhone, openApp, press, scrollToEnd, type } from '#tests/app';
import { choose, photo, video } from '#tests/media';
import { answerAlert, pressWhenFree, see } from '#tests/see';
import { server } from '#tests/server';
import { signIn } from '#tests/signIn';
import { signedInDevice } from '../../localserver/core/testClient';
import { portal } from '../../localserver/jobs/routes';
import { getTimeAgo } from './listing/jobTexts';

const { world } = server;
const cvOf = (userid: string) => portal(world).cvs.find((cv) => cv.userid === userid)!;
const pressLabel = async (label: string | RegExp) => fireEvent.click(await screen.findByLabelText(label));
const closed = (form: string) =>
  expect.poll(() => screen.queryByLabelText(form, { selector: '[role=dialog]' })).toBeNull();
const valueOf = (label: string) => screen.getByLabelText<HTMLInputElement>(label, { selector: 'input' }).value;

async function pick(field: string, entry: string) {
  await pressLabel(new RegExp(`^${field.replace('*', '\\*')}(:|$)`));
  const list = await screen.findByLabelText(field, { selector: '[role=dialog]' });
  fireEvent.click(await within(list).findByText(entry));
}

beforeEach(freshPhone);

test.each([
  [-5, 'Just now'],
  [90, '1 hrs ago'],
  [24 * 60 - 1, '23 hrs ago'],
  [47 * 60, '1 day ago'],
  [48 * 60, '2 days ago'],
  [NaN, ''],
])('a job posted %d minutes ago says "%s"', (minutes, age) => {
  expect(getTimeAgo('2026-01-01T00:00:00Z', Date.UTC(2026, 0, 1, 0, minutes))).toBe(age);
});

test('a refused post keeps its fields; a sub-category goes with its category; any good answer leads home', async () => {
  await signIn();
  await openApp('JobDashboard');
  world.answerNext('/apis/job/getindstrytype', { status: 500 });
  world.answerNext('/apis/job/getindstrytype', { status: 200, body: { data: [{ slug: 'Banks', title: 'Finance' }] } });
  await press('Post Job');
  await press('Company');
  await press('Try again');
  await press('Continue');
  await see('Please complete all fields');

  await pick('Category', 'Technology');
  await pick('Sub Category', 'Software');
  await pick('Category', 'Sales');
  await pick('Industry', 'Banks');
  await pick('Remote Job', 'Select Option');
  await type('Job Title', '  ');
  await pressWhenFree('Continue');
  await see('The job needs a title');

  await type('Job Title', 'Buyer');
  world.answerNext('/apis/job/jobpost', { status: 204 });
  await pressWhenFree('Continue');
  await see('Job post created successfully');
  expect(world.callsTo('/apis/job/jobpost').at(-1)!.body).toMatchObject({
    jobtitle: 'Buyer',
    category: 'sales',
    subcategory: '',
    industrytype: 'Finance',
    remotejob: 'No',
    minimumworkingexperience: '',
  });
  await expect.poll(() => navigationRef.getRootState()?.routes.map(({ name }) => name)).toEqual(['JobDashboard']);
});

test('a list asks without a token, offers a failed page again, and keeps a hidden company hidden', async () => {
  await signIn();
  const hidden = {
    _id: 'h',
    jobtitle: 'Spy',
    companyname: 'Secret Ltd',
    hidecompany: 'Yes',
    monthlysalary: ['1', '2'],
  };
  world.answerNext('/apis/job/getjoblist', { status: 200, body: { users: [hidden], totalPages: 2 } });
  world.answerNext('/apis/job/getjoblist', { status: 500 });
  await openApp('JobCategoryScreen', { educationtype: 'High School / Secondary', slug: '' });
  const row = await see('1, 2');
  await waitFor(() => {
    scrollToEnd(row);
    screen.getByText('Try again');
  });
  await press('Try again');
  await expect.poll(() => world.callsTo('/apis/job/getjoblist').at(-1)!.status).toBe(200);
  const { query, userId } = world.callsTo('/apis/job/getjoblist').at(-1)!;
  expect([query, userId]).toEqual([{ page: '2', limit: '10', minimumeducationlevel: 'High School / Secondary' }, '']);
  expect(screen.queryByText('Secret Ltd')).toBeNull();
});

test('with nobody signed in, applying opens the log-in', async () => {
  await openApp('JobDetails', { _id: portal(world).jobs[0]._id });
  await press('Apply Now');
  await expect.poll(currentScreen).toBe('AuthScreen');
});

test('a refused application isn’t told as sent; one on its way is sent once, also from a page opened anew', async () => {
  await signIn('mei@plendi.example');
  const job = { _id: portal(world).jobs[1]._id };
  await openApp('JobDashboard');
  act(() => navigationRef.navigate('JobDetails', job));
  world.answerNext('/apis/job/apply', { status: 200, body: { success: false, message: 'The job is taken' } });
  await press('Apply Now');
  await answerAlert('Error');
  act(() => navigationRef.goBack());

  const release = world.hold('/apis/job/apply');
  for (let count = 0; count < 2; count += 1) {
    act(() => navigationRef.navigate('JobDetails', job));
    await press('Apply Now');
    act(() => navigationRef.goBack());
  }
  release();
  await answerAlert('Success');
  expect(world.callsTo('/apis/job/apply')).toHaveLength(2);
});

test('a CV that failed to load can’t be saved over, and untouched basic info is saved as it was', async () => {
  const { _id } = await signIn();
  const before = structuredClone(Object.assign(cvOf(_id).basicinfo!, { visastatus: 'Diplomatic' }));
  world.answerNext('/apis/job/get-cv-approval', { status: 200, body: {} });
  await openApp('CVDesign');
  await see('Try again');
  expect(screen.queryByLabelText('Basic Info: Edit')).toBeNull();
  await press('Try again');
  await pressLabel('Basic Info: Edit');
  await press('Save');
  await closed('Basic Info');
  expect(world.callsTo('/apis/job/basicinfo').at(-1)!.body).toEqual({ userid: _id, basicinfo: before });
});

test('a new CV loses nothing to failed saves', async () => {
  const { _id } = await signIn('aarav@plendi.example');
  await openApp('CVDesign');
  await pressLabel('Qualification: + Add');
  await type('University Name *', 'Kochi Tech');
  await press('Save');
  await answerAlert('Please fill in required fields');
  await pick('Degree *', 'PhD');
  await pick('Country *', 'United Arab Emirates');
  world.answerNext('/apis/job/add-qualification', { status: 200, body: { success: false, message: 'Not now' } });
  await press('Save');
  await see('Not now');
  expect(valueOf('University Name *')).toBe('Kochi Tech');
  await pressWhenFree('Save');
  await closed('Qualifications');
  await see('Kochi Tech');

  // An answer without the CV: it is loaded anew, and a null entry is skipped.
  cvOf(_id).portfolio.push(null as never, { projectname: 'Fish app' });
  world.answerNext('/apis/job/add-experience', { status: 200, body: {} });
  await pressLabel('Experience: + Add');
  fireEvent.click(
    within(await screen.findByLabelText('Experience', { selector: '[role=dialog]' })).getByText('Delete'),
  );
  await closed('Experience');
  await see('Fish app');

  await pressLabel('Digital Profile: + Add');
  await press('Select Video');
  await choose(video('hello.mp4'));
  await see('Selected: hello.mp4');
  const release = world.hold('/apis/job/add-digital-profile', { status: 500 });
  await press('Upload');
  await expect.poll(() => world.switches).toEqual([]);
  await pressLabel('Close');
  await closed('Digital Profile');
  release();

  await pressLabel('Digital Profile: + Add');
  await press('Select Video');
  await choose(video('hello.mp4'));
  await see('Selected: hello.mp4');
  world.answerNext('/apis/job/add-digital-profile', { status: 0 });
  await press('Upload');
  await see('Check your connection and try again.');
  await pressWhenFree('Upload');
  await closed('Digital Profile');
  expect(screen.queryByText('Check your connection and try again.')).toBeNull();
  expect(world.files.get(cvOf(_id).digitalprofile!)!.type).toBe('video/mp4');

  await pressLabel('Change photo');
  await choose(photo());
  await see('Image Updated');
  await expect.poll(() => document.querySelector(`img[src$="${cvOf(_id).profileimage}"]`)).not.toBeNull();
});

test('the server refuses a second application and somebody else’s CV', async () => {
  const mei = await signedInDevice(server, 'mei');
  const application = { jobId: portal(world).jobs[0]._id, userId: mei._id };
  const userid = world.people[0]._id;
  const answers = [
    await mei.post('/apis/job/apply', application),
    await mei.post('/apis/job/apply', application),
    await mei.post('/apis/job/basicinfo', { userid, basicinfo: {} }),
    await mei.get(`/apis/job/get-cv-approval?userid=${userid}`),
  ];
  expect(answers.map(({ status }) => status)).toEqual([200, 409, 403, 403]);
});
