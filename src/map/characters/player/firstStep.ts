/** A short path search that finds only the first step towards a tile. Scripts of routes call it. */
import { DIRECTIONS, Facing } from '../../../state/directions';
import { ObjectManager } from '../../../state/ObjectManager';
import type { Game_CharacterBase } from '../Game_CharacterBase';

/** Maximum length of a path in this search, in steps. */
export const SEARCH_LIMIT = 12;

interface Node {
  x: number;
  y: number;
  parent: Node | null;
  /** Steps from the start. `f` is `g` plus the distance to the goal. */
  g: number;
  f: number;
}

/** Finds the reachable tile nearest to the goal. This is the start itself when no other tile is nearer. */
function nearestTo(character: Game_CharacterBase, goalX: number, goalY: number): Node {
  const map = ObjectManager.$gameMap;
  const keyOf = (x: number, y: number) => y * map.width() + x;
  const distance = (x: number, y: number) => map.distance(x, y, goalX, goalY);
  const { x, y } = character;
  let best: Node = { x, y, parent: null, g: 0, f: distance(x, y) };
  const open = [best];
  const closed = new Set<number>();
  while (open.length) {
    const current = open.reduce((first, next) => (next.f < first.f ? next : first));
    open.splice(open.indexOf(current), 1);
    closed.add(keyOf(current.x, current.y));
    if (current.x === goalX && current.y === goalY) return current;
    if (current.g >= SEARCH_LIMIT) continue;
    for (const direction of DIRECTIONS) {
      const [nextX, nextY] = [
        map.roundXWithDirection(current.x, direction),
        map.roundYWithDirection(current.y, direction),
      ];
      if (closed.has(keyOf(nextX, nextY)) || !character.canPass(current.x, current.y, direction)) continue;
      const g = current.g + 1;
      let next = open.find((node) => node.x === nextX && node.y === nextY);
      if (next && g >= next.g) continue;
      if (!next) {
        next = { x: nextX, y: nextY, parent: null, g, f: 0 };
        open.push(next);
      }
      const remaining = distance(nextX, nextY);
      Object.assign(next, { parent: current, g, f: g + remaining });
      if (remaining < best.f - best.g) best = next;
    }
  }
  return best;
}

/**
 * Direction of the first step. If no path leads nearer, it points straight at the goal. It is 0 if the character is
 * already there.
 */
export function firstStepTowards(character: Game_CharacterBase, goalX: number, goalY: number): number {
  const map = ObjectManager.$gameMap;
  const { x, y } = character;
  if (x === goalX && y === goalY) return 0;
  let node = character.lookAround(() => nearestTo(character, goalX, goalY));
  while (node.parent?.parent) node = node.parent;
  const [right, down] = [map.deltaX(node.x, x), map.deltaY(node.y, y)];
  if (down > 0) return Facing.DOWN;
  if (right) return right < 0 ? Facing.LEFT : Facing.RIGHT;
  if (down < 0) return Facing.UP;
  const [fromX, fromY] = [map.deltaX(x, goalX), map.deltaY(y, goalY)];
  if (Math.abs(fromX) > Math.abs(fromY)) return fromX > 0 ? Facing.LEFT : Facing.RIGHT;
  return fromY && (fromY > 0 ? Facing.UP : Facing.DOWN);
}
