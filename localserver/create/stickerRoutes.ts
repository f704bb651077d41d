import type { OpenRoutes } from '../core/request';
import { stickers } from './stickers';

export const openRoutes: OpenRoutes = {
  'GET /apis/auth/stickers': () =>
    stickers.map((name, index) => ({ id: index + 1, uri: `/uploads/stickers/${name}.png` })),
};
