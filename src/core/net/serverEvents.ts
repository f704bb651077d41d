/** The server answered, if only to refuse. */
export const SERVER_OK = 'plendi:server-ok';
/** The server gave no answer, or failed itself. */
export const SERVER_FAIL = 'plendi:server-fail';
