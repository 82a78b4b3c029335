/** The heroes who walk in a line behind the player. They keep moving while they are hidden. */
import { GameDataManager } from '../../state/GameDataManager';
import { ObjectManager } from '../../state/ObjectManager';
import { Game_Follower } from './Game_Follower';

export class Game_Followers {
  _visible = !!GameDataManager.$dataSystem.optFollowers;
  _gathering = false;
  _data: Game_Follower[] = Array.from(
    { length: ObjectManager.$gameParty.maxBattleMembers() - 1 },
    (_, index) => new Game_Follower(index + 1),
  );

  isVisible(): boolean {
    return this._visible;
  }
  show(): void {
    this._visible = true;
  }
  hide(): void {
    this._visible = false;
  }

  forEach(callback: (follower: Game_Follower) => void): void {
    for (const follower of this._data) callback(follower);
  }
  reverseEach(callback: (follower: Game_Follower) => void): void {
    for (const follower of [...this._data].reverse()) callback(follower);
  }

  refresh(): void {
    for (const follower of this._data) follower.refresh();
  }

  update(): void {
    if (this._gathering) {
      if (!this.areMoving()) this.updateMove();
      if (this.areGathered()) this._gathering = false;
    }
    for (const follower of this._data) follower.update();
  }

  /**
   * Moves the followers, beginning with the last one, so that each steps onto the tile on which the one ahead still
   * stands.
   */
  updateMove(): void {
    for (let index = this._data.length - 1; index >= 0; index--) {
      this._data[index]!.chaseCharacter(this._data[index - 1] ?? ObjectManager.$gamePlayer);
    }
  }

  jumpAll(): void {
    const player = ObjectManager.$gamePlayer;
    if (!player.isJumping()) return;
    for (const follower of this._data) follower.jump(player.deltaXFrom(follower.x), player.deltaYFrom(follower.y));
  }

  synchronize(x: number, y: number, direction: number): void {
    for (const follower of this._data) {
      follower.locate(x, y);
      follower.setDirection(direction);
    }
  }

  gather(): void {
    this._gathering = true;
  }
  areGathering(): boolean {
    return this._gathering;
  }

  visibleFollowers(): Game_Follower[] {
    return this._data.filter((follower) => follower.isVisible());
  }
  areMoving(): boolean {
    return this.visibleFollowers().some((follower) => follower.isMoving());
  }
  areGathered(): boolean {
    const { x, y } = ObjectManager.$gamePlayer;
    return this.visibleFollowers().every((follower) => !follower.isMoving() && follower.pos(x, y));
  }
}
