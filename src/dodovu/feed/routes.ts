import type { RouteRow } from '#/core/navigation/route';

declare global {
  namespace ReactNavigation {
    interface RootParamList {
      HomeDodovu: undefined;
      PostDetail: { postId: string; commentId?: string };
      DodovuLab: undefined;
    }
  }
}

export const routes: RouteRow[] = [
  { name: 'HomeDodovu', screen: () => import('./home/HomeDodovu'), bar: true },
  { name: 'PostDetail', screen: () => import('./post/PostDetail'), bar: true, id: 'postId' },
  { name: 'DodovuLab', screen: () => import('./lab/DodovuLab') },
];
