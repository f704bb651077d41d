import type { openDatabaseFile as onPhone } from './databaseFile';

const { Worker } = globalThis;

/**
 * The worker that does a page's database work. Expo keeps the first one it makes, and one whose file couldn't be loaded
 * never answers. This one then fails the opening, and the next message loads the file again.
 */
class DatabaseWorker extends EventTarget {
  private worker?: Worker;

  constructor(private readonly address: string) {
    super();
  }

  postMessage(message: { id: number }) {
    this.worker ??= this.load(message.id);
    this.worker.postMessage(message);
  }

  private load(opening: number) {
    const worker = new Worker(this.address);
    const answer = (data: unknown) => this.dispatchEvent(new MessageEvent('message', { data }));
    worker.onmessage = ({ data }) => {
      worker.onerror = null;
      answer(data);
    };
    worker.onerror = () => {
      this.worker = undefined;
      answer({ id: opening, error: 'The database could not be loaded' });
    };
    return worker;
  }
}

export const openDatabaseFile: typeof onPhone = async (name) => {
  const { openDatabaseAsync } = await import('expo-sqlite');
  Object.assign(globalThis, { Worker: DatabaseWorker });
  try {
    return await openDatabaseAsync(name);
  } finally {
    Object.assign(globalThis, { Worker });
  }
};
