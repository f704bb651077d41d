import { Fragment } from 'react';

/** What is in it is seen while modals are open. On Android and in a browser they lie in their screens, beneath the one in front. */
export const AboveModals = Fragment;
