import type { PropsWithChildren } from 'react';

export const CartProvider = ({ children }: PropsWithChildren) => children;
