/** Under what stands out from a sheet. By night it becomes lighter than the sheet, not darker as the page does. */
export const RAISED = '#EAECEF';

/** For a field of several lines: a browser's grows with its text only when told to. */
export const growing = { fieldSizing: 'content' } as object;
