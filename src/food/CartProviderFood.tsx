import type { PropsWithChildren } from 'react';

export const CartProviderFood = ({ children }: PropsWithChildren) => children;
