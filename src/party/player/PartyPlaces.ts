/** Positions of both sides on the battlefield. */
import type { Point } from '../../engine/display/NodePlace';
import { stageSize } from '../../engine/display/stageSize';
import { GameDataManager } from '../../state/GameDataManager';
import type { Game_Party } from './Game_Party';

/**
 * Stage width for which the battle grids are designed. They are enlarged on a wider stage, but only as far as the lowest
 * row fits into its height.
 */
const DESIGN = { width: 960, height: 440 };
const GRID = 320;
const GAP = 10;
/** Horizontal offset of each row from the one above. */
const SLANT = 30;
const CELLS = [0, 1, 2];

export const PartyPlaces = {
  getActorCoor(): void {
    const { width, height } = stageSize;
    const scale = Math.max(Math.min(width / DESIGN.width, height / DESIGN.height), 1);
    const cell = (GRID * scale) / CELLS.length;
    GameDataManager.ACTOR_SPRITE_WIDTH = GameDataManager.ACTOR_SPRITE_HEIGHT = Math.floor(cell);
    const grid = (left: number, slant: number): Point[][] =>
      CELLS.map((column) =>
        CELLS.map((row) => ({ x: left + column * cell + row * slant, y: height / 2 + (row - 1) * cell })),
      );
    this._actorCoordinates = grid(width / 2 - (GAP + GRID) * scale, -SLANT);
    this._enemyCoordinates = grid(width / 2 + GAP * scale, SLANT);
  },
  getactorCoordinates(): Point[][] {
    return this._actorCoordinates;
  },
  getenemyCoordinates(): Point[][] {
    return this._enemyCoordinates;
  },
} satisfies ThisType<Game_Party>;
