import type { ComponentProps, PropsWithChildren } from 'react';
import { Cover } from './Cover';
import { Screen } from './Screen';
import { SearchHeader } from './SearchHeader';

interface SearchSheetProps extends PropsWithChildren, Omit<ComponentProps<typeof SearchHeader>, 'onBack' | 'children'> {
  onClose: () => void;
}

/** A search box with the keyboard up, over a whole screen: its `cover`. Below stand `RecentTerms` and what was found. */
export const SearchSheet = ({ onClose, children, ...field }: SearchSheetProps) => (
  <Cover label="Search" onClose={onClose}>
    <Screen header={<SearchHeader autoFocus {...field} onBack={onClose} />}>{children}</Screen>
  </Cover>
);
