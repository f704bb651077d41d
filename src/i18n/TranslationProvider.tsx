import type { PropsWithChildren } from 'react';

export const TranslationProvider = ({ children }: PropsWithChildren) => children;

/** The code of the language that the app speaks. */
export const useLanguage = () => 'en';
