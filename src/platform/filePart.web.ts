import type * as phone from './filePart';

export const filePart: typeof phone.filePart = async ({ uri, name, type }) =>
  new File([await (await fetch(uri)).blob()], name, { type });

export const canSend: typeof phone.canSend = () => true;
