import { createContext, type PropsWithChildren, use, useEffect, useState } from 'react';
import { AppState } from 'react-native';
import { listen } from '#/core/events';
import { logFailure } from '#/core/net/errors';
import { keepPositionFresh } from '#/core/permissions/location';
import { storage } from '#/core/storage';
import { SESSION_CHANGED } from './interactions';
import { SessionUser } from './storedUser';

interface UserContext {
  user: SessionUser | undefined;
  /** Until the stored user was read for the first time. */
  loading: boolean;
  setUserData: (user: SessionUser) => Promise<void>;
  /** Forgets the record only; `endSession` ends a session. */
  logout: () => Promise<void>;
  refreshUser: () => Promise<void>;
}

const Context = createContext<UserContext | undefined>(undefined);

export function UserProvider({ children }: PropsWithChildren) {
  const [user, setUser] = useState<SessionUser>();
  const [loading, setLoading] = useState(true);

  const refreshUser = () =>
    readUser()
      .then(setUser, (error) => logFailure('Failed to load user', error))
      .finally(() => setLoading(false));

  const setUserData = (next: SessionUser) => {
    setUser(next);
    return storage.set('userdata', JSON.stringify(next)).catch((error) => logFailure('Failed to save user', error));
  };

  const logout = () => {
    setUser(undefined);
    return storage.remove('userdata').catch((error) => logFailure('Failed to logout', error));
  };

  useEffect(() => {
    void refreshUser();
    const stopListening = listen(SESSION_CHANGED, refreshUser);
    const appState = AppState.addEventListener('change', (state) => state === 'active' && void refreshUser());
    return () => {
      stopListening();
      appState.remove();
    };
  }, []);

  const userId = user?._id;
  useEffect(() => (userId ? keepPositionFresh() : undefined), [userId]);

  return <Context value={{ user, loading, setUserData, logout, refreshUser }}>{children}</Context>;
}

async function readUser(): Promise<SessionUser | undefined> {
  const text = await storage.get('userdata');
  return text === null ? undefined : (JSON.parse(text) as SessionUser);
}

/** The signed-in user, for what is drawn. */
export function useUser() {
  const context = use(Context);
  if (!context) throw new Error('useUser must be used within a UserProvider');
  return context;
}
