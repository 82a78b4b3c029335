/**
 * Texts that are kept on this machine between runs. If the browser's storage is full or forbidden, they stay in memory.
 */

interface TextStore {
  getItem(key: string): string | null;
  setItem(key: string, text: string): void;
  removeItem(key: string): void;
}

const memory = new Map<string, string>();

function hostStore(): TextStore | null {
  try {
    return typeof window === 'undefined' ? null : window.localStorage;
  } catch {
    return null;
  }
}

/** The text under a key, or null when nothing is stored there. */
export function getItem(key: string): string | null {
  return memory.get(key) ?? hostStore()?.getItem(key) ?? null;
}

export function setItem(key: string, value: unknown): void {
  const text = String(value);
  try {
    const store = hostStore();
    if (!store) throw new Error('no store');
    store.setItem(key, text);
    memory.delete(key);
  } catch {
    memory.set(key, text);
  }
}

export function removeItem(key: string): void {
  memory.delete(key);
  hostStore()?.removeItem(key);
}
