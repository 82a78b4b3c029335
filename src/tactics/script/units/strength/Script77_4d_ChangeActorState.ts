/**
 * Changes units: health, mana, experience, abilities and ailments. Each unit goes through seven phases. A phase that
 * shows something takes a step.
 */
import type { ByteReader } from '../../../../engine/base/ByteReader';
import { services } from '../../../../services';
import { Const } from '../../../Const';
import { ruleVariables } from '../../../data/ruleVariables';
import { SRPGApp } from '../../../SRPGApp';
import { UNIT_LEVELS } from '../../../settings/ModConst';
import { StateChange } from '../../../unit/codes';
import type { HistoryActor } from '../../../unit/HistoryActor';
import { codes } from '../../codes';
import { Script } from '../../Script';
import { idOf, isPresent, unitsIn } from '../who';

const PHASES = 7;
/** Abilities that can be raised and lowered, with the messages for a lowered and for a raised one. */
const ABILITIES = [
  ['state_power', StateChange.STATE_POWER_DOWN, StateChange.STATE_POWER_UP],
  ['state_intellegence', StateChange.STATE_INTELLEGENCE_DOWN, StateChange.STATE_INTELLEGENCE_UP],
  ['state_defence', StateChange.STATE_DEFENCE_DOWN, StateChange.STATE_DEFENCE_UP],
  ['state_explosion', StateChange.STATE_EXPLOSION_DOWN, StateChange.STATE_EXPLOSION_UP],
  ['state_fortune', StateChange.STATE_FORTUNE_DOWN, StateChange.STATE_FORTUNE_UP],
  ['state_speed', StateChange.STATE_SPEED_DOWN, StateChange.STATE_SPEED_UP],
] as const;

const { UNNORMAL_STATE_PALSY: PALSY, UNNORMAL_STATE_STUN: STUN, UNNORMAL_STATE_PUZZLE: PUZZLE } = Const;
const { UNNORMAL_STATE_POISON: POISON, UNNORMAL_STATE_BLIND: BLIND, UNNORMAL_STATE_MISS: MISS } = Const;
const { UNNORMAL_STATE_OBFUSCATION: FAINT, UNNORMAL_STATE_CLEAR: CLEAR } = Const;
const AILMENTS = [
  [PUZZLE, 'state_puzzle'],
  [PALSY, 'state_palsy'],
  [STUN, 'state_stun'],
  [POISON, 'state_poison'],
  [BLIND, 'state_blind'],
  [FAINT, 'state_obfuscation'],
] as const;
/** Messages for ailments, by phase. A phase shows only the first message that applies. */
const TOLD: Readonly<Record<number, readonly (readonly [ailment: number, change: StateChange])[]>> = {
  2: [
    [PUZZLE, StateChange.STATE_PUZZLED],
    [MISS, StateChange.STATE_MISS],
    [FAINT, StateChange.STATE_OBFUSCATIONED],
    [BLIND, StateChange.STATE_BLINDNESS],
  ],
  3: [[POISON, StateChange.STATE_POISONED]],
  4: [[PALSY, StateChange.STATE_PALSIED]],
  5: [[STUN, StateChange.STATE_STUNNED]],
};

const PLAGUES = [POISON, PALSY, STUN];

const NO_ABILITY = -2;
const NO_AILMENT = -1;
/** In files, the numbers of defence and spirit are swapped. */
const SWAPPED: Readonly<Record<number, number>> = {
  1: Const.ACTOR_ABILITY_DEFENCE,
  2: Const.ACTOR_ABILITY_INTELLEGENCE,
};
/** Values of `change_item` with which one edition sets or raises health and mana. */
const WHOLE = [Const.ACTOR_ABILITY_HPUP, -1];

const mostOf = {
  Hp: (unit: HistoryActor) => unit.getTotalHpOrMp(Const.ACTOR_ABILITY_HPUP),
  Mp: (unit: HistoryActor) => unit.getTotalHpOrMp(Const.ACTOR_ABILITY_MPUP),
};

/** Moves the view to a unit and shows the change. Does nothing before the battle has started. */
function tell(unit: HistoryActor, change: StateChange | null): void {
  if (!SRPGApp.history.initilized) return;
  SRPGApp.history.CheckPosActor(unit);
  if (change !== null) services.BattleControler?.sBattleCtrl?.scr?.showStateChange(unit, change);
}

type ByCode =
  | []
  | [id: number, ailments: number]
  | [id: number, ability: number, direction: number]
  | [id: number, hp: number, mp: number, exp: number, coatExp: number, weaponExp: number, ailments: number];

export class Script77_4d_ChangeActorState extends Script {
  /**
   * Units affected by the command: 0 a unit, 1 the unit at a position of the player's side, 2 all units inside a
   * rectangle.
   */
  which_index = 0;
  actor_id = 0;
  out_index = 0;
  left_top_x = 0;
  left_top_y = 0;
  right_bottom_x = 0;
  right_bottom_y = 0;
  relation = 0;
  change_item = NO_ABILITY;
  change_type = -1;
  unnormal_state = 0;
  /** Change of health. Here losses are positive. */
  hp_change = 0;
  mp_change = 0;
  exp_change = 0;
  coat_exp_change = 0;
  weapon_exp_change = 0;
  /** 1 if the change is caused by a fight. Only then can it kill the unit. */
  show_change = 0;
  /** True if the loss is caused by poison. */
  isPoison = false;

  private units: HistoryActor[] = [];
  private unitIndex = 0;
  private hpLoss = 0;
  private mpLoss = 0;

  constructor(...values: ByCode) {
    super(codes.CMD_CHANGE_ACTOR_STATE);
    const [id = 0, second = 0, third = 0, exp = 0, coatExp = 0, weaponExp = 0, ailments = 0] = values;
    this.actor_id = id;
    if (values.length === 2) this.unnormal_state = second;
    else if (values.length === 3) Object.assign(this, { change_item: second, change_type: third });
    else if (values.length) {
      Object.assign(this, { hp_change: second, mp_change: third, exp_change: exp, show_change: 1 });
      Object.assign(this, { coat_exp_change: coatExp, weapon_exp_change: weaponExp, unnormal_state: ailments });
    }
  }

  override initPara(buffer: ByteReader, position: number): number {
    const end = super.initPara(buffer, position);
    this.change_item = SWAPPED[this.change_item] ?? this.change_item;
    return end;
  }

  override HandleScript(): number {
    const { var2 } = SRPGApp.history;
    if (var2[ruleVariables.plague] === 1) return this.infect();
    if (this.frame === 0) {
      this.unitIndex = 0;
      this.units = this.chosen();
      this.need_frame = Math.max(PHASES * this.units.length - 1, 0);
    }
    const unit = this.units[this.unitIndex];
    if (!unit) return 0;
    while (!this.shows(unit, this.frame % PHASES)) this.frame += 1;
    return this.wait();
  }

  private chosen(): HistoryActor[] {
    const { actors, battleOwn } = SRPGApp.history;
    if (this.which_index === 2) return unitsIn(this, this.relation);
    const unit = { 0: actors[idOf(this.actor_id)], 1: battleOwn[this.out_index] }[this.which_index];
    return unit ? [unit] : [];
  }

  private infect(): number {
    const unit = SRPGApp.history.actors[idOf(this.actor_id)];
    const kind = PLAGUES.findIndex((ailment) => this.unnormal_state & ailment) + 1;
    if (unit && isPresent(unit) && this.unnormal_state !== NO_AILMENT && kind) unit.state_plague = kind;
    return 0;
  }

  // ---------------------------------------------------------------- the phases

  /** Runs a phase. Returns true if it takes a step. */
  private shows(unit: HistoryActor, phase: number): boolean {
    if (phase === 0) return this.begin(unit);
    if (phase === PHASES - 1) {
      this.finish(unit);
      return true;
    }
    if (phase === 2 && SRPGApp.history.var2[ruleVariables.milderAilments] === 1) this.soften();
    if (!isPresent(unit)) return false;
    if (phase === 1) return this.change(unit);
    const message = TOLD[phase]!.find(([ailment]) => this.unnormal_state & ailment);
    if (this.unnormal_state === NO_AILMENT || !message) return false;
    // When an ailment ends, only the view moves to the unit. There is no message.
    tell(unit, this.unnormal_state & CLEAR ? null : message[1]);
    return true;
  }

  private begin(unit: HistoryActor): boolean {
    this.hpLoss = this.hp_change;
    this.mpLoss = this.mp_change;
    if (SRPGApp.modConst.ONDRIK_4DSCRIPT && WHOLE.includes(this.change_item)) this.setWhole(unit);
    if (!isPresent(unit) || !this.show_change || !services.BattleControler?.sBattleCtrl?.scr) return false;
    const amounts = [this.hpLoss, this.mpLoss, this.exp_change, this.coat_exp_change, this.weapon_exp_change];
    if (amounts.some((amount) => amount)) SRPGApp.history.CheckPosActor(unit);
    return true;
  }
  private setWhole(unit: HistoryActor): void {
    if (this.change_type === Const.ACTOR_ABILITY_UP) {
      this.hpLoss = -Math.abs(this.hpLoss);
      this.mpLoss = -Math.abs(this.mpLoss);
    } else if (this.change_type === Const.ACTOR_ABILITY_NORMAL) {
      if (this.hpLoss) unit.SetCurHp(this.hpLoss);
      if (this.mpLoss) unit.SetCurMp(this.mpLoss);
      this.hpLoss = this.mpLoss = 0;
    }
  }

  private change(unit: HistoryActor): boolean {
    if (this.hpLoss) this.changeHp(unit);
    if (this.mpLoss) {
      const loss = Math.max(this.mpLoss, unit.GetCurMp() - mostOf.Mp(unit));
      if (loss >= unit.GetCurMp()) unit.SetCurMp(0);
      else unit.SetCurMp(-1, -loss);
    }
    if (this.exp_change) this.learn(unit);
    return this.stepAbility(unit);
  }
  private changeHp(unit: HistoryActor): void {
    const hp = unit.GetCurHp();
    const loss = Math.max(this.hpLoss, hp - mostOf.Hp(unit));
    const isFatal = loss >= hp;
    if (isFatal && !this.show_change && hp <= 0) return;
    unit.style = Const.ACTOR_STATE_SHOW_HITE;
    Const.hitNumber = isFatal ? 0 : -loss;
    Const.isUpHp = !isFatal && loss < 0;
    Const.ispoison = this.isPoison && !isFatal && loss > 0;
    if (isFatal) unit.SetCurHp(this.show_change ? 0 : 1);
    else unit.SetCurHp(-1, -loss);
  }
  private learn(unit: HistoryActor): void {
    unit.exp += this.exp_change;
    const needed = () => SRPGApp.modConst.getLevelExp(UNIT_LEVELS, unit.GetActorLv());
    while (needed() > 0 && unit.exp >= needed()) unit.levelUp();
  }
  private stepAbility(unit: HistoryActor): boolean {
    const [ability, fallen, risen] = ABILITIES[this.change_item] ?? [];
    const step = { [Const.ACTOR_ABILITY_DOWN]: -1, [Const.ACTOR_ABILITY_UP]: 1 }[this.change_type];
    if (!ability || !step) return false;
    unit[ability] = Math.min(Math.max(unit[ability] + step, -1), 1);
    tell(unit, step < 0 ? fallen : risen);
    return true;
  }

  /** Replaces ailments by milder ones: palsy by blindness, and the ban on skills by unconsciousness. */
  private soften(): void {
    if (this.unnormal_state === NO_AILMENT) return;
    const swap = (from: number, to: number) => {
      if (this.unnormal_state & from) this.unnormal_state = (this.unnormal_state & ~from) | to;
    };
    swap(PALSY, BLIND);
    swap(STUN, FAINT);
  }
  private finish(unit: HistoryActor): void {
    this.unitIndex += 1;
    if (!isPresent(unit) || this.unnormal_state === NO_AILMENT) return;
    const value = this.unnormal_state & CLEAR ? 0 : 1;
    for (const [bit, field] of AILMENTS) if (this.unnormal_state & bit) unit[field] = value;
  }
}
