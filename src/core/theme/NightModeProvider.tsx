import { createContext, type PropsWithChildren, use } from 'react';

export type Appearance = 'system' | 'light' | 'dark';

interface NightMode {
  preference: Appearance;
  isDark: boolean;
  setPreference: (preference: Appearance) => void;
}

const Context = createContext<NightMode>({ preference: 'system', isDark: false, setPreference: () => undefined });

export const NightModeProvider = ({ children }: PropsWithChildren) => children;

export const useNightMode = () => use(Context);
