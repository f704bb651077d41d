import { create } from 'zustand';

/** The phone converts the video that was just chosen, which can take a minute. Before that, its picker covers the app. */
export const usePreparing = create(() => false);
