/**
 * The result of an attack, a skill or goods from one tile on another, and the list of actions offered to the player.
 */
import { services } from '../../../services';
import { alliesOf, isOnField, opponentsOf } from '../../camps';
import { effectCase } from '../../data/effectIds';
import type { GoodAttr } from '../../data/GoodAttr';
import { isThrown } from '../../data/goodUses';
import type { HitType, Point } from '../../data/records';
import type { SkillAttr } from '../../data/SkillAttr';
import { DEADLY, SkillEffect, SkillTarget } from '../../data/skillCodes';
import { SRPGApp } from '../../SRPGApp';
import { EffectSlot, EVERYWHERE } from '../../unit/codes';
import type { HistoryActor } from '../../unit/HistoryActor';
import { Sprite_SBattlerMove } from '../../unit/Sprite_SBattlerMove';
import { ActionGain } from '../ActionGain';
import { ActionSingleGain } from '../ActionSingleGain';
import type { BattleAI } from '../BattleAI';
import { CalcAttackSingleGain } from '../outcome/attackOutcome';
import { CalcGoodSingleGain } from '../outcome/goodOutcome';
import { CalcSkillSingleGain } from '../outcome/skillOutcome';
import { isOnMap } from '../questions';
import { ATTACK_LINES, lineFrom, SKILL_LINES, tilesAround } from '../shapes';

/** Length of an area that covers all units outside the fog at once. A skill with this area needs no target. */
export const AT_ONCE = -5;
const FOR_ALL = 25;

/** Skills of lower types work only on certain grounds. */
const GROUND_KINDS = 4;

/** Share of the damage for the other units in the area of a blow. `PALUVE_AI` is an edition (see `ModConst`). */
const IN_AREA = 0.8;
const IN_AREA_OF_PALUVE = 0.6;
/** Share of the damage for the units beside the targets of a penetrating blow. */
const BESIDE_TARGET = 0.6;
/** Value of `land_strict` where the ground, or somebody who stands there, doesn't let an action happen. */
const FORBIDDEN = 1;
const NEIGHBOURS = [
  [1, 0],
  [-1, 0],
  [0, -1],
  [0, 1],
] as const;

const actionFrom = (cur_x: number, cur_y: number, x: number, y: number): ActionGain =>
  Object.assign(new ActionGain(), { point: { x: cur_x, y: cur_y }, hitPoint: { x, y } });

function countKill(total: ActionGain, { oppo_actor, gain_hp }: ActionSingleGain): void {
  if (-gain_hp >= oppo_actor!.GetCurHp()) total.actor_kill += 1;
}
/** Reduces damage to a share. Damage of 1 stays, because it is already the minimum. */
function reduceToPart(gain: ActionSingleGain, part: number): void {
  if (Math.abs(gain.gain_hp) === 1) return;
  gain.gain_hp *= part;
  gain.gain_mp *= part;
}

const pathPoint = (index: number): Point | undefined => Sprite_SBattlerMove.moveList?.[index]?.point;
const areaOf = (index: number): HitType => SRPGApp.trData.hitArea[index] ?? { pointlist: [], length: 0 };
export const canBeSeen = (unit: HistoryActor | null): unit is HistoryActor => !!unit && !unit.good_invisible;

/** Tells whether the target would make a counterattack on an attacker who stands on this tile. */
export function drawsAnswer(attacker: HistoryActor, target: HistoryActor, { x, y }: Point): number {
  const isHelpless = target.state_puzzle || target.state_blind || target.state_obfuscation;
  if (isHelpless || attacker.good_hit_no_back === 100 || target.GetCurHp() <= 0) return 0;
  return target.inAttackArea(x, y);
}

export const PossibleActions = {
  // -------------------------------------------------------------- attacks

  GetAttackGain(
    cur_x: number,
    cur_y: number,
    x: number,
    y: number,
    cur_Actor: HistoryActor | null = null,
    isVisible = true,
  ): ActionGain {
    const attacker = cur_Actor ?? this.curActor!;
    const total = actionFrom(cur_x, cur_y, x, y);
    const area = SRPGApp.trData.effectArea[attacker.good_hit_area] ?? { pointlist: [], length: 0 };
    const strike = ({ x: tileX, y: tileY }: Point): ActionSingleGain | null => {
      const target = isOnMap(tileX, tileY) ? SRPGApp.history.FindOppoActorPosition(attacker, tileX, tileY) : null;
      const gain = target && CalcAttackSingleGain(attacker, target, total, isVisible);
      if (gain) countKill(total, gain);
      return gain;
    };
    // An area is either a set of tiles or a line, whose length is negative. So only one of the two loops finds tiles.
    for (const tile of tilesAround(area, x, y)) {
      const gain = strike(tile);
      if (!gain) continue;
      gain.oppo_actor!.is_aim = true;
      if (total.gains.length) reduceToPart(gain, SRPGApp.modConst.PALUVE_AI ? IN_AREA_OF_PALUVE : IN_AREA);
      else total.cur_hp_hurt = -gain.gain_hp;
      total.UPATE_TOTAL_HP_HURT(gain);
    }
    if (attacker.good_effects[EffectSlot.ANNIHILATION_PENETRATE]) this.TotalAnnihilation(attacker, total, isVisible);
    lineFrom(total.point, total.hitPoint, ATTACK_LINES[area.length] ?? 0).forEach((tile, index) => {
      const gain = strike(tile);
      if (!gain) return;
      if (index === 0) total.cur_hp_hurt = -gain.gain_hp;
      total.UPATE_TOTAL_HP_HURT(gain);
    });
    return total;
  },

  /** Adds the units beside the targets if the attacker can reach them. */
  TotalAnnihilation(attacker: HistoryActor, total: ActionGain, isVisible: boolean): void {
    for (const { oppo_actor } of [...total.gains]) {
      for (const [right, down] of NEIGHBOURS) {
        const x = oppo_actor!.x + right;
        const y = oppo_actor!.y + down;
        const isNear = Math.abs(x - attacker.x) < 2 && Math.abs(y - attacker.y) < 2;
        const neighbour = isNear && isOnMap(x, y) ? SRPGApp.history.FindOwnActorPosition(oppo_actor!, x, y) : null;
        if (!neighbour || total.gains.some((gain) => gain.oppo_actor!.actor_id === neighbour.actor_id)) continue;
        const gain = CalcAttackSingleGain(attacker, neighbour, total, isVisible);
        countKill(total, gain);
        reduceToPart(gain, BESIDE_TARGET);
        total.UPATE_TOTAL_HP_HURT(gain);
      }
    }
  },

  // -------------------------------------------------------------- skills

  GetSkillGain(skill: SkillAttr, cur_x: number, cur_y: number, x: number, y: number): ActionGain {
    const total = Object.assign(actionFrom(cur_x, cur_y, x, y), { skill, moveIndex: -1 });
    if (effectCase(skill.seid) === SkillEffect.AT_RANDOM) {
      this.GetRandomSkillGain(total, skill, skill.seid_mark_num, x, y);
      return total;
    }
    const area = SRPGApp.trData.effectArea[skill.effect_region_type] ?? { pointlist: [], length: 0 };
    const line = SKILL_LINES[area.length];
    const tiles = line ? lineFrom(total.point, total.hitPoint, line) : [...tilesAround(area, x, y)];
    tiles.forEach((tile, index) => {
      if (!isOnMap(tile.x, tile.y)) return;
      if (skill.skill_object === SkillTarget.TILES) this.useOnTile(total, skill, tile, index);
      else if (skill.skill_object === SkillTarget.MOVES_THERE && !line) this.moveTo(total, skill, tile);
      else {
        const unit = targetOn(this.curActor!, skill, tile);
        if (unit) this.useOnUnit(total, skill, unit, index);
      }
    });
    return total;
  },

  /** Adds the result of a skill for one unit. `indexInArea` is 0 for the main target, and -1 if there is no area. */
  useOnUnit(total: ActionGain, skill: SkillAttr, unit: HistoryActor, indexInArea: number): void {
    const gain = this.worksOn(skill, unit)
      ? CalcSkillSingleGain(this.curActor!, unit, skill, total)
      : Object.assign(new ActionSingleGain(), { oppo_actor: unit, land_strict: FORBIDDEN });
    countKill(total, gain);
    finish(total, skill, gain, indexInArea);
  },
  worksOn({ skill_type }: SkillAttr, { x, y }: HistoryActor): boolean {
    if (skill_type >= GROUND_KINDS || this.curActor!.good_magic_no_land || this.skill_need_follow) return true;
    return groundAllowsSkill(skill_type, x, y);
  },

  useOnTile(total: ActionGain, skill: SkillAttr, { x, y }: Point, indexInArea: number): void {
    const caster = this.curActor!;
    const { history } = SRPGApp;
    const kind = effectCase(skill.seid);
    const occupant = history.FindOppoActorPosition(caster, x, y) ?? history.FindOwnActorPosition(caster, x, y);
    const brings = kind === SkillEffect.BRINGS || kind === SkillEffect.REVIVES;
    // Skills that bring or revive somebody have his number, counted from 1, in place of a strength.
    const subject = brings ? history.FindActor(skill.hurt_num - 1) : caster;
    if (occupant || !subject) {
      const gain = Object.assign(new ActionSingleGain(), { oppo_actor: occupant ?? caster, land_strict: FORBIDDEN });
      return finish(total, skill, gain, indexInArea);
    }
    const gain = CalcSkillSingleGain(caster, subject, skill, total);
    if (kind === SkillEffect.BARRIER) {
      const isForbidden = skill.skill_type < GROUND_KINDS && !groundAllowsSkill(skill.skill_type, x, y);
      Object.assign(gain, { barrier_px: x, barrier_py: y, land_strict: isForbidden ? FORBIDDEN : 0 });
    } else if (kind === SkillEffect.REVIVES) Object.assign(gain, { actor_revive_px: x, actor_revive_py: y });
    else Object.assign(gain, { actor_relive_px: x, actor_relive_py: y });
    finish(total, skill, gain, indexInArea);
  },
  moveTo(total: ActionGain, skill: SkillAttr, { x, y }: Point): void {
    const caster = this.curActor!;
    const gain = CalcSkillSingleGain(caster, caster, skill, total);
    const isFree = !SRPGApp.history.FindActorPosition(x, y) && !!caster.MapisMoveable(x, y);
    total.gains.push(Object.assign(gain, { land_strict: isFree ? 0 : FORBIDDEN, cur_point: { x, y } }));
  },

  /** The result of a skill that affects a whole side at once, or only the caster. */
  useOnAll(skill: SkillAttr, point: Point, isMeant: (unit: HistoryActor) => boolean): ActionGain {
    const caster = this.curActor!;
    const total = Object.assign(new ActionGain(), { skill, point: { ...point } });
    if (skill.skill_object !== SkillTarget.OPPONENTS && skill.skill_type !== FOR_ALL)
      total.UPATE_TOTAL_HP_HURT(CalcSkillSingleGain(caster, caster, skill, total));
    else for (const unit of targetsOf(caster, skill)) if (isMeant(unit)) this.useOnUnit(total, skill, unit, -1);
    return total;
  },

  // -------------------------------------------------------------- actions offered to the player

  GenerateAttackGainList(index: number): void {
    const from = pathPoint(index);
    const attacker = this.curActor!;
    if (!from) return;
    for (const { x, y } of tilesAround(areaOf(attacker.getAttackAreaId()), from.x, from.y)) {
      const target = SRPGApp.history.FindOppoActorPosition(attacker, x, y);
      if (!canBeSeen(target)) continue;
      const gain = this.GetAttackGain(from.x, from.y, x, y);
      gain.moveIndex = index;
      gain.need_back = drawsAnswer(attacker, target, from);
      this.gainList.push(gain);
    }
  },

  GenerateSkillGainList(skill: SkillAttr, index: number): void {
    this.ClearGainList();
    const from = pathPoint(index);
    const caster = this.curActor!;
    if (!from) return;
    const area = areaOf(skill.use_region);
    const offer = (x: number, y: number) => this.gainList.push(this.GetSkillGain(skill, from.x, from.y, x, y));
    const isForTiles = skill.skill_object === SkillTarget.TILES || skill.skill_object === SkillTarget.MOVES_THERE;
    if (area.length === AT_ONCE)
      this.gainList.push(this.useOnAll(skill, from, (unit) => isOnField(unit) && !isInFog(unit)));
    else if (area.length === EVERYWHERE && !isForTiles) {
      for (const unit of targetsOf(caster, skill))
        if (isOnField(unit) && canBeSeen(unit) && !isInFog(unit)) offer(unit.x, unit.y);
    } else if (area.length >= 0) {
      for (const tile of tilesAround(area, from.x, from.y)) {
        const unit = targetOn(caster, skill, tile);
        if (isForTiles || (unit && (skill.skill_object !== SkillTarget.OPPONENTS || canBeSeen(unit))))
          offer(tile.x, tile.y);
      }
      if (skill.skill_object !== SkillTarget.OPPONENTS) offer(from.x, from.y);
    }
  },

  /** Lists the targets of goods for the player. The unit that uses them comes last. */
  GenerateGoodGainList(good: GoodAttr, index: number): void {
    this.ClearGainList();
    const from = pathPoint(index);
    const user = this.curActor!;
    if (!from) return;
    const isHarmful = isThrown(good);
    const areaForFriends = (SRPGApp.modConst.MODIFY_GOODS_EFFECT && good.super_seid[0]) || user.getGoodHitArea();
    const area = areaOf(isHarmful ? good.up_ex : areaForFriends);
    const offer = (unit: HistoryActor, x: number, y: number) => {
      const total = Object.assign(actionFrom(from.x, from.y, x, y), { good });
      total.gains.push(CalcGoodSingleGain(user, unit, good, total));
      this.gainList.push(total);
    };
    for (const { x, y } of tilesAround(area, from.x, from.y)) {
      const unit = isHarmful
        ? SRPGApp.history.FindOppoActorPosition(user, x, y)
        : SRPGApp.history.FindOwnActorPosition(user, x, y);
      if (unit) offer(unit, x, y);
    }
    offer(user, from.x, from.y);
    // Nobody can throw anything at himself, so no hit is announced for him.
    if (isHarmful) Object.assign(user, { hp_gain: 0, mp_gain: 0, cur_probability: -1 });
  },

  ClearGainList(): void {
    this.gainList.length = 0;
    this.mostGain = null;
    services.BattleControler?.ClearGain();
  },
} satisfies ThisType<BattleAI>;

/** The camp on which a skill works. */
const targetsOf = (caster: HistoryActor, { skill_object }: SkillAttr) =>
  skill_object === SkillTarget.OPPONENTS ? opponentsOf(caster) : alliesOf(caster);

const isInFog = ({ x, y }: HistoryActor) => SRPGApp.history.fog_map_array?.[y]?.[x] === 1;
const groundAllowsSkill = (kind: number, x: number, y: number) =>
  SRPGApp.trData.skill_land_info[kind]?.[SRPGApp.history.getLandId(x, y)] !== 0;

/** The unit on a tile that the skill would work on, or null. */
export const targetOn = (caster: HistoryActor, { skill_object }: SkillAttr, { x, y }: Point): HistoryActor | null =>
  skill_object === SkillTarget.OPPONENTS
    ? SRPGApp.history.FindOppoActorPosition(caster, x, y)
    : SRPGApp.history.FindOwnActorPosition(caster, x, y);

function finish(total: ActionGain, { hurt_num }: SkillAttr, gain: ActionSingleGain, index: number): void {
  const isLeader = gain.oppo_actor!.actor_id === SRPGApp.history.enemy_skipper_index;
  if (hurt_num === DEADLY && isLeader) gain.enemy_skipper_strict = 1;
  if (index === 0) total.cur_hp_hurt = -gain.gain_hp;
  total.UPATE_TOTAL_HP_HURT(gain);
}
