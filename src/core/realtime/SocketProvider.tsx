import type { PropsWithChildren } from 'react';

export const SocketProvider = ({ children }: PropsWithChildren) => children;
