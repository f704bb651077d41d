import * as v from 'valibot';
import { apiClient } from '#/core/net/apiClient';
import { Settings, type SettingsPatch } from './records';

const Answer = v.object({ settings: Settings });

export const settingsApi = {
  load: async () => v.parse(Answer, (await apiClient.get('/apis/messaging/settings')).data).settings,
  save: async (patch: SettingsPatch) =>
    v.parse(Answer, (await apiClient.patch('/apis/messaging/settings', patch)).data).settings,
};
