/** Makes a unit join or leave the army. In a battle it can also change sides. */
import type { ByteReader } from '../../../engine/base/ByteReader';
import { SRPGApp } from '../../SRPGApp';
import { codes } from '../codes';
import { Script } from '../Script';
import { changeSide, ENEMY, FRIEND, findStanding, OWN } from './sides';
import { storyIdOf } from './who';

const JOIN = 0;
const COME_BACK = 1;
const TO_ENEMIES = 255;
/** Maximum level that counts here. The next number stands for the level that the unit had when it left. */
const MOST_LEVEL = 99;

export class Script59_3b_ArmyChange extends Script {
  actor_id = 0;
  come_or_leave = 0;
  /** Levels above the level of the army. If the unit leaves, 1 means that it keeps its gear. */
  level_add = 0;

  constructor() {
    super(codes.CMD_ARMY_CHANGE);
  }

  /** Registers the unit's pictures before the scene loads all pictures. */
  override initPara(buffer: ByteReader, position: number): number {
    const end = super.initPara(buffer, position);
    SRPGApp.history?.LoadBattleActorImage(this.actor_id);
    return end;
  }

  override HandleScript(): number {
    const id = this.heroId();
    if (id === undefined) return 0;
    if (this.come_or_leave === JOIN) SRPGApp.history.ArmyCome(id, this.level_add);
    if (this.come_or_leave === TO_ENEMIES) changeArmy(id, ENEMY);
    else if (this.come_or_leave === JOIN || this.come_or_leave === COME_BACK) changeArmy(id, FRIEND);
    return 0;
  }
  override HandleRScript(): number {
    const { history } = SRPGApp;
    const id = this.heroId();
    if (id === undefined) return 0;
    const asBefore = Math.min(history.GetMaxActorLevel(), MOST_LEVEL) + 1;
    if (this.come_or_leave === JOIN) history.ArmyCome(id, this.level_add);
    else if (this.come_or_leave !== COME_BACK) history.ArmyLeave(id, this.level_add === 1 ? 0 : 1);
    else if (this.level_add === asBefore) history.ArmyComeReturnToLeave(id);
    else history.ArmyCome(id, 0, true);
    return 0;
  }

  /** Id of the hero. In battles scripts may use one of the additional ids of a unit. */
  private heroId(): number | undefined {
    return SRPGApp.history.actors[storyIdOf(this.actor_id)]?.actor_id;
  }
}

/** Moves a unit to another side. If it leaves the player's side, it also leaves the army, but keeps its gear. */
function changeArmy(id: number, to: number): void {
  const { history } = SRPGApp;
  const match = findStanding(id, OWN, to === ENEMY ? FRIEND : ENEMY);
  if (!match) return;
  changeSide(match.unit, match.side, to);
  if (match.side === OWN) history.ArmyLeave(id, 0);
  history.LoadBattleActorImage(id);
}
