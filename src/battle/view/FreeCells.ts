/** Marks the cells in which further heroes could stand. The marks are visible while the player gives commands. */
import { GameSprite } from '../../app/scene/GameSprite';
import type { Point } from '../../engine/display/NodePlace';
import { GameDataManager } from '../../state/GameDataManager';
import { BattleState } from '../BattleState';
import { ringPicture } from './GroundRings';
import { FEET } from './Sprite_Battler';

export class FreeCells extends GameSprite {
  /** Takes the upper left corners of the cells. */
  constructor(cells: readonly Point[]) {
    super();
    const { ACTOR_SPRITE_WIDTH: width, ACTOR_SPRITE_HEIGHT: height } = GameDataManager;
    for (const { x, y } of cells) this.addChild(ringPicture('free')).place(x + width / 2, y + height - FEET);
  }

  override update(): void {
    this.visible = BattleState.isInputting() || BattleState.isWaitingSelect();
  }
}
