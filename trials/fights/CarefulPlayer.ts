/**
 * Plays the own side like a player who thinks: strikes enemies who fall by it or are hurt already, uses skills and
 * medicines, and keeps wounded heroes out of reach.
 */
import { ObjectManager } from '../../src/state/ObjectManager';
import { Const } from '../../src/tactics/Const';
import { isOnField } from '../../src/tactics/camps';
import { ActionGain } from '../../src/tactics/combat/ActionGain';
import type { ActionSingleGain } from '../../src/tactics/combat/ActionSingleGain';
import { BattleAI } from '../../src/tactics/combat/BattleAI';
import { HEALING_GROUND } from '../../src/tactics/combat/codes';
import { mostHp } from '../../src/tactics/combat/questions';
import { GoodAttr } from '../../src/tactics/data/GoodAttr';
import { type Point, stepsBetween } from '../../src/tactics/data/records';
import { SRPGApp } from '../../src/tactics/SRPGApp';
import type { HistoryActor } from '../../src/tactics/unit/HistoryActor';
import { Sprite_SBattlerMove } from '../../src/tactics/unit/Sprite_SBattlerMove';
import { Way } from '../../src/tactics/unit/ways';
import type { Area, Tile } from '../../world/scripts/steps';
import { itemIds } from '../../world/tables/items/ids';
import type { Heard } from './warStory';

/**
 * Worth of a kill: this many of the blows that the enemy would have struck. A wound is worth `WOUNDED` blows, reduced
 * to the share of health that is then missing.
 */
const FELLED = 2;
const WOUNDED = 0.6;
/** Worth of an ailment, in points of health. */
const CONFUSES = 20;
/**
 * Largest number of enemies who count as a danger on one tile. It is rare that more of them find a place to strike
 * from.
 */
const AT_ONCE = 6;
/** Price of a dangerous tile: this part of the expected damage, and a fixed price if the hero would fall there. */
const CARE = 0.3;
const FALLS = 60;
const LEADER_FALLS = 200;
/** Price of each tile that is left on the way to an errand. */
const ERRAND = 60;
/** Price of ground that is about to be struck. */
const SHUNNED = 150;
/** Factor for the dangers of a companion whose fall loses the battle and who follows this unit. */
const CHARGE = 4;
/** Price of each tile that is left to the unit's goal, or between a guard and his post. */
const WAY_LEFT: Readonly<Record<number, number>> = { [Way.SEEKS]: 8, [Way.MARCHES]: 80, [Way.WAITS]: 20 };
/** Price of each tile to the nearest enemy. It rises until the last round, when waiting is no longer possible. */
const GOES_ON = { first: 2, last: 10 };
/** Price of each tile between the unit and the middle of its side, because single heroes fall easily. */
const TOGETHER = 20;
/** Worth of striking an enemy who has nearly reached the goal that would lose the battle. */
const ARRIVES = 80;
const MANA = 0.3;
const HEALS_LEADER = 2;

const MEDICINES = [itemIds.woundSalve];

const aimOf = ({ dest_x: x, dest_y: y }: HistoryActor): Point => ({ x, y });
const middleOf = (units: readonly Point[]): Point => ({
  x: units.reduce((sum, { x }) => sum + x, 0) / units.length,
  y: units.reduce((sum, { y }) => sum + y, 0) / units.length,
});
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

const pointOf = ([x, y]: Tile): Point => ({ x, y });
const isWithin = ({ x, y }: Point, [left, top, right, bottom]: Area) =>
  x >= left && x <= right && y >= top && y <= bottom;

export class CarefulPlayer extends BattleAI {
  /** Tiles on which guards began. */
  private readonly posts = new Map<HistoryActor, Point>();
  /** Middle of the own side; null when only one hero is left. */
  private middle: Point | null = null;
  /** Damage by one blow of each enemy: to the current unit, and to the hero whose fall loses the battle. */
  private harms = new Map<HistoryActor, number>();

  /** The hero who has been sent on the errand; null when it is done. */
  private messenger: HistoryActor | null | undefined;

  constructor(private readonly heard: Heard = {}) {
    super();
  }

  override GenerateMostGain(): void {
    const unit = this.curActor!;
    if (unit.relation !== Const.ACTOR_RELATION_OWN) return super.GenerateMostGain();
    this.send(unit);
    if (!this.posts.has(unit)) this.posts.set(unit, { x: unit.x, y: unit.y });
    const present = SRPGApp.history.battleOwn.filter(isOnField);
    this.middle = present.length > 1 ? middleOf(present) : null;
    const threats = this.threatsTo(unit);
    this.harms = new Map(threats.map(({ from, harm }) => [from, harm]));
    const charge = this.chargeOf(unit);
    const toCharge = charge ? this.threatsTo(charge) : [];
    for (const { from, reach, harm } of toCharge)
      if (stepsBetween(from, charge!) <= reach) this.harms.set(from, this.harms.get(from)! + harm);
    const leads = charge?.ai_type === Way.FOLLOWS && charge.oppo_actor_id === unit.actor_id;
    let best = { action: new ActionGain(), worth: Number.NEGATIVE_INFINITY };
    (Sprite_SBattlerMove.moveList ?? []).forEach(({ point }, index) => {
      const risk = leads ? CHARGE * this.riskOf(charge, point, toCharge) : 0;
      const ground = this.worthOfGround(unit, point, threats) - risk;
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

  /** Sends the nearest hero on the errand, and another one if he falls. */
  private send(unit: HistoryActor): void {
    const { errand } = this.heard;
    if (!errand || this.messenger === null || SRPGApp.history.GetCurRound() < errand.from) return;
    const distanceOf = (hero: HistoryActor) => stepsBetween(hero, pointOf(errand.tile));
    if (this.messenger && !distanceOf(this.messenger)) this.messenger = null;
    else if (!this.messenger || !isOnField(this.messenger))
      this.messenger =
        SRPGApp.history.battleOwn.filter(isOnField).toSorted((a, b) => distanceOf(a) - distanceOf(b))[0] ?? unit;
  }

  /** Another hero whose fall would lose the battle. */
  private chargeOf(unit: HistoryActor): HistoryActor | null {
    const leader = SRPGApp.history.FindBattleActor(SRPGApp.history.own_skipper_index);
    return leader && leader !== unit && isOnField(leader) ? leader : null;
  }
  private threatsTo(unit: HistoryActor): Threat[] {
    return SRPGApp.history.battleEnemy
      .filter((enemy) => isOnField(enemy) && enemy.ai_type !== Way.WATCHES)
      .map((enemy): Threat => {
        const { base_speed } = SRPGApp.trData.occupations[enemy.occupation_id]!;
        const steps = enemy.ai_type === Way.HOLDS ? 0 : base_speed;
        const harm = this.GetAttackGain(enemy.x, enemy.y, unit.x, unit.y, enemy, false).total_hp_hurt;
        return { from: enemy, reach: steps + reachOf(enemy), harm };
      })
      .sort((a, b) => b.harm - a.harm);
  }

  private worthOfGround(unit: HistoryActor, point: Point, threats: readonly Threat[]): number {
    const missing = mostHp(unit) - unit.GetCurHp();
    const healed = Math.min(
      missing,
      ((HEALING_GROUND[SRPGApp.history.getLandId(point.x, point.y)] ?? 0) * mostHp(unit)) / 100,
    );
    const isShunned = this.heard.shuns?.(SRPGApp.history.GetCurRound()).some((area) => isWithin(point, area));
    const price = this.riskOf(unit, point, threats) + this.wayLeft(unit, point) + (isShunned ? SHUNNED : 0);
    return healed - price;
  }
  private riskOf(unit: HistoryActor, point: Point, threats: readonly Threat[]): number {
    const health = unit.GetCurHp();
    const near = threats.filter(({ from, reach }) => stepsBetween(from, point) <= reach);
    const harm = near.slice(0, AT_ONCE).reduce((sum, threat) => sum + threat.harm, 0);
    const isLeader = unit.actor_id === SRPGApp.history.own_skipper_index;
    const falls = harm >= health ? (isLeader ? LEADER_FALLS : FALLS) : 0;
    const share = health / mostHp(unit);
    return harm * CARE * (2 - share) + falls * (1 - share / 2);
  }
  private wayLeft(unit: HistoryActor, point: Point): number {
    const { history } = SRPGApp;
    if (unit === this.messenger) return ERRAND * stepsBetween(point, pointOf(this.heard.errand!.tile));
    const enemies = history.battleEnemy.filter(isOnField);
    const toAim = WAY_LEFT[unit.ai_type];
    if (toAim)
      return (
        toAim * (unit.ai_type === Way.WAITS ? this.offGuard(unit, point, enemies) : stepsBetween(point, aimOf(unit)))
      );
    const price = GOES_ON.first + (GOES_ON.last * history.GetCurRound()) / history.GetMaxRound();
    const nearest = enemies.length ? Math.min(...enemies.map((enemy) => stepsBetween(point, enemy))) : 0;
    return price * nearest + (this.middle ? TOGETHER * stepsBetween(point, this.middle) : 0);
  }
  /** Distance of a tile from the way of the enemies who want to pass, or from the guard's post if there are none. */
  private offGuard(unit: HistoryActor, point: Point, enemies: readonly HistoryActor[]): number {
    const comers = enemies.filter(({ ai_type }) => ai_type === Way.SEEKS);
    if (!comers.length) return stepsBetween(point, this.posts.get(unit)!);
    return Math.min(
      ...comers.map((enemy) => {
        const aim = aimOf(enemy);
        return stepsBetween(enemy, point) + stepsBetween(point, aim) - stepsBetween(enemy, aim);
      }),
    );
  }

  /** All actions that the player could order on a tile, and the choice to do nothing there. */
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
  /** Distance of an enemy from the goal whose loss would end the battle. */
  private wayOf(enemy: HistoryActor): number {
    const { history } = SRPGApp;
    const { ai_type, oppo_actor_id } = enemy;
    if (ai_type === Way.SEEKS || ai_type === Way.MARCHES) return stepsBetween(enemy, aimOf(enemy));
    const leader = oppo_actor_id === history.own_skipper_index && history.FindBattleActor(oppo_actor_id);
    return ai_type === Way.HUNTS && leader ? stepsBetween(enemy, leader) : Number.POSITIVE_INFINITY;
  }
  private worthOfGain(gain: ActionSingleGain): number {
    const target = gain.oppo_actor!;
    if (gain.land_strict || gain.air_strict) return 0;
    const [health, most] = [target.GetCurHp(), mostHp(target)];
    if (target.relation !== Const.ACTOR_RELATION_ENEMY) {
      const healed = Math.min(gain.gain_hp, most - health);
      const isLeader = target.actor_id === SRPGApp.history.own_skipper_index;
      return healed * (isLeader ? HEALS_LEADER : health < most / 2 ? 1.2 : 0.5);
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
