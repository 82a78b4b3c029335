/** Turns a figure of a story towards the player when he talks to it. */
import { SRPGApp } from '../../SRPGApp';
import { DIRECTION_EAST, DIRECTION_NORTH, DIRECTION_SOUTH, DIRECTION_WEST } from '../../unit/codes';
import type { HistoryActor } from '../../unit/HistoryActor';

const PLAYER = 0;
const NOBODY = -1;
/** Maximum distance at which two figures count as being in one line. */
const NEAR = 5;
const DIRECTIONS = 4;

const onStage = (): HistoryActor[] => {
  const { RedeActor, RedeActorNum } = SRPGApp.history;
  return RedeActor.slice(0, Math.max(RedeActorNum, 0)).filter((unit) => unit !== null);
};
const isEdge = (values: readonly number[], value: number): boolean => {
  const isOutermost = value === Math.min(...values) || value === Math.max(...values);
  return isOutermost && values.filter((other) => other === value).length === 1;
};
const isInside = (values: readonly number[], value: number): boolean =>
  value > Math.min(...values) && value < Math.max(...values);

/**
 * Id of the leader, who is the figure that stands alone at the edge of a group. If there are several, it is the lowest
 * id, and if there is none, -1.
 */
export function ChiefCommander(): number {
  const units = onStage();
  const [columns, rows] = [units.map(({ x }) => x), units.map(({ y }) => y)];
  const isLine = new Set(rows).size < 2;
  const chiefs = units.filter(
    ({ x, y }) => (isEdge(rows, y) && isInside(columns, x)) || (!isLine && isEdge(columns, x)),
  );
  return chiefs.length ? Math.min(...chiefs.map(({ actor_id }) => actor_id)) : NOBODY;
}
export const Actor_zero_hide = (): boolean => onStage().some(({ actor_id }) => actor_id === PLAYER);

function turnForward(unit: HistoryActor): void {
  if (unit.direction % 2) unit.direction = DIRECTION_SOUTH;
}

function turnTo(unit: HistoryActor, { x, y }: HistoryActor): void {
  if (Math.abs(unit.x - x) < NEAR) {
    if (unit.y !== y) unit.direction = unit.y > y ? DIRECTION_NORTH : DIRECTION_SOUTH;
  } else if (Math.abs(unit.y - y) < NEAR) unit.direction = unit.x > x ? DIRECTION_WEST : DIRECTION_EAST;
}

export function face(unit: HistoryActor): void {
  const { actors } = SRPGApp.history;
  const chief = SRPGApp.modConst.IS_PALUVE_TALK ? ChiefCommander() : NOBODY;
  const isPlayerSeen = !!SRPGApp.modConst.IS_PALUVE_TALK && Actor_zero_hide();
  const other = actors[isPlayerSeen ? PLAYER : chief];
  if (!other) return turnForward(unit);
  if (chief !== unit.actor_id) {
    if (other.direction >= DIRECTION_NORTH && other.direction < DIRECTIONS)
      unit.direction = (other.direction + DIRECTIONS / 2) % DIRECTIONS;
    else turnForward(unit);
  }
  if (chief === NOBODY) turnTo(unit, other);
}
