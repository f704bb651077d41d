import type { takeBackControl as phone } from './backControl';

export const takeBackControl: typeof phone = () => () => undefined;
