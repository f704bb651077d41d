import { createContext, type PropsWithChildren, use } from 'react';
import type { Socket } from 'socket.io-client';
import type { AppNotification } from '#/core/notifications/records';

interface SocketContext {
  socket: Socket | undefined;
  onlineUserIds: string[];
  isUserOnline: (userId?: string | null) => boolean;
  /** Messages not looked at, by the sender's id or the group's. */
  unreadByPeer: Record<string, number>;
  totalUnread: number;
  clearUnread: (chat: string) => void;
  setActiveChat: (chat?: string | null) => void;
  liveNotifications: AppNotification[];
  unreadNotifications: number;
  clearNotifications: () => void;
}

const nothing = () => undefined;

const Context = createContext<SocketContext>({
  socket: undefined,
  onlineUserIds: [],
  isUserOnline: () => false,
  unreadByPeer: {},
  totalUnread: 0,
  clearUnread: nothing,
  setActiveChat: nothing,
  liveNotifications: [],
  unreadNotifications: 0,
  clearNotifications: nothing,
});

export const SocketProvider = ({ children }: PropsWithChildren) => children;

/** The signed-in user's realtime connection, and what came over it. */
export const useSocket = () => use(Context);
