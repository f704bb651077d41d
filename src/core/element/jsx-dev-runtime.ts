// vitest compiles our own components to call this file: it would keep React's function as it was at the import.
import '#/core/element/elements';
import runtime from 'react/jsx-dev-runtime';

export { Fragment } from 'react/jsx-dev-runtime';
export const jsxDEV: typeof runtime.jsxDEV = (...args) => runtime.jsxDEV(...args);
