/** The unit's initial values, and what is reset after a battle and when the unit is revived. */
import { Const } from '../Const';
import { GoodAttr } from '../data/GoodAttr';
import type { ActorAttr } from '../data/records';
import { ruleVariables } from '../data/ruleVariables';
import { SRPGApp } from '../SRPGApp';
import type { HistoryActor } from './HistoryActor';

/** Index of the row that is used instead of a missing one. */
const SUBSTITUTE = 1;
const FEWEST = 3;

function rowAt(index: number): ActorAttr {
  const { actors } = SRPGApp.trData;
  actors[index] ??= actors[SUBSTITUTE]!;
  return actors[index];
}

export const UnitSetUp = {
  /** Initializes the unit from its row. All previous values are lost, and the unit has no side and no gear. */
  init(index: number): void {
    const row = rowAt(index);
    Object.assign(this, new (this.constructor as new () => HistoryActor)());
    this.actor_id = row.actor_id;
    this.actor_name = row.actor_name;
    this.face_id = row.face_id;
    this.image_id = row.image_id;
    this.tujian_id = row.tujian_id;
    this.isCollected = row.isCollected;
    this.occupation_id = row.occupation_id;
    this.history_occupation_id = this.GetActorInitialJob();
    this.history_image_fight_id = row.image_fight_id;
    row.image_fight_id ||= SRPGApp.trData.occupation_image_id[row.occupation_id]!;

    this.SetBasepower(row.power / 2);
    this.SetBaseDefence(row.defence / 2);
    this.SetBaseIntellegence(row.intellegence / 2);
    this.SetBaseExplosion(row.explosion / 2);
    this.SetBaseFortune(row.fortune / 2);
    this.SetBaseSpeed(SRPGApp.trData.occupations[row.occupation_id]!.base_speed);
    this.SetBaseHp(row.hp);
    this.SetBaseMp(row.mp);
    this.SetActorLv(row.level);
    this.SetDefaultGood(GoodAttr.GOOD_TYPE_ALL);
    this.setHpMp();
  },

  /** Clears the states from a battle, and undoes a promotion for that battle. */
  recoverState(): void {
    Object.assign(this, {
      state_power: 0,
      state_intellegence: 0,
      state_defence: 0,
      state_explosion: 0,
      state_fortune: 0,
      state_speed: 0,
      state_puzzle: 0,
      state_plague: 0,
      state_poison: 0,
      state_palsy: 0,
      state_stun: 0,
      state_blind: 0,
      state_obfuscation: 0,
      state_weaked: 0,
      state_missed: 0,
      action_finished: 0,
      hide: 0,
    } satisfies Partial<HistoryActor>);
    this.setHpMp();
    Object.assign(this, {
      is_leave: 0,
      weaked_num: 0,
      is_used_relive: 0,
      bust_style: 0,
      iTwiceAction: 0,
      iActionNum: -1,
      buff_hate_attack: 0,
      border_on_death: 0,
      actor_only_move: 0,
      good_pursuit_attack_num: 0,
      move_x: 0,
      move_y: 0,
      atriPlus: this.atriPlus.map(() => 0),
      atriPlusPercent: this.atriPlusPercent.map(() => 0),
    } satisfies Partial<HistoryActor>);
    this.clearActorBuff();
    if (!this.isChange) return;
    this.myQuality -= this.addQuality;
    this.myGrandLv -= this.addGrandLv;
    this.occupation_id -= this.addOccID;
    this.isChange = false;
    this.addQuality = this.addGrandLv = this.addOccID = 0;
  },

  /** Adapts the level of a revived friend or enemy to the player's side if a script requires it. */
  InitAbilityForRevive(): void {
    const campaign = SRPGApp.history;
    const bestCount = campaign.var2[ruleVariables.revivedLikeBest]!;
    if (!bestCount || this.relation === Const.ACTOR_RELATION_OWN) return;
    if (SRPGApp.modConst.SPECIAL_CALC_GOOD_LEVEL === 0) campaign.CalcBaseLevel();
    const level = campaign.battleOwn.length
      ? campaign.getBaseLevel(Math.max(bestCount, FEWEST)) +
        campaign.level_add +
        campaign.var2[ruleVariables.revivedLevels]!
      : this.GetActorLv();
    this.SetActorLv(Math.max(1, Math.min(level, campaign.GetMaxEnemyLevel())));
    this.occu_limit = this.GetActorJobGrade();
    this.InitAbility();
    this.SetDefaultGood(GoodAttr.GOOD_TYPE_ALL);
    this.UpdateSkills();
    campaign.LoadBattleActorImage(this.actor_id);
  },
} satisfies ThisType<HistoryActor>;
