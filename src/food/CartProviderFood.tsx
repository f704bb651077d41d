import { cartProviderOf } from '#/shop/CartProvider';

export const CartProviderFood = cartProviderOf(() => import('./foodCart'));
