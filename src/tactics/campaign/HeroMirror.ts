/** Copies heroes to units, because each of the player's heroes is also a unit of the tactics mode. */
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

/** Distance between the ids of two tables of goods. All goods share one range of ids. */
const TABLE = 10_000;
const HEALTH = 0;
const MANA = 1;

function copyPiece(slot: HistoryGood, piece: EquipStats | null | undefined): void {
  if (piece) slot.init(piece.Itemtype * TABLE + piece.id, 1, piece.lv);
  else slot.init();
}

/**
 * Experience of the unit within its current level. A level needs much more experience in the map mode, so the unit gets
 * the same share of its level as the hero.
 */
function shareOfLevel(hero: Game_Actor): number {
  const [start, end] = [hero.currentLevelExp(), hero.nextLevelExp()];
  const share = (hero.currentExp() - start) / (end - start) || 0;
  return Math.floor(clamp(share, 0, 0.99) * SRPGApp.modConst.getLevelExp(UNIT_LEVELS, hero.currentLevel()));
}

/** Copies values by hero id. Hero ids start at 1, unit ids at 0. Heroes without a unit are skipped. */
export const HeroMirror = {
  /**
   * Copies the hero's values to his unit. Nothing is copied during a battle, at the end of which the values are copied
   * back to the hero.
   */
  followHero(heroId: number): void {
    const isFought = !!services.BattleControler?.sBattleCtrl;
    if (!isFought || !this.battleOwn.includes(this.actors[heroId - 1]!)) this.loadRmHeroData(heroId);
  },
  loadRmHeroData(heroId: number): void {
    const unit = this.actors[heroId - 1];
    if (!unit) return;
    const hero = ObjectManager.$gameActors.actor(heroId);
    const pieces = hero.equips();
    unit.mEquips.forEach((slot, index) => {
      copyPiece(slot, pieces[index]);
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
    copyPiece(unit.mEquips[slot]!, ObjectManager.$gameActors.actor(heroId).equips()[slot]);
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
    const oldBonuses = unit.plusAttribute;
    unit.plusAttribute = bonuses;
    if (oldBonuses[HEALTH] !== bonuses[HEALTH] || oldBonuses[MANA] !== bonuses[MANA]) unit.setHpMp();
  },
} satisfies ThisType<SRPGHistory>;
