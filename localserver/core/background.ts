import { roomState } from './world';

/** The open page of each device, and the way to run its background task. Resolves when the task has ended. */
export const backgroundTasks = roomState(() => new Map<string, () => Promise<unknown>>());
