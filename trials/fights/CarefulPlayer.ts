/**
 * Somebody who thinks before he orders, in place of the computer on the player's side: he strikes whoever falls by it or is
 * hurt already, uses strategies and medicines, and keeps the wounded out of reach.
 */
import { ObjectManager } from '../../src/state/ObjectManager';
import { Const } from '../../src/tactics/Const';
import { isOnField } from '../../src/tactics/camps';
import { ActionGain } from '../../src/tactics/combat/ActionGain';
import type { ActionSingleGain } from '../../src/tactics/combat/ActionSingleGain';
import { BattleAI } from '../../src/tactics/combat/BattleAI';
import { mostHp } from '../../src/tactics/combat/questions';
import { GoodAttr } from '../../src/tactics/data/GoodAttr';
import type { Point } from '../../src/tactics/data/records';
import { SRPGApp } from '../../src/tactics/SRPGApp';
import type { HistoryActor } from '../../src/tactics/unit/HistoryActor';
import { Sprite_SBattlerMove } from '../../src/tactics/unit/Sprite_SBattlerMove';
import { itemIds } from '../../world/tables/items/ids';

/** Ways in which the story of a battle leads its units. */
const Way = { WAITS: 0, ATTACKS: 1, HOLDS: 2, HUNTS: 3, SEEKS: 4, MARCHES: 6, WATCHES: 7 } as const;

/** How many of his blows an enemy is spared who falls, or who loses all his life but a little. */
const FELLED = 2;
const WOUNDED = 0.6;
/** Points for what else an action does, in points of life. */
const CONFUSES = 20;
/** Of the blows that may follow on a tile, and once more when he would fall there. */
const CARE = 0.3;
/** More of them seldom find a place to strike from. */
const AT_ONCE = 6;
const FALLS = 60;
const LEADER_FALLS = 200;
/** For each tile that is left to the aim of the battle, or to the nearest enemy. */
const WAY_LEFT: Readonly<Record<number, number>> = { [Way.SEEKS]: 8, [Way.MARCHES]: 30, [Way.WAITS]: 20 };
/** Once the battle has begun to end, he can't wait for them any longer. */
const GOES_ON = { first: 2, last: 10 };
/** Of an enemy who is about to reach what he has come for. */
const ARRIVES = 80;
const MANA = 0.3;
/** Life that a ground gives back, in percent. */
const RESTS: Readonly<Record<number, number>> = { 18: 20, 19: 20, 20: 25, 21: 16, 22: 20 };

const MEDICINES = [itemIds.woundSalve];

const distance = (a: Point, b: Point) => Math.abs(a.x - b.x) + Math.abs(a.y - b.y);
const reachOf = (unit: HistoryActor): number =>
  Math.max(
    1,
    ...(SRPGApp.trData.hitArea[unit.getAttackAreaId()]?.pointlist ?? []).map(({ x, y }) => Math.abs(x) + Math.abs(y)),
  );

interface Threat {
  from: HistoryActor;
  reach: number;
  harm: number;
}

export class CarefulPlayer extends BattleAI {
  /** Where those stand who are to hold their ground. */
  private readonly posts = new Map<HistoryActor, Point>();
  /** What a blow of each enemy would take from the unit at hand. */
  private readonly harms = new Map<HistoryActor, number>();

  override GenerateMostGain(): void {
    const unit = this.curActor!;
    if (unit.relation !== Const.ACTOR_RELATION_OWN) return super.GenerateMostGain();
    if (unit.ai_type === Way.HOLDS) {
      // The computer would stand still; a player goes where he likes.
      unit.ai_type = Way.WAITS;
      this.GenerateMoveList(unit);
    }
    if (!this.posts.has(unit)) this.posts.set(unit, { x: unit.x, y: unit.y });
    const threats = this.threatsTo(unit);
    let best = { action: new ActionGain(), worth: Number.NEGATIVE_INFINITY };
    (Sprite_SBattlerMove.moveList ?? []).forEach(({ point }, index) => {
      const ground = this.worthOfGround(unit, point, threats);
      for (const action of this.actionsFrom(unit, point, index)) {
        const worth = ground + this.worthOfAction(action);
        if (worth > best.worth) best = { action: Object.assign(action, { moveIndex: index }), worth };
      }
    });
    this.gainList = [];
    this.mostGain = best.action;
    const { good } = best.action;
    if (good) ObjectManager.$gameParty._items[good.good_id]! -= 1;
  }

  private threatsTo(unit: HistoryActor): Threat[] {
    return SRPGApp.history.battleEnemy
      .filter((enemy) => isOnField(enemy) && enemy.ai_type !== Way.WATCHES)
      .map((from): Threat => {
        const { base_speed } = SRPGApp.trData.occupations[from.occupation_id]!;
        const steps = from.ai_type === Way.HOLDS ? 0 : base_speed;
        const harm = this.GetAttackGain(from.x, from.y, unit.x, unit.y, from, false).total_hp_hurt;
        this.harms.set(from, harm);
        return { from, reach: steps + reachOf(from), harm };
      })
      .sort((a, b) => b.harm - a.harm);
  }

  private worthOfGround(unit: HistoryActor, point: Point, threats: readonly Threat[]): number {
    const health = unit.GetCurHp();
    const missing = mostHp(unit) - health;
    const near = threats.filter(({ from, reach }) => distance(from, point) <= reach);
    const harm = near.slice(0, AT_ONCE).reduce((sum, one) => sum + one.harm, 0);
    const isLeader = unit.actor_id === SRPGApp.history.own_skipper_index;
    const falls = harm >= health ? (isLeader ? LEADER_FALLS : FALLS) : 0;
    const rest = Math.min(missing, ((RESTS[SRPGApp.history.getLandId(point.x, point.y)] ?? 0) * mostHp(unit)) / 100);
    const share = health / mostHp(unit);
    return rest - harm * CARE * (2 - share) - falls * (1 - share / 2) - this.wayLeft(unit, point);
  }
  private wayLeft(unit: HistoryActor, point: Point): number {
    const { ai_type, dest_x: x, dest_y: y } = unit;
    const toAim = WAY_LEFT[ai_type];
    if (toAim) return toAim * distance(point, ai_type === Way.WAITS ? this.posts.get(unit)! : { x, y });
    const enemies = SRPGApp.history.battleEnemy.filter(isOnField);
    const { history } = SRPGApp;
    const price = GOES_ON.first + (GOES_ON.last * history.GetCurRound()) / history.GetMaxRound();
    return enemies.length ? price * Math.min(...enemies.map((enemy) => distance(point, enemy))) : 0;
  }

  /** Everything that the player could order from there, and only to stand. */
  private actionsFrom(unit: HistoryActor, point: Point, index: number): ActionGain[] {
    const stands = Object.assign(new ActionGain(), { point: { ...point } });
    this.gainList = [];
    this.GenerateAttackGainList(index);
    const actions = [stands, ...this.gainList];
    if (unit.state_stun) return actions;
    for (const skill of SRPGApp.trData.skills) {
      const isKnown = unit.skill_level[skill.skill_id] && unit.GetCurMp() >= skill.costFor(unit);
      if (!isKnown || !skill.BeingAbleToCastSpells(unit)) continue;
      this.GenerateSkillGainList(skill, index);
      actions.push(...this.gainList);
    }
    for (const id of MEDICINES) {
      if (!ObjectManager.$gameParty._items[id]) continue;
      this.GenerateGoodGainList(
        GoodAttr.ConvertMapGoodsDataToZQObject(ObjectManager.$gameParty.items().find((row) => row.id === id)!),
        index,
      );
      actions.push(...this.gainList);
    }
    return actions;
  }

  private worthOfAction(action: ActionGain): number {
    if (!action.gains.length) return 0;
    const worth = action.gains.reduce((sum, gain) => sum + this.worthOfGain(gain), 0) - action.need_mp * MANA;
    const [{ oppo_actor: target, gain_hp }] = action.gains as [ActionSingleGain];
    const isAnswered = action.need_back && target!.GetCurHp() + gain_hp > 0;
    return isAnswered ? worth - (this.answerTo(action)?.total_hp_hurt ?? 0) / 2 : worth;
  }
  /** How far an enemy still has to go to what would lose the battle. */
  private wayOf({ x, y, ai_type, oppo_actor_id, dest_x, dest_y }: HistoryActor): number {
    const { history } = SRPGApp;
    if (ai_type === Way.SEEKS || ai_type === Way.MARCHES) return distance({ x, y }, { x: dest_x, y: dest_y });
    const leader = oppo_actor_id === history.own_skipper_index && history.FindBattleActor(oppo_actor_id);
    return ai_type === Way.HUNTS && leader ? distance({ x, y }, leader) : Number.POSITIVE_INFINITY;
  }
  private worthOfGain(gain: ActionSingleGain): number {
    const target = gain.oppo_actor!;
    if (gain.land_strict || gain.air_strict) return 0;
    const [health, most] = [target.GetCurHp(), mostHp(target)];
    if (target.relation !== Const.ACTOR_RELATION_ENEMY) {
      const healed = Math.min(gain.gain_hp, most - health);
      return healed * (health < most / 2 ? 1.2 : 0.5);
    }
    const hurt = Math.min(-gain.gain_hp, health);
    const ill = gain.state_puzzle < 0 || gain.state_obfuscation < 0 ? (CONFUSES * gain.state_probability) / 100 : 0;
    const isLeader = target.actor_id === SRPGApp.history.enemy_skipper_index ? 1.3 : 1;
    const spared = hurt >= health ? FELLED : (WOUNDED * (most - health + hurt)) / most;
    const falls = spared * (this.harms.get(target) ?? 0);
    const arrives = ARRIVES / (1 + this.wayOf(target));
    return ((hurt + falls) * isLeader + (arrives * hurt) / health) * (gain.probability / 100) + ill;
  }
}
