import { expect, test } from 'vitest';
import { portal } from '../../localserver/jobs/routes';
import { storedSession } from '../../tools/signIn';
import { openApp, server } from './openApp';

test('a job is applied for, and a CV gets a nationality and an experience', async () => {
  const { jobs, cvs } = portal(server.world);
  const phone = await openApp({ stored: await storedSession(server.url) });
  await phone.see('Home feed');
  await phone.open('JobDashboard');
  await phone.press(jobs[0].jobtitle);
  await phone.press('Apply Now');
  await phone.see('Applied successfully!');
  await phone.press('OK');

  await phone.open('CVDesign');
  await phone.press('Basic Info: Edit');
  await phone.press('nationality: Lebanon');
  await phone.press('Andorra');
  await phone.press('Save');
  await expect.poll(() => cvs[0].basicinfo).toMatchObject({ nationality: 'Andorra', dateofbirth: '05/03/1990' });
  await expect.poll(phone.texts).not.toContain('Save');

  await phone.press('Experience: + Add');
  await phone.type('Job Title', 'Retoucher');
  await phone.press('Save');
  await expect.poll(() => cvs[0].experience.at(-1)).toMatchObject({ jobtitle: 'Retoucher' });
});
