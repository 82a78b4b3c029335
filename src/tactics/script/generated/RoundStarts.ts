/**
 * What happens at the start of a side's turn: ailments end, units heal or suffer from poison, and healers treat their
 * neighbours.
 */
import { NO_EFFECT } from '../../../state/ids';
import { Const } from '../../Const';
import { alliesOf, isEnemy, isOnField } from '../../camps';
import { ABILITIES } from '../../combat/outcome/marks';
import { happens, mostHp, mostMp } from '../../combat/questions';
import { EffectType } from '../../data/effectIds';
import type { Seid } from '../../data/records';
import { SRPGApp } from '../../SRPGApp';
import { BuffKind, EffectSlot } from '../../unit/codes';
import type { HistoryActor } from '../../unit/HistoryActor';
import { Sprite_SBattlerMove } from '../../unit/Sprite_SBattlerMove';
import { Script09_09_DelaySet } from '../flow/Script09_09_DelaySet';
import { Script22_16_CommonInfo } from '../talk/Script22_16_CommonInfo';
import { experienceLeft, withoutBonus } from './GearChanges';
import type { ScriptGenerater } from './ScriptGenerater';

const { UNNORMAL_STATE_CLEAR: CLEAR, UNNORMAL_STATE_POISON: POISON } = Const;

/** Ailments in the order in which they can end: field, bit, row in the table of durations, and counter. */
const AILMENTS = [
  ['state_obfuscation', Const.UNNORMAL_STATE_OBFUSCATION, BuffKind.ACTOR_BUFF_OBFUSCATION, 19],
  ['state_blind', Const.UNNORMAL_STATE_BLIND, BuffKind.ACTOR_BUFF_BLIND, 18],
  ['state_puzzle', Const.UNNORMAL_STATE_PUZZLE, BuffKind.ACTOR_BUFF_PUZZLE, 14],
  ['state_poison', POISON, BuffKind.ACTOR_BUFF_POISON, 15],
  ['state_palsy', Const.UNNORMAL_STATE_PALSY, BuffKind.ACTOR_BUFF_PALSY, 16],
  ['state_stun', Const.UNNORMAL_STATE_STUN, BuffKind.ACTOR_BUFF_STUN, 17],
] as const;

/** Row and counter for each lowered ability. The next list contains those for raised abilities. */
const LOWERED = [
  [BuffKind.ACTOR_BUFF_POWER_DOWN, 12],
  [BuffKind.ACTOR_BUFF_INTELLEGENCE_DOWN, 1],
  [BuffKind.ACTOR_BUFF_DEFENCE_DOWN, 2],
  [BuffKind.ACTOR_BUFF_EXPLOSION_DOWN, 3],
  [BuffKind.ACTOR_BUFF_FORTUNE_DOWN, 4],
  [BuffKind.ACTOR_BUFF_SPEED_DOWN, 5],
] as const;
const RAISED = [
  [BuffKind.ACTOR_BUFF_POWER_UP, 6],
  [BuffKind.ACTOR_BUFF_INTELLEGENCE_UP, 7],
  [BuffKind.ACTOR_BUFF_DEFENCE_UP, 8],
  [BuffKind.ACTOR_BUFF_EXPLOSION_UP, 9],
  [BuffKind.ACTOR_BUFF_FORTUNE_UP, 10],
  [BuffKind.ACTOR_BUFF_SPEED_UP, 11],
] as const;
const WEAKNESS = 13;
const EACH_ROUND = [
  'good_add_power_round',
  'good_add_intellegence_round',
  'good_add_defence_round',
  'good_add_explosion_round',
  'good_add_fortune_round',
  'good_add_speed_round',
] as const;

/** Minimum duration of a changed ability, in rounds. */
const LASTS = 3;
/** Minimum and maximum chance that a state ends, in percent. */
const RAREST = 5;
const SUREST = 50;
const BRINK = 3;
/** Row of the buff whose picture is used for poison. */
const POISON_BUFF = 31;

/** Tiles around a healer, in the order in which he treats them. */
const AROUND = [
  [-1, -1],
  [0, -1],
  [-1, 0],
  [-1, 1],
  [1, -1],
  [0, 1],
  [1, 0],
  [1, 1],
] as const;
const HEALS = 5;

const everybody = () => {
  const { battleEnemy, battleFriend, battleOwn } = SRPGApp.history;
  return [...battleEnemy, ...battleOwn, ...battleFriend].filter(isOnField);
};
/** Units whose turn begins: the player's side and its friends, or the enemies. */
const sidesOf = (relation: number) => {
  const { battleEnemy, battleFriend, battleOwn } = SRPGApp.history;
  return (relation === Const.ACTOR_RELATION_OWN ? [...battleOwn, ...battleFriend] : battleEnemy).filter(isOnField);
};

function groundEffects({ x, y }: HistoryActor): Seid[] {
  const { seid, seid_num } = SRPGApp.history.getLandAttr(x, y);
  return seid.slice(0, seid_num).flatMap((id) => (id && id !== NO_EFFECT ? (SRPGApp.trData.Init_seid[id] ?? []) : []));
}

/** Chances that an ailment ends and that an advantage ends. They depend on the unit's fortune. */
function chancesOf(unit: HistoryActor): { toCure: number; toFade: number } {
  const fortune = ((100 + 30 * unit.state_fortune) * (unit.GetCurFortune() + unit.GetGoodsAddFortune())) / 500;
  const limited = (chance: number) => Math.min(Math.max(chance, RAREST), SUREST);
  return { toCure: limited(fortune), toFade: limited(30 - fortune) };
}

/** Counts another round of a state, and decides at random whether it ends. */
function isOver(unit: HistoryActor, counter: number, row: number, chance: number, minimum: number): boolean {
  unit.Actor_Buff_Duration_Round[counter]! += 1;
  const { recover_probability = -1, duration_round = minimum } = SRPGApp.trData.buff[row] ?? {};
  const hasEnded = happens(recover_probability === -1 ? chance : recover_probability);
  return hasEnded && unit.Actor_Buff_Duration_Round[counter]! >= duration_round;
}

/** Percentage of health or mana that allies restore on the unit's tile. */
function spreadTo(unit: HistoryActor, kind: number): number {
  return alliesOf(unit).reduce((sum, ally) => sum + ally.getTotalRangeEffect(kind, true, unit.x, unit.y), 0);
}

export const RoundStarts = {
  GenerateScriptListActorState(relation: number, _history?: unknown): void {
    const { history } = SRPGApp;
    this.cur_list = [];
    for (const unit of sidesOf(relation)) this.ChangeActorState(unit);
    if (relation !== Const.ACTOR_RELATION_OWN) endControl();
    const others =
      relation === Const.ACTOR_RELATION_OWN ? history.battleEnemy : [...history.battleOwn, ...history.battleFriend];
    for (const unit of others.filter(isOnField)) unit.buff_hate_attack = unit.actor_only_move = 0;
  },

  ChangeActorState(unit: HistoryActor): void {
    const { toCure, toFade } = chancesOf(unit);
    unit.RoundStartUpdataBuff();
    if (unit.isHaveSeidFromType(EffectType.CLEANSES)) unit.clearActorDeBuff();
    this.feelAuras(unit);
    if (unit.border_on_death >= BRINK) {
      unit.border_on_death = 0;
      this.change(unit, unit.GetCurHp());
    } else if (unit.border_on_death) unit.border_on_death += 1;
    this.EstimateBuff_RoundNum(unit);
    unit.good_pursuit_attack_num = 0;
    const isCured =
      !!unit.good_recover_state || groundEffects(unit).some(({ type }) => type === EffectType.ROUND_CURES);
    this.recover(unit, toCure, isCured);
    this.fade(unit, toFade);
    EACH_ROUND.forEach((field, ability) => {
      if (unit[field]) this.step(unit, ability, Const.ACTOR_ABILITY_UP);
    });
    this.healBySide(unit);
    this.suffer(unit);
    this.gain(unit);
    this.grow(unit);
  },

  /** Resets the counters of states that have ended. In a new battle all counters start at 0. */
  EstimateBuff_RoundNum(unit: HistoryActor): void {
    const battle = SRPGApp.history.game_scene + 1;
    const rounds = unit.Actor_Buff_Duration_Round;
    if (rounds[0] !== battle) {
      unit.Actor_Buff_Duration_Round = [battle, ...new Array(Const.BUFF_DURATION_ROUND_SIZE - 1).fill(0)];
      return;
    }
    ABILITIES.forEach((field, ability) => {
      if (!unit[field]) rounds[LOWERED[ability]![1]] = rounds[RAISED[ability]![1]] = 0;
    });
    for (const [field, , , counter] of AILMENTS) if (!unit[field]) rounds[counter] = 0;
    if (!unit.state_weaked) rounds[WEAKNESS] = 0;
  },

  // ---------------------------------------------------------------- states that end

  feelAuras(unit: HistoryActor): void {
    for (const holder of everybody()) {
      for (const [ability = 0, step = 0, camp, area = 0] of holder.getSpecialEffectFromType(EffectType.SPREADS_STEPS)) {
        const isMeant = camp === (isEnemy(holder) === isEnemy(unit) ? 1 : 2);
        if (isMeant && SRPGApp.trData.canRangeEffect(area - 1, holder.x, holder.y, unit.x, unit.y))
          this.step(unit, ability, step);
      }
    }
  },
  recover(unit: HistoryActor, chance: number, isCured: boolean): void {
    const rounds = unit.Actor_Buff_Duration_Round;
    for (const [field, bit, row, counter] of AILMENTS) {
      if (!unit[field] || (bit === POISON && unit.border_on_death)) continue;
      if (!isOver(unit, counter, row, chance, -1) && !isCured) continue;
      rounds[counter] = 0;
      this.afflict(unit, bit | CLEAR);
      if (bit === POISON) unit.state_poison = 0;
    }
    LOWERED.forEach(([row, counter], ability) => {
      if (unit[ABILITIES[ability]!] >= 0 || !(isOver(unit, counter, row, chance, LASTS) || isCured)) return;
      rounds[counter] = 0;
      this.step(unit, ability, Const.ACTOR_ABILITY_UP);
    });
  },
  fade(unit: HistoryActor, chance: number): void {
    const rounds = unit.Actor_Buff_Duration_Round;
    RAISED.forEach(([row, counter], ability) => {
      if (unit[ABILITIES[ability]!] <= 0 || !isOver(unit, counter, row, chance, LASTS)) return;
      rounds[counter] = 0;
      this.step(unit, ability, Const.ACTOR_ABILITY_DOWN);
    });
    if (unit.state_weaked > 0 && isOver(unit, WEAKNESS, BuffKind.ACTOR_BUFF_WEAK, chance, LASTS))
      unit.state_weaked = unit.weaked_num = rounds[WEAKNESS] = 0;
  },

  // ---------------------------------------------------------------- health

  /** Ends the state near death when the unit's health changes. */
  leaveBrink(unit: HistoryActor, hp: number): void {
    if (!unit.border_on_death || !hp) return;
    unit.border_on_death = 0;
    this.afflict(unit, POISON | CLEAR);
  },
  healBySide(unit: HistoryActor): void {
    const healing = (maximum: number, current: number, kind: number) =>
      Math.min((maximum * spreadTo(unit, kind)) / 100, maximum - current);
    const hp = healing(mostHp(unit), unit.GetCurHp(), Const.ACTOR_BATTLE_HPUP);
    const mp = healing(mostMp(unit), unit.GetCurMp(), Const.ACTOR_BATTLE_MPUP);
    this.leaveBrink(unit, hp);
    this.change(unit, -hp, -mp);
  },
  /** Removes a tenth of the health if the unit has poison, the plague or both. This can't kill it. */
  suffer(unit: HistoryActor): void {
    if (unit.border_on_death || (!unit.state_poison && !unit.state_plague)) return;
    const picture = unit.state_poison ? SRPGApp.trData.m_mDataBuff[POISON_BUFF]?.strAnima1 : '';
    if (picture) {
      unit.buffAnimal = picture;
      SRPGApp.history.CenterActor(unit);
      this.add(new Script09_09_DelaySet(30));
      this.pose(unit, Const.ACTOR_STATE_BUFF_ADD);
      this.add(new Script09_09_DelaySet(10));
    }
    const loss = Math.min(mostHp(unit) / 10, unit.GetCurHp() - 1);
    if (loss) this.change(unit, loss).isPoison = !!unit.state_poison;
  },
  gain(unit: HistoryActor): void {
    const [health, mana] = [mostHp(unit), mostMp(unit)];
    let hp = (health * unit.good_recover_hp_round) / 100;
    let mp = (mana * unit.good_recover_mp_round) / 100 + Math.max(unit.good_effects[EffectSlot.MANA_EACH_ROUND]!, 0);
    for (const {
      type,
      special_effe: [percent = 0],
    } of groundEffects(unit)) {
      if (type === EffectType.ROUND_HEALS) hp += (health * percent) / 100;
      if (type === EffectType.ROUND_GIVES_MANA) mp += (mana * percent) / 100;
    }
    for (const [kind, percent = 0, flat = 0] of unit.getSpecialEffectFromType(EffectType.RECOVERS)) {
      if (kind === 1) hp += (health * percent) / 100 + flat;
      if (kind === 2) mp += (mana * percent) / 100 + flat;
    }
    hp = Math.min(hp, health - unit.GetCurHp());
    mp = Math.min(mp, mana - unit.GetCurMp());
    const exp = unit.good_get_exp_round;
    const [weapon, coat] = withoutBonus(unit, () =>
      (
        [
          [unit.weapon, unit.good_get_weapon_exp_round],
          [unit.coat, unit.good_get_coat_exp_round],
        ] as const
      ).map(([piece, learnt]) => (piece.getGoodAttr() ? Math.min(learnt, experienceLeft(piece)) : 0)),
    ) as [number, number];
    this.leaveBrink(unit, hp);
    const isLoss = !!SRPGApp.modConst.BRAVOK2_AI && (hp < 0 || mp < 0);
    if (isLoss || [hp, mp, exp, weapon, coat].some((amount) => amount > 0))
      this.change(unit, -hp, -mp, exp, weapon, coat);
    this.catchUp(unit.weapon, unit, weapon);
    this.catchUp(unit.coat, unit, coat);
  },
  /** Lets a unit consume goods to become stronger, if it has an effect for that. */
  grow(unit: HistoryActor): void {
    const { history, modConst } = SRPGApp;
    const good = unit.good_effects[EffectSlot.POWER_GOODS]!;
    const goodIndex = good - modConst.NEW_NONE_CONSUME_GOODS_NUM;
    if (!good || unit.relation !== Const.ACTOR_RELATION_OWN || !((history.consume_goods[goodIndex] ?? 0) > 0)) return;
    const points = modConst.IS_HALF_BASEABILITY || modConst.IS_REAL_ADD_ABILITY === 1 ? 1 : 2;
    Sprite_SBattlerMove.SetGoodImage(good);
    this.pose(unit, Const.ACTOR_STATE_GOOD_GIVE);
    this.pose(unit, Const.ACTOR_STATE_GOOD_ACCEPT);
    this.add(new Script22_16_CommonInfo(SRPGApp.LL('swulishangshengd')));
    unit.SetBasepower(-1, points);
    unit.SetCurpower(-1, points);
    unit.state_power = 1;
    history.consume_goods[goodIndex]! -= 1;
  },

  // ---------------------------------------------------------------- healers

  GenerateScriptListSpecialOccuActorState(relation: number, _history?: unknown): void {
    this.cur_list = [];
    for (const unit of sidesOf(relation))
      if (unit.good_effects[EffectSlot.HEALS_ALL] === 1) this.ChangeSpecialOccuActorState(unit);
  },
  ChangeSpecialOccuActorState(healer: HistoryActor): void {
    for (const [right, down] of AROUND) {
      const neighbour = SRPGApp.history.FindOwnActorPosition(healer, healer.x + right, healer.y + down);
      if (neighbour) this.recoverUnnormalState(healer, neighbour);
    }
    this.recoverUnnormalState(healer, healer);
  },
  recoverUnnormalState(healer: HistoryActor, unit: HistoryActor): void {
    for (const [field, bit] of AILMENTS) {
      if (!unit[field]) continue;
      this.pose(healer, Const.ACTOR_STATE_ROUND_QUICK);
      this.afflict(unit, bit | CLEAR);
    }
    this.pose(healer, Const.ACTOR_STATE_ROUND_QUICK);
    this.change(unit, -Math.min(unit.GetBaseHp() / HEALS, mostHp(unit) - unit.GetCurHp()));
  },
} satisfies ThisType<ScriptGenerater>;

/** Returns units to their side that were forced to fight for the other side for some rounds. */
function endControl(): void {
  for (const unit of [...SRPGApp.history.battleOwn].filter(isOnField)) {
    if (unit.controlled_by_enemy && ++unit.controlled_by_enemy_round >= unit.controlled_by_enemy)
      unit.delete_controlled_by_enemy();
    if (unit.controlled_by_friend && ++unit.controlled_by_friend_round >= unit.controlled_by_friend)
      unit.delete_controlled_by_friend();
  }
}
