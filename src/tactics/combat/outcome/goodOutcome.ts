/** The result of goods for one unit. Goods always work. */
import type { GoodAttr } from '../../data/GoodAttr';
import { GoodUse, TO_THE_BRIM } from '../../data/goodUses';
import { SRPGApp } from '../../SRPGApp';
import type { HistoryActor } from '../../unit/HistoryActor';
import type { ActionGain } from '../ActionGain';
import { ActionSingleGain } from '../ActionSingleGain';
import { classOf, mostHp, mostMp } from '../questions';
import { AILMENTS, type Mark } from './marks';

const MOST_LEVELS = 127;
/** Value of `level_strict` if no level is high enough. */
const NEVER = -1;

type Use = (gain: ActionSingleGain, target: HistoryActor, good: GoodAttr) => void;

const marks =
  (step: 1 | -1, ...names: readonly Mark[]): Use =>
  (gain) => {
    for (const name of names) gain[name] = step;
  };
const amount =
  (field: 'consume_image_fight_id' | 'add_maxRound' | 'add_seid' | 'add_skill'): Use =>
  (gain, _, { power }) => {
    gain[field] = power;
  };

const USES: Readonly<Record<number, Use>> = {
  [GoodUse.LOWERS_LEVEL]: (gain) => {
    gain.level_down = 1;
  },
  [GoodUse.HEALS]: (gain, target, { power }) => {
    gain.gain_hp = power === TO_THE_BRIM ? mostHp(target) - target.GetCurHp() : power;
  },
  [GoodUse.GIVES_MANA]: (gain, target, { power }) => {
    gain.gain_mp = power === TO_THE_BRIM ? mostMp(target) - target.GetCurMp() : power;
  },
  [GoodUse.CURES_PUZZLE]: marks(1, 'state_puzzle'),
  [GoodUse.CURES_POISON]: marks(1, 'state_poison'),
  [GoodUse.CURES_PALSY]: marks(1, 'state_palsy'),
  [GoodUse.CURES_STUN]: marks(1, 'state_stun'),
  [GoodUse.CURES_ALL]: marks(1, ...AILMENTS, 'state_weaked'),
  [GoodUse.RAISES_LEVEL]: levelUp,
  [GoodUse.PROMOTES]: promote,
  [GoodUse.CURES_OBFUSCATION]: marks(1, 'state_obfuscation'),
  [GoodUse.CURES_BLINDNESS]: marks(1, 'state_blind'),
  [GoodUse.STEPS_UP]: marks(1, 'state_speed'),
  [GoodUse.CHANGES_PICTURE]: amount('consume_image_fight_id'),
  [GoodUse.MORE_ROUNDS]: amount('add_maxRound'),
  [GoodUse.TEACHES_EFFECT]: amount('add_seid'),
  [GoodUse.TEACHES_SKILL]: amount('add_skill'),
  [GoodUse.HARMS]: (gain, _, { power }) => {
    gain.gain_hp = -(power || 1);
  },
  [GoodUse.POWER_DOWN]: marks(-1, 'state_power'),
  [GoodUse.DEFENCE_DOWN]: marks(-1, 'state_defence'),
  [GoodUse.SPIRIT_DOWN]: marks(-1, 'state_intellegence'),
  [GoodUse.BURST_DOWN]: marks(-1, 'state_explosion'),
  [GoodUse.MORALE_DOWN]: marks(-1, 'state_fortune'),
  [GoodUse.BURNS_MANA]: (gain, _, { power }) => {
    gain.gain_mp = -(power || 1);
  },
  [GoodUse.OBFUSCATES]: marks(-1, 'state_obfuscation'),
  [GoodUse.POISONS]: marks(-1, 'state_poison'),
  [GoodUse.PALSIES]: marks(-1, 'state_palsy'),
  [GoodUse.STUNS]: marks(-1, 'state_stun'),
  [GoodUse.PUZZLES]: marks(-1, 'state_puzzle'),
  [GoodUse.BLINDS]: marks(-1, 'state_blind'),
  [GoodUse.STEPS_DOWN]: marks(-1, 'state_speed'),
  [GoodUse.ENDS_HELP]: (gain) => {
    gain.state_clear_buff = 1;
  },
  [GoodUse.ENDS_ALL_CHANGES]: (gain) => {
    gain.state_clear_allbuff = 1;
  },
  [GoodUse.MORE_SPEED]: (gain, _, { special_power }) => {
    gain.add_speed = special_power || 1;
  },
};

function levelUp(gain: ActionSingleGain, target: HistoryActor, { power }: GoodAttr): void {
  const maxLevel = SRPGApp.history.GetMaxActorLevel();
  const level = target.GetActorLv();
  gain.level_up = Math.min(power > 0 ? Math.min(power, MOST_LEVELS) : 1, maxLevel - level);
  if (level !== maxLevel) return;
  gain.level_strict = NEVER;
  gain.probability = 0;
}

/** Promotes a unit to the next job of its class, if its level is high enough. */
function promote(gain: ActionSingleGain, target: HistoryActor): void {
  const { FIRST_TRANSFER_LEVEL_STRICT, SECOND_TRANSFER_LEVEL_STRICT, THIRD_TRANSFER_LEVEL_STRICT } = SRPGApp.modConst;
  const steps = [FIRST_TRANSFER_LEVEL_STRICT, SECOND_TRANSFER_LEVEL_STRICT, THIRD_TRANSFER_LEVEL_STRICT || undefined];
  const needed = classOf(target).cval === 1 ? undefined : steps[target.occupation_id - target.history_occupation_id];
  const isReady = needed !== undefined && target.GetActorLv() >= needed;
  gain.gain_hp = mostHp(target);
  gain.gain_mp = mostMp(target);
  gain.occu_up = 1;
  gain.probability = isReady ? 100 : 0;
  gain.level_strict = isReady ? 0 : (needed ?? NEVER);
}

export function CalcGoodSingleGain(
  _cur_actor: HistoryActor,
  oppo_actor: HistoryActor,
  good: GoodAttr | null,
  _totalgain: ActionGain,
): ActionSingleGain {
  const gain = new ActionSingleGain();
  Object.assign(gain, { oppo_actor, probability: 100, state_probability: 100, state_mustHit: 1 });
  if (!good) return gain;
  USES[good.ueid]?.(gain, oppo_actor, good);
  oppo_actor.hp_gain = gain.gain_hp;
  oppo_actor.mp_gain = gain.gain_mp;
  oppo_actor.cur_probability = gain.probability;
  return gain;
}
