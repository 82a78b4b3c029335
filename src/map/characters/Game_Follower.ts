/** One hero of the line that walks behind the player. */
import { GameDataManager } from '../../state/GameDataManager';
import { LEADER } from '../../state/ids';
import { ObjectManager } from '../../state/ObjectManager';
import { Game_Character } from './Game_Character';
import type { Game_CharacterBase } from './Game_CharacterBase';

export class Game_Follower extends Game_Character {
  constructor(private readonly _memberIndex: number) {
    super();
    this.setTransparent(!!GameDataManager.$dataSystem.optTransparent);
    this.setTranslucent(false);
    this.setThrough(true);
  }

  /** Hero whom this follower shows. The heroes of the line-up come in their order, without the leader. */
  actor() {
    const members: { actorId(): number; characterName(): string; characterIndex(): number }[] =
      ObjectManager.$gameParty.battleMembers();
    const passed = members.slice(0, this._memberIndex).some((member) => member.actorId() === LEADER);
    return members[passed ? this._memberIndex : this._memberIndex - 1];
  }

  isVisible(): boolean {
    return !!this.actor() && ObjectManager.$gamePlayer.followers().isVisible();
  }

  refresh(): void {
    const actor = this.isVisible() ? this.actor() : undefined;
    this.setImage(actor?.characterName() ?? '', actor?.characterIndex() ?? 0);
  }

  override update(): void {
    super.update();
    const player = ObjectManager.$gamePlayer;
    this.setMoveSpeed(player.realMoveSpeed());
    this.setOpacity(player.opacity());
    this.setBlendMode(player.blendMode());
    this.setWalkAnime(player.hasWalkAnime());
    this.setStepAnime(player.hasStepAnime());
    this.setDirectionFix(player.isDirectionFixed());
    this.setTransparent(player.isTransparent());
    this.setTranslucent(player.isTranslucent());
  }

  chaseCharacter(character: Game_CharacterBase): void {
    const [left, above] = [this.deltaXFrom(character.x), this.deltaYFrom(character.y)];
    const across = left > 0 ? 4 : 6;
    const along = above > 0 ? 8 : 2;
    if (left && above) this.moveDiagonally(across, along);
    else if (left) this.moveStraight(across);
    else if (above) this.moveStraight(along);
    this.setMoveSpeed(ObjectManager.$gamePlayer.realMoveSpeed());
  }
}
