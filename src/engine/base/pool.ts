/** Objects put aside for later use, by sign. A pooled object keeps its state: whoever takes it sets everything. */

type Maker<T> = new () => T;

const pools = new Map<string, object[]>();

/** Puts an object aside; twice is the same as once. */
export function recover(sign: string, object: object): void {
  const pool = pools.get(sign) ?? [];
  if (!pool.includes(object)) pool.push(object);
  pools.set(sign, pool);
}

/** Gives an object that was put aside under this sign, but no destroyed one; or else a new one. */
export function take<T extends object>(sign: string, make: Maker<T>): T {
  const pool = pools.get(sign) ?? [];
  while (pool.length) {
    const object = pool.pop() as T & { destroyed?: boolean };
    if (!object.destroyed) return object;
  }
  return new make();
}

export function clearPool(sign: string): void {
  pools.delete(sign);
}
