/** The pool of package items that all screens share. */
import type { DisplayNode } from '../display/DisplayNode';
import { ItemPool } from './ItemPool';

const pool = new ItemPool();

export class Pooler {
  static getObject<T extends DisplayNode = DisplayNode>(url: string): T | null {
    return pool.getObject<T>(url);
  }

  static returnObject(object: DisplayNode): void {
    pool.returnObject(object);
  }

  static clear(): void {
    pool.clear();
  }

  static poolCount(): number {
    return pool.count;
  }
}
