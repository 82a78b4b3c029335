/**
 * The steps that follow an action, one at a time: second attacks, counterattacks, pushes, sieges. Each step sets marks
 * for later ones. The first link whose mark is set runs next. If there is none, the unit's action is over.
 */
import { Const } from '../Const';
import { ATTACK_TYPE_BACK, ATTACK_TYPE_BACK_BACK, ATTACK_TYPE_NORMAL, ATTACK_TYPE_TWICE } from '../combat/codes';
import { isOnMap, valuesOf } from '../combat/questions';
import { tilesAround } from '../combat/shapes';
import type { Point } from '../data/records';
import type { SkillAttr } from '../data/SkillAttr';
import { SRPGApp } from '../SRPGApp';
import { DIRECTION_EAST, DIRECTION_NORTH, DIRECTION_SOUTH, DIRECTION_WEST, EffectSlot } from '../unit/codes';
import type { HistoryActor } from '../unit/HistoryActor';
import type { BattleControler } from './BattleControler';
import { followersOf, noteJoining, pursuersOf } from './Joining';

type Battle = BattleControler;

interface Link {
  isDue(battle: Battle): unknown;
  follow(battle: Battle): void;
}

const acting = () => SRPGApp.history.cur_actor!;
export const isAlive = (unit: HistoryActor): boolean => unit.GetCurHp() > 0;
export const isDazed = (unit: HistoryActor): boolean =>
  !!(unit.state_blind || unit.state_puzzle || unit.state_obfuscation);

/** Living opponents within the unit's reach and their indexes in its attack area, in the order of that area. */
export function* inArmOf(unit: HistoryActor): Generator<readonly [index: number, opponent: HistoryActor]> {
  const area = SRPGApp.trData.hitArea[unit.getAttackAreaId()];
  if (!area) return;
  let index = 0;
  for (const { x, y } of tilesAround(area, unit.x, unit.y)) {
    const opponent = isOnMap(x, y) ? SRPGApp.history.FindOppoActorPosition(unit, x, y) : null;
    if (opponent && isAlive(opponent)) yield [index, opponent];
    index++;
  }
}

/** Links in the order in which their marks are checked. */
const LINKS: readonly Link[] = [
  { isDue: ({ ai }) => ai.skill_need_auto, follow: (battle) => battle.processSkillAuto() },
  { isDue: ({ ai }) => ai.need_twice, follow: (battle) => battle.strikeTwice() },
  {
    isDue: (battle) => battle.ai.skill_need_back && battle.lastStruck && battle.canSkillBack(battle.lastStruck),
    follow: (battle) => battle.processSkillBack(),
  },
  { isDue: ({ ai }) => ai.need_assault_attack, follow: (battle) => battle.push() },
  { isDue: ({ ai }) => ai.need_siege, follow: (battle) => battle.callSiege() },
  { isDue: ({ ai }) => ai.mostGain?.need_back, follow: (battle) => battle.strikeBack() },
  { isDue: ({ ai }) => ai.need_back_attack_twice, follow: (battle) => battle.strikeBackTwice() },
  { isDue: ({ ai }) => ai.need_back_back, follow: (battle) => battle.answerAnswer() },
  { isDue: ({ ai }) => ai.need_bravely_fight, follow: (battle) => battle.fightBravely() },
  { isDue: ({ ai }) => ai.need_induct, follow: (battle) => battle.strikeOn() },
  { isDue: ({ ai }) => ai.need_pursuit_attack > 0, follow: (battle) => battle.pursue('need_pursuit_attack') },
  { isDue: ({ ai }) => ai.need_skill_followBySelf, follow: (battle) => battle.followBySelf() },
  { isDue: ({ ai }) => ai.skill_need_twice, follow: (battle) => battle.castTwice() },
  { isDue: ({ ai }) => ai.skill_need_follow > 0, follow: (battle) => battle.followWithSkill('skill_need_follow') },
  { isDue: ({ ai }) => ai.need_attact_all_enemy, follow: (battle) => battle.sweep() },
  { isDue: ({ ai }) => ai.skill_double_hit, follow: (battle) => battle.chooseAgain() },
  { isDue: ({ ai }) => ai.need_pursuit_attack_back > 0, follow: (battle) => battle.pursue('need_pursuit_attack_back') },
  {
    isDue: ({ ai }) => ai.skill_need_follow_back > 0,
    follow: (battle) => battle.followWithSkill('skill_need_follow_back'),
  },
];

export const Chain = {
  doAction(): void {
    const next = LINKS.find((link) => link.isDue(this));
    if (next) next.follow(this);
    else this.closeAction();
  },

  /** Main target of the last attack or skill. */
  get lastStruck(): HistoryActor | null {
    return (this as unknown as Battle).ai.mostGain?.gains[0]?.oppo_actor ?? null;
  },

  /** Attacks a tile. Returns false if no opponent stands there. */
  strike(unit: HistoryActor, { x, y }: Point, attackType: number, drawsAnswer = false): boolean {
    if (!SRPGApp.history.FindOppoActorPosition(unit, x, y)) return false;
    this.ai.GenerateGain_AttackType(unit, x, y, attackType);
    if (drawsAnswer) this.ai.mostGain!.need_back = 1;
    this.script_handler.GenerateScriptListFromAI(this.ai);
    return true;
  },
  /** Casts a skill. Returns false if no unit is within reach or the skill was rejected. */
  cast(skill: SkillAttr, unit: HistoryActor, { x, y }: Point, skillType: number): boolean {
    const { curActor } = this.ai;
    this.ai.curActor = unit;
    if (!this.ai.GetSkillGain(skill, unit.x, unit.y, x, y).gains.length) {
      this.ai.curActor = curActor;
      return false;
    }
    this.ai.GenerateGain_SkillType(skill, unit, x, y, skillType);
    if (this.ai.stopCurrAction) {
      this.ai.stopCurrAction = false;
      return false;
    }
    this.script_handler.GenerateScriptListFromAI(this.ai);
    return true;
  },

  // ---------------------------------------------------------------- second attacks and pushes

  strikeTwice(): void {
    const { ai, lastStruck } = this;
    ai.need_twice = 0;
    if (lastStruck) {
      this.strike(ai.need_xianshou || ai.need_siege ? ai.curActor! : acting(), lastStruck, ATTACK_TYPE_TWICE);
    }
    acting().need_twice_good_bravely_fight = 1;
  },
  push(): void {
    const { ai, lastStruck: target } = this;
    const striker = ai.curActor!;
    if (ai.need_assault_attack === 1 && target && ai.mostGain!.gains[0]!.probability) {
      const tile = { x: target.x, y: target.y };
      this.needAssault(striker, target, tile);
      if (striker.x !== target.x) target.direction = striker.x > target.x ? DIRECTION_EAST : DIRECTION_WEST;
      else target.direction = striker.y < target.y ? DIRECTION_NORTH : DIRECTION_SOUTH;
      Object.assign(target, tile);
    }
    ai.need_assault_attack = 0;
  },

  // ---------------------------------------------------------------- sieges

  callSiege(): void {
    const { ai, lastStruck } = this;
    if (!lastStruck) return this.endSiege();
    const isTurned = ai.is_xianshou === 1;
    const besieger = isTurned ? lastStruck : ai.curActor!;
    const besieged = isTurned ? ai.curActor! : lastStruck;
    if (!besieger.good_effects[EffectSlot.NEVER_DONE]) besieger.action_finished = 1;
    this.clearPreview();
    const ally = ai.need_siege > 1 && isAlive(besieged) ? besieged.RangeOfEnemy(acting().actor_id) : null;
    if (!ally) {
      ai.need_siege = 0;
      return;
    }
    ally.siege_state = true;
    if (!ai.mostGain!.need_back) ai.is_xianshou = 0;
    else if (isTurned) ai.is_xianshou = 2;
    this.strike(ally, besieged, ATTACK_TYPE_NORMAL);
    ai.need_siege -= 1;
  },

  // ---------------------------------------------------------------- counterattacks

  strikeBack(): void {
    const { ai } = this;
    const hitUnit = this.lastStruck;
    const action = ai.mostGain!;
    const [answerer, target] = hitUnit ? this.whoAnswers(hitUnit) : [null, null];
    if (
      answerer &&
      target &&
      isAlive(hitUnit!) &&
      isAlive(answerer) &&
      !isDazed(answerer) &&
      reaches(answerer, target)
    ) {
      this.answer(answerer, target);
    }
    action.need_back = 0;
    if (ai.mostGain) ai.mostGain.need_back = 0;
    ai.skill_need_back = 0;
  },
  /**
   * Decides who makes the counterattack. Usually this is the unit that was hit. If it has attacked first, it is the
   * acting unit.
   */
  whoAnswers(hitUnit: HistoryActor): [answerer: HistoryActor, target: HistoryActor] {
    const { ai } = this;
    const isSiege = SRPGApp.modConst.MERIDO_WEIGONG && acting().siege_state;
    const pair: [HistoryActor, HistoryActor] = [hitUnit, isSiege ? acting() : ai.curActor!];
    if (!ai.is_xianshou) return pair;
    const isTurned = ai.is_xianshou === 2;
    ai.is_xianshou = ai.need_attact_all_enemy = 0;
    return isTurned ? [acting(), hitUnit] : pair;
  },
  answer(answerer: HistoryActor, target: HistoryActor): void {
    const { ai } = this;
    ai.need_intensify_back_hit = answerer.good_intensify_back_hit;
    const pushedTile = { x: target.x, y: target.y };
    if (answerer.good_effects[EffectSlot.PUSHES]) this.needAssault(answerer, target, pushedTile);
    const hasStruck = this.strike(answerer, target, ATTACK_TYPE_BACK);
    ai.need_intensify_back_hit = 0;
    if (!hasStruck) return;
    const [hit] = ai.mostGain!.gains;
    if (!hit) return;
    this.hurtBack(answerer, target, -hit.gain_hp);
    if (target.GetCurHp() + hit.gain_hp > 0) {
      const from = ai.need_assault_attack === 1 ? pushedTile : target;
      if (!ai.need_pursuit_attack) {
        const pursuers = pursuersOf(answerer, from, true);
        ai.need_pursuit_attack_back = noteJoining(ai.need_pursuit_attack_back_actor, target, pursuers);
      }
      if (!ai.skill_need_follow) {
        const followers = followersOf(answerer, from, true);
        ai.skill_need_follow_back = noteJoining(ai.skill_need_follow_back_actor, target, followers);
      }
    }
    if (answerer.good_back_attack_twice > Const.rand() % 100) {
      ai.need_back_attack_twice = 1;
      ai.mostGain = ai.GetAttackGain(answerer.x, answerer.y, acting().x, acting().y);
    }
  },
  /** Returns part of a counterattack's damage to the unit that made it. This never kills the unit. */
  hurtBack(answerer: HistoryActor, target: HistoryActor, damage: number): void {
    const [percent = 0, mode] = valuesOf(target.good_hurt_back) ?? [];
    if (mode !== 2) return;
    this.back_attack_hurt_back = (damage * percent) / 100;
    const hp = answerer.GetCurHp();
    if (hp <= 0) return;
    if (this.back_attack_hurt_back >= hp) answerer.SetCurHp(1);
    else answerer.SetCurHp(-1, -this.back_attack_hurt_back);
  },
  strikeBackTwice(): void {
    this.ai.need_back_attack_twice = 0;
    if (isAlive(acting())) this.strike(this.ai.curActor!, acting(), ATTACK_TYPE_TWICE);
  },
  answerAnswer(): void {
    const { ai, lastStruck } = this;
    const { actorBackBack: unit, curActor: striker } = ai;
    ai.need_back_back = 0;
    if (!lastStruck || !unit || !isAlive(lastStruck) || !isAlive(acting()) || isDazed(acting())) return;
    if (unit.inAttackArea(striker!.x, striker!.y)) this.strike(unit, striker!, ATTACK_TYPE_BACK_BACK);
  },
} satisfies ThisType<BattleControler>;

const reaches = (unit: HistoryActor, target: HistoryActor): boolean =>
  [...inArmOf(unit)].some(([, opponent]) => opponent === target);
