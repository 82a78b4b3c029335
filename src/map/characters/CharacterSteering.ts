/** Steps and turns that depend on another character, on chance, or on the character's own direction. */
import { randomBelow } from '../../engine/base/random';
import { DIRECTIONS, Facing } from '../../state/directions';
import { ObjectManager } from '../../state/ObjectManager';
import type { Game_Character } from './Game_Character';
import type { Game_CharacterBase } from './Game_CharacterBase';
import { firstStepTowards, SEARCH_LIMIT } from './player/firstStep';

type Place = Readonly<Record<'x' | 'y', number>>;

const { DOWN, LEFT, RIGHT, UP } = Facing;
const TURN_RIGHT: Readonly<Record<number, number>> = { [DOWN]: LEFT, [LEFT]: UP, [UP]: RIGHT, [RIGHT]: DOWN };
const TURN_LEFT: Readonly<Record<number, number>> = { [DOWN]: RIGHT, [RIGHT]: UP, [UP]: LEFT, [LEFT]: DOWN };
const randomDirection = () => DIRECTIONS[randomBelow(DIRECTIONS.length)]!;

export const CharacterSteering = {
  /** Horizontal distance to a column of tiles. It is positive when that column lies to the left. */
  deltaXFrom(x: number): number {
    return ObjectManager.$gameMap.deltaX(this.x, x);
  },
  deltaYFrom(y: number): number {
    return ObjectManager.$gameMap.deltaY(this.y, y);
  },
  moveRandom(): void {
    const direction = randomDirection();
    if (this.canPass(this.x, this.y, direction)) this.moveStraight(direction);
  },

  moveTowardCharacter(character: Place): void {
    for (const direction of directionsTowards(this, character)) {
      this.moveStraight(direction);
      if (this.isMovementSucceeded()) return;
    }
  },

  moveAwayFromCharacter(character: Place): void {
    for (const direction of directionsTowards(this, character)) {
      this.moveStraight(this.reverseDir(direction));
      if (this.isMovementSucceeded()) return;
    }
  },

  turnTowardCharacter(character: Place): void {
    const [direction] = directionsTowards(this, character);
    if (direction) this.setDirection(direction);
  },
  turnAwayFromCharacter(character: Place): void {
    const [direction] = directionsTowards(this, character);
    if (direction) this.setDirection(this.reverseDir(direction));
  },
  moveTowardPlayer(): void {
    this.moveTowardCharacter(ObjectManager.$gamePlayer);
  },
  moveAwayFromPlayer(): void {
    this.moveAwayFromCharacter(ObjectManager.$gamePlayer);
  },
  turnTowardPlayer(): void {
    this.turnTowardCharacter(ObjectManager.$gamePlayer);
  },
  turnAwayFromPlayer(): void {
    this.turnAwayFromCharacter(ObjectManager.$gamePlayer);
  },
  moveForward(): void {
    this.moveStraight(this.direction());
  },

  /** Steps back without turning around. */
  moveBackward(): void {
    const wasFixed = this.isDirectionFixed();
    this.setDirectionFix(true);
    this.moveStraight(this.reverseDir(this.direction()));
    this.setDirectionFix(wasFixed);
  },

  turnRight90(): void {
    this.setDirection(TURN_RIGHT[this.direction()] ?? 0);
  },
  turnLeft90(): void {
    this.setDirection(TURN_LEFT[this.direction()] ?? 0);
  },
  turn180(): void {
    this.setDirection(this.reverseDir(this.direction()));
  },
  turnRightOrLeft90(): void {
    if (randomBelow(2)) this.turnLeft90();
    else this.turnRight90();
  },
  turnRandom(): void {
    this.setDirection(randomDirection());
  },

  swap(character: Game_CharacterBase): void {
    const { x, y } = character;
    character.locate(this.x, this.y);
    this.locate(x, y);
  },

  searchLimit(): number {
    return SEARCH_LIMIT;
  },
  findDirectionTo(goalX: number, goalY: number): number {
    return firstStepTowards(this, goalX, goalY);
  },
} satisfies ThisType<Game_Character>;

/**
 * Directions towards a place, first along the axis with the longer distance. If both are equal, up or down comes first.
 */
function directionsTowards(character: Game_Character, { x, y }: Place): number[] {
  const [distanceLeft, distanceUp] = [character.deltaXFrom(x), character.deltaYFrom(y)];
  const horizontal = distanceLeft ? [distanceLeft > 0 ? LEFT : RIGHT] : [];
  const vertical = distanceUp ? [distanceUp > 0 ? UP : DOWN] : [];
  return Math.abs(distanceLeft) > Math.abs(distanceUp) ? [...horizontal, ...vertical] : [...vertical, ...horizontal];
}
