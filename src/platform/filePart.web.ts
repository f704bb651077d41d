import type { filePart as onPhone } from './filePart';

export const filePart: typeof onPhone = async ({ uri, name, type }) =>
  new File([await (await fetch(uri)).blob()], name, { type });
