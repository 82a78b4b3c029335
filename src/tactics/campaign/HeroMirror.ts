/** Copies heroes into units: every hero of the player is also a unit of the tactics mode. */
import { clamp } from '../../engine/base/num';
import type { Game_Actor } from '../../party/heroes/Game_Actor';
import { services } from '../../services';
import { Functions } from '../../state/Functions';
import { ObjectManager } from '../../state/ObjectManager';
import type { EquipStats } from '../../state/rows';
import { SRPGApp } from '../SRPGApp';
import { UNIT_LEVELS } from '../settings/ModConst';
import type { HistoryActor } from '../unit/HistoryActor';
import type { HistoryGood } from '../unit/HistoryGood';
import type { SRPGHistory } from './SRPGHistory';

/** Distance between the tables of goods, which share one row of ids. */
const TABLE = 10_000;
const HEALTH = 0;
const MANA = 1;

function wear(slot: HistoryGood, piece: EquipStats | null | undefined): void {
  if (piece) slot.init(piece.Itemtype * TABLE + piece.id, 1, piece.lv);
  else slot.init();
}

/**
 * Experience of the unit within its level. A level costs far more in the map mode, so the unit gets the same share of
 * its level as the hero.
 */
function shareOfLevel(hero: Game_Actor): number {
  const [from, to] = [hero.currentLevelExp(), hero.nextLevelExp()];
  const share = (hero.currentExp() - from) / (to - from) || 0;
  return Math.floor(clamp(share, 0, 0.99) * SRPGApp.modConst.getLevelExp(UNIT_LEVELS, hero.currentLevel()));
}

/** Copies by hero id, which counts from 1; units count from 0. A hero without a unit is skipped. */
export const HeroMirror = {
  /**
   * Brings the hero's values to his unit, but not while that unit fights: the end of the battle copies them the other
   * way.
   */
  followHero(heroId: number): void {
    const isFought = !!services.BattleControler?.sBattleCtrl;
    if (!isFought || !this.battleOwn.includes(this.actors[heroId - 1]!)) this.loadRmHeroData(heroId);
  },
  loadRmHeroData(heroId: number): void {
    const unit = this.actors[heroId - 1];
    if (!unit) return;
    const hero = ObjectManager.getGame_Actors().actor(heroId);
    const worn = hero.equips();
    unit.mEquips.forEach((slot, index) => {
      wear(slot, worn[index]);
    });
    const level = hero.currentLevel();
    const allExp = SRPGApp.trData.actorLevelAllExp;
    unit.occupation_id = hero.getClassId() - 1;
    unit.history_occupation_id = unit.GetActorInitialJob();
    // The hero may have changed his class.
    unit.SetBaseSpeed(SRPGApp.trData.occupations[unit.occupation_id]!.base_speed);
    unit.SetActorLv(level);
    unit.exp = Functions.isRPG() ? shareOfLevel(hero) : hero.currentExp() - (allExp[level - 1] ?? 0);
    unit.setGrandLv(hero.getGradeLV());
    unit.setQuality(hero.getQuality());
    unit.plusAttribute = hero.plusAttribute;
    unit.InitAbility();
    unit.UpdataGoodEffect();
    unit.UpdateSkills();
    this.LoadBattleActorImage(unit.actor_id);
  },
  updateActorEquip(heroId: number, slot: number): void {
    const unit = this.actors[heroId - 1];
    if (!unit) return;
    wear(unit.mEquips[slot]!, ObjectManager.getGame_Actors().actor(heroId).equips()[slot]);
    unit.UpdataGoodEffect();
  },
  updateActorQuality(heroId: number, quality: number, grade = 0): void {
    const unit = this.actors[heroId - 1];
    if (!unit) return;
    unit.setGrandLv(grade);
    unit.setQuality(quality);
    unit.InitAbility();
  },
  resetPluseAttribute(heroId: number, bonuses: number[]): void {
    const unit: HistoryActor | undefined = this.actors[heroId - 1];
    if (!unit) return;
    const before = unit.plusAttribute;
    unit.plusAttribute = bonuses;
    if (before[HEALTH] !== bonuses[HEALTH] || before[MANA] !== bonuses[MANA]) unit.setHpMp();
  },
} satisfies ThisType<SRPGHistory>;
