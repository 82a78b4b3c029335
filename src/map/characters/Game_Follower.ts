/** One of the heroes who walk in a line behind the player. */
import { Facing } from '../../state/directions';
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

  /** Hero shown by this follower. Followers show the heroes of the line-up in order, without the leader. */
  actor() {
    const members: { actorId(): number; characterName(): string; characterIndex(): number }[] =
      ObjectManager.$gameParty.battleMembers();
    const isAfterLeader = members.slice(0, this._memberIndex).some((member) => member.actorId() === LEADER);
    return members[isAfterLeader ? this._memberIndex : this._memberIndex - 1];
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
    const [distanceLeft, distanceUp] = [this.deltaXFrom(character.x), this.deltaYFrom(character.y)];
    const horizontal = distanceLeft > 0 ? Facing.LEFT : Facing.RIGHT;
    const vertical = distanceUp > 0 ? Facing.UP : Facing.DOWN;
    if (distanceLeft && distanceUp) this.moveDiagonally(horizontal, vertical);
    else if (distanceLeft) this.moveStraight(horizontal);
    else if (distanceUp) this.moveStraight(vertical);
    this.setMoveSpeed(ObjectManager.$gamePlayer.realMoveSpeed());
  }
}
