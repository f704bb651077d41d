import { renderHook } from '@testing-library/react';
import { beforeAll, expect, test } from 'vitest';
import { setActiveLanguage } from '#/i18n/t';
import { useDrawnNotifications } from '#/platform/localNotifications';
import { signIn } from '#tests/signIn';
import { receivePushInBackground } from './receivePush';

beforeAll(() => signIn());

test.each([
  [{ type: 'group_post', title: 'Group post', actorName: 'Joy' }, 'ग्रुप पोस्ट'],
  [{ type: 'like', title: 'Joy', actorName: 'Joy' }, 'Joy'],
  [{ type: 'message', title: 'Joy' }, 'Joy'],
])('the title of %j is %s in Hindi', async (data, title) => {
  setActiveLanguage('hi', { 'Group post': 'ग्रुप पोस्ट', Joy: 'खुशी' });
  await receivePushInBackground({ messageId: 'm', data });
  expect(renderHook(useDrawnNotifications).result.current).toMatchObject([{ title }]);
});
