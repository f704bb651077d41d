import { createContext, type PropsWithChildren, use } from 'react';

interface LanguageContext {
  language: string;
  /** The direction that the app is laid out in. */
  isRTL: boolean;
  /** Resolves to whether the language can be shown. */
  setLanguage: (code: string) => Promise<boolean>;
}

const Context = createContext<LanguageContext>({ language: 'en', isRTL: false, setLanguage: async () => false });

export const TranslationProvider = ({ children }: PropsWithChildren) => children;

/** The language that is shown, and how to change it. */
export const useLanguage = () => use(Context);
