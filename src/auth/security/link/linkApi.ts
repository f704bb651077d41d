import * as v from 'valibot';
import { apiClient } from '#/core/net/apiClient';
import { LinkCode } from './linkCode';

export const requestLinkCode = async () => v.parse(LinkCode, (await apiClient.post('/apis/safety/link-code')).data);
