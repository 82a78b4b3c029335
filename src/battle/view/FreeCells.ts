/** Marks the cells in which more heroes could stand, while the player has time to look. */
import { GameSprite } from '../../app/scene/GameSprite';
import type { Point } from '../../party/player/PartyPlaces';
import { GameDataManager } from '../../state/GameDataManager';
import { BattleState } from '../BattleState';
import { ringPicture } from './GroundRings';
import { FEET } from './Sprite_Battler';

export class FreeCells extends GameSprite {
  /** Upper left corners of the cells. */
  constructor(cells: readonly Point[]) {
    super();
    const { ACTOR_SPRITE_WIDTH: width, ACTOR_SPRITE_HEIGHT: height } = GameDataManager;
    for (const { x, y } of cells) this.addChild(ringPicture('free')).place(x + width / 2, y + height - FEET);
  }

  override update(): void {
    this.visible = BattleState.isInputting() || BattleState.isWaitingSelect();
  }
}
