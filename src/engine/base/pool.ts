/** Object pools by key. A pooled object keeps its state: whoever takes one has to set everything. */

type Maker<T> = new () => T;

const pools = new Map<string, object[]>();

/** Returns an object to its pool. Does nothing if it is there already. */
export function returnToPool(key: string, object: object): void {
  const pool = pools.get(key) ?? [];
  if (!pool.includes(object)) pool.push(object);
  pools.set(key, pool);
}

/** Takes an object from the pool, skipping destroyed ones, or creates one. */
export function takeFromPool<T extends object>(key: string, make: Maker<T>): T {
  const pool = pools.get(key) ?? [];
  while (pool.length) {
    const object = pool.pop() as T & { destroyed?: boolean };
    if (!object.destroyed) return object;
  }
  return new make();
}

export function clearPool(key: string): void {
  pools.delete(key);
}
