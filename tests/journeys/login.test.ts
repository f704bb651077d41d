import { expect, test } from 'vitest';
import { PASSWORD } from '../../localserver/core/people';
import { newDevice } from './walk';

test('a newcomer logs in, is still signed in after a reload, and logs out', { timeout: 60_000 }, async () => {
  const page = await newDevice({ isNew: true });
  await page.getByText('Next').click();
  await page.getByText('Next').click();
  await page.getByText('Get Started').click();

  await page.getByLabel('Email or mobile number').fill('layla@plendi.example');
  await page.getByLabel('Password', { exact: true }).fill('wrong');
  await page.getByText('Log in', { exact: true }).click();
  await page.getByRole('alert').waitFor();
  expect(await page.getByLabel('Email or mobile number').inputValue()).toBe('layla@plendi.example');

  await page.getByLabel('Password', { exact: true }).fill(PASSWORD);
  await page.getByText('Log in', { exact: true }).click();
  await page.getByLabel('Home feed').waitFor();
  expect(new URL(page.url()).pathname).toBe('/HomeDodovu');

  await page.reload();
  await page.getByLabel('Your profile and settings').click();
  await page.getByText('Logout', { exact: true }).click();
  await page.getByLabel('Email or mobile number').waitFor();
  expect(
    await page.evaluate(() =>
      Object.keys(localStorage).filter((key) => ['token', 'refreshToken', 'userdata'].includes(key)),
    ),
  ).toEqual([]);
});
