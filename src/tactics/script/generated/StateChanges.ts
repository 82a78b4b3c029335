/** The effects of an action on all units. Most changes are made immediately, the others while the commands run. */
import { NO_EFFECT } from '../../../state/ids';
import { Const } from '../../Const';
import type { ActionGain } from '../../combat/ActionGain';
import type { ActionSingleGain } from '../../combat/ActionSingleGain';
import { ABILITIES } from '../../combat/outcome/marks';
import { ruleVariables } from '../../data/ruleVariables';
import { SkillCondition } from '../../data/skillCodes';
import { GameRes } from '../../GameRes';
import { SRPGApp } from '../../SRPGApp';
import { UNIT_LEVELS } from '../../settings/ModConst';
import type { HistoryActor } from '../../unit/HistoryActor';
import { Sprite_SBattlerMove } from '../../unit/Sprite_SBattlerMove';
import { Script22_16_CommonInfo } from '../talk/Script22_16_CommonInfo';
import { Script85_55_BattleActorRelive } from '../units/presence/Script85_55_BattleActorRelive';
import { Script77_4d_ChangeActorState } from '../units/strength/Script77_4d_ChangeActorState';
import type { ScriptGenerater } from './ScriptGenerater';
import { Sound, Walk } from './steps';

const SPINS = 10;
const CONSUMED_EFFECTS = 100;

const AILMENTS = [
  ['state_stun', Const.UNNORMAL_STATE_STUN],
  ['state_puzzle', Const.UNNORMAL_STATE_PUZZLE],
  ['state_blind', Const.UNNORMAL_STATE_BLIND],
  ['state_obfuscation', Const.UNNORMAL_STATE_OBFUSCATION],
  ['state_palsy', Const.UNNORMAL_STATE_PALSY],
  ['state_poison', Const.UNNORMAL_STATE_POISON],
] as const;
const ORDER = [0, 1, 2, 3, 4, 5] as const;
const SKIES = [
  ['air_sun', Const.AIR_TYPE_SUN],
  ['air_cloudy', Const.AIR_TYPE_CLOUDY],
  ['air_rain', Const.AIR_TYPE_RAIN],
] as const;

const asBuffs = (ids: readonly number[]) => ids.map((buffid) => ({ buffid }));

/** Rare effects of goods and skills. Each of them runs if its mark is set in the result. */
type Special = (this: ScriptGenerater, target: HistoryActor, gain: ActionSingleGain, acting: HistoryActor) => void;
const SPECIALS: readonly (readonly [isAsked: (gain: ActionSingleGain) => unknown, does: Special])[] = [
  [
    ({ action_again }) => action_again,
    (target) => {
      target.action_finished = 0;
    },
  ],
  [
    ({ level_up }) => level_up,
    function (target, { level_up }) {
      target.levelUp(level_up);
      target.setHpMp();
      this.celebrate(target, levelMessage(target, target.GetActorLv()));
    },
  ],
  [
    ({ add_seid }) => add_seid > NO_EFFECT,
    function (target, { add_seid }) {
      this.celebrate(target);
      if (!target.ConsumeSeid.length) target.ConsumeSeid = new Array(CONSUMED_EFFECTS).fill(0);
      const index = target.ConsumeSeid.includes(add_seid) ? -1 : target.ConsumeSeid.indexOf(0);
      if (index < 0) return;
      target.ConsumeSeid[index] = add_seid;
      target.UpdataGoodEffect();
    },
  ],
  [
    ({ add_skill }) => add_skill >= 1 && add_skill <= Const.MAX_SKILL_NUM,
    function (target, { add_skill }) {
      this.celebrate(target);
      target.ConsumeSkill[add_skill - 1] = 1;
    },
  ],
  [({ level_down }) => level_down, (target) => beginAnew(target)],
  [
    ({ occu_up }) => occu_up,
    function (target) {
      target.occuUp();
      this.celebrate(target, SRPGApp.LL('sbingzhongshengweid'), true);
    },
  ],
  [({ occu_change }) => occu_change, (target, { occu_change_targe_occuid: job }) => changeJob(target, job)],
  [
    ({ consume_image_fight_id }) => consume_image_fight_id,
    function (target, { consume_image_fight_id: picture }) {
      target.history_image_fight_id = target.consume_image_fight_id = picture;
      SRPGApp.history.LoadBattleActorImage(target.actor_id);
      this.celebrate(target, '', true);
    },
  ],
  [
    ({ add_maxRound }) => add_maxRound,
    (_, { add_maxRound }) => {
      SRPGApp.history.SetMaxRound(-1, add_maxRound);
      SRPGApp.history.SetExtraMaxRound(-1, add_maxRound);
    },
  ],
  [
    ({ add_speed }) => add_speed,
    function (target, { add_speed }) {
      this.add(new Script22_16_CommonInfo(SRPGApp.LL('syidonglishangshengd')));
      target.SetBaseSpeed(-1, add_speed);
    },
  ],
  [
    ({ actor_relive }) => actor_relive,
    function (_, { actor_relive_id: id, actor_relive_px: x, actor_relive_py: y }, acting) {
      this.callBack(id, x, y, SRPGApp.modConst.BRAVOK_AI ? acting.GetActorLv() : 0);
    },
  ],
  [
    ({ actor_revive }) => actor_revive,
    function (_, { actor_revive_id: id, actor_revive_px: x, actor_revive_py: y }) {
      this.callBack(id, x, y);
    },
  ],
  // A unit can't jump onto an occupied tile.
  [
    ({ fast_move, land_strict }) => fast_move && !land_strict,
    function (target, { cur_point }) {
      target.GenerateDefaultMove(cur_point.x, cur_point.y, 1);
      this.add(new Walk(target));
    },
  ],
  [
    ({ direct_move, land_strict }) => direct_move && !land_strict,
    (target, { cur_point: { x, y } }) => {
      Sprite_SBattlerMove.clearMoveList();
      Object.assign(target, { x, y });
    },
  ],
];

/** Ends messages that are visible for a second and then close without a tap. */
const GOES_BY_ITSELF = '\\|\\^';

const levelMessage = ({ actor_name }: HistoryActor, level: number) => `${actor_name}升为${level}级`;

/** Sets a unit back to the first level. It keeps the abilities of its old level. */
function beginAnew(unit: HistoryActor): void {
  const level = unit.GetActorLv();
  const { cval } = SRPGApp.trData.occu_types[unit.GetActorOccuType()]!;
  if (cval !== 1 && !unit.enable_set_occupation_id) {
    unit.takeJob(unit.history_occupation_id);
    unit.dressForJob(unit.occupation_id);
  }
  SRPGApp.history.LoadBattleActorImage(unit.actor_id);
  unit.SetActorLv(1);
  unit.exp = 0;
  unit.skill_level.fill(0);
  unit.InitBasicAbility(level);
}
function changeJob(unit: HistoryActor, job: number): void {
  unit.dressForJob(job);
  const { changejob_imgid } = SRPGApp.trData.occupations[job]!;
  if (changejob_imgid && unit.consume_image_fight_id <= 0) unit.history_image_fight_id = changejob_imgid;
  if (!unit.enable_set_occupation_id) unit.takeJob(job);
  unit.UpdateSkills();
  unit.UpdataGoodEffect();
  SRPGApp.history.LoadBattleActorImage(unit.actor_id);
}

export const StateChanges = {
  GenerateScriptState(gain: ActionGain, acting: HistoryActor): void {
    const outcomes = gain.gains.filter(({ oppo_actor }) => oppo_actor);
    for (const { oppo_actor } of outcomes) this.pose(oppo_actor!, Const.ACTOR_STATE_NORMAL);
    this.pose(acting, Const.ACTOR_STATE_NORMAL);
    for (const outcome of outcomes) this.hurt(gain, acting, outcome);
    for (const outcome of outcomes) this.affect(gain, acting, outcome);
    this.reward(gain, acting);
    const lastTarget = outcomes.at(-1)?.oppo_actor;
    if (SRPGApp.modConst.IS_OPEN_INIT_FIVE_BASE_ABILITY) lastTarget?.InitFiveBaseAbility();
  },

  hurt(gain: ActionGain, { actor_id }: HistoryActor, outcome: ActionSingleGain): void {
    const target = outcome.oppo_actor!;
    const { gain_hp, gain_mp } = outcome;
    if (-gain_hp >= target.GetCurHp()) {
      SRPGApp.history.var2[ruleVariables.killer] = actor_id;
      gain.iRealKillNum += 1;
    }
    if (gain_hp || gain_mp) this.change(target, -gain_hp, -gain_mp);
    for (const piece of [target.coat, target.weapon]) this.catchUp(piece, target);
    this.wear(outcome, target);
  },

  affect(gain: ActionGain, acting: HistoryActor, outcome: ActionSingleGain): void {
    const target = outcome.oppo_actor!;
    target.updateActorBuff(outcome.addBuffIdList, gain.skill);
    acting.updateActorBuff(gain.reboundBuffId, gain.skill);
    target.updateBuffList(asBuffs(outcome.addbuff));
    acting.updateBuffList(asBuffs(gain.reboundbuff));
    for (const [field, bit] of AILMENTS) {
      if (outcome[field]) this.afflict(target, outcome[field] < 0 ? bit : bit | Const.UNNORMAL_STATE_CLEAR);
    }
    for (const ability of ORDER) {
      const step = outcome[ABILITIES[ability]];
      if (step) this.step(target, ability, step + 1);
    }
    const isMissed = gain.skill && !outcome.probability && !outcome.gain_hp && !outcome.land_strict;
    if (isMissed) this.afflict(target, Const.UNNORMAL_STATE_MISS);
    if (outcome.state_weaked) target.state_weaked = outcome.state_weaked < 0 ? 1 : 0;
    if (outcome.border_on_death) target.border_on_death = outcome.border_on_death < 0 ? 1 : 0;
    const sky = SKIES.find(([mark]) => outcome[mark]);
    if (sky) {
      SRPGApp.history.cur_air = sky[1];
      SRPGApp.history.GetWeatherSuitEffect();
    }
    for (const [isAsked, apply] of SPECIALS) if (isAsked(outcome)) apply.call(this, target, outcome, acting);
  },

  /** Applies the costs of an action for the acting unit, and the experience gained. */
  reward(gain: ActionGain, acting: HistoryActor): void {
    const { history, modConst } = SRPGApp;
    const isOwn = acting.relation === Const.ACTOR_RELATION_OWN;
    const maxLevel = history.GetMaxActorLevel();
    if (!isOwn || acting.GetActorLv() >= maxLevel) gain.exp_get = 0;
    // The server gets the full amount, because it applies a limit of its own.
    if (isOwn) {
      history.actorBattleGainData.setActorGetExpData(acting.actor_id + 1, gain.exp_get);
      gain.exp_get = history.GetLearnable(acting, gain.exp_get);
    }
    if (gain.gain_hp || gain.gain_mp || gain.exp_get) this.change(acting, -gain.gain_hp, -gain.gain_mp, gain.exp_get);
    if (isOwn) {
      let exp = acting.exp + gain.exp_get;
      for (let level = acting.GetActorLv(); level < maxLevel && exp >= modConst.getLevelExp(UNIT_LEVELS, level); ) {
        exp -= modConst.getLevelExp(UNIT_LEVELS, level);
        level += 1;
        this.celebrate(acting, levelMessage(acting, level));
      }
      for (const piece of [acting.weapon, acting.coat]) this.catchUp(piece, acting);
    }
    this.wear(gain, acting);
    if (gain.skill?.skill_limit === SkillCondition.PAID_IN_GOODS)
      history.GetSkillNeedConsume(acting, gain.skill.skill_id + 1, true);
  },

  // ---------------------------------------------------------------- single changes

  /** Adds a change of health, mana and experience. Here losses of health and mana are positive. */
  change(unit: HistoryActor, hp: number, mp = 0, exp = 0, weaponExp = 0, coatExp = 0): Script77_4d_ChangeActorState {
    const change = new Script77_4d_ChangeActorState(unit.actor_id, hp, mp, exp, weaponExp, coatExp, 0);
    this.add(change);
    return change;
  },
  afflict(unit: HistoryActor, bits: number): void {
    this.add(new Script77_4d_ChangeActorState(unit.actor_id, bits));
  },
  step(unit: HistoryActor, ability: number, direction: number): void {
    this.add(new Script77_4d_ChangeActorState(unit.actor_id, ability, direction));
  },
  celebrate(unit: HistoryActor, words = '', isJob = false): void {
    this.pose(unit, Const.ACTOR_STATE_ROUND_QUICK, SPINS, 0);
    this.pose(unit, Const.ACTOR_STATE_ROUND_QUICK, 0, SPINS);
    if (isJob) this.pose(unit, Const.ACTOR_STATE_DEADLY_ATTACK_PREPARE, 0, SPINS);
    else this.pose(unit, Const.ACTOR_STATE_CELEBRATE_NO_SOUND);
    this.add(new Sound(isJob ? GameRes.SOUND_OCCU_LEVEL_UP : GameRes.SOUND_LEVEL_UP));
    if (words) this.add(new Script22_16_CommonInfo(words + GOES_BY_ITSELF));
    this.pose(unit, Const.ACTOR_STATE_NORMAL);
  },
  callBack(id: number, x: number, y: number, level = 0): void {
    const unit = SRPGApp.history.FindActor(id);
    if (unit) unit.hide = unit.is_leave = 1;
    this.add(new Script85_55_BattleActorRelive(id, x, y, level));
  },
} satisfies ThisType<ScriptGenerater>;
