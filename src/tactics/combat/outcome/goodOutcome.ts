/** The result of goods for one unit. Goods never fail. */
import type { GoodAttr } from '../../data/GoodAttr';
import { SRPGApp } from '../../SRPGApp';
import type { HistoryActor } from '../../unit/HistoryActor';
import type { ActionGain } from '../ActionGain';
import { ActionSingleGain } from '../ActionSingleGain';
import { classOf, mostHp, mostMp } from '../questions';
import { AILMENTS, type Mark } from './marks';

/** More than any unit lacks, so all health or mana is filled up. */
const ALL = 65_535;
const MOST_LEVELS = 127;
/** Value of `level_strict` when no level would be high enough. */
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
  0: (gain) => {
    gain.level_down = 1;
  },
  1: (gain, target, { power }) => {
    gain.gain_hp = power === ALL ? mostHp(target) - target.GetCurHp() : power;
  },
  2: (gain, target, { power }) => {
    gain.gain_mp = power === ALL ? mostMp(target) - target.GetCurMp() : power;
  },
  3: marks(1, 'state_puzzle'),
  4: marks(1, 'state_poison'),
  5: marks(1, 'state_palsy'),
  6: marks(1, 'state_stun'),
  7: marks(1, ...AILMENTS, 'state_weaked'),
  13: levelUp,
  14: promote,
  15: marks(1, 'state_obfuscation'),
  16: marks(1, 'state_blind'),
  17: marks(1, 'state_speed'),
  37: amount('consume_image_fight_id'),
  43: amount('add_maxRound'),
  54: amount('add_seid'),
  55: amount('add_skill'),
  60: (gain, _, { power }) => {
    gain.gain_hp = -(power || 1);
  },
  61: marks(-1, 'state_power'),
  62: marks(-1, 'state_defence'),
  63: marks(-1, 'state_intellegence'),
  64: marks(-1, 'state_explosion'),
  65: marks(-1, 'state_fortune'),
  66: (gain, _, { power }) => {
    gain.gain_mp = -(power || 1);
  },
  67: marks(-1, 'state_obfuscation'),
  68: marks(-1, 'state_poison'),
  69: marks(-1, 'state_palsy'),
  70: marks(-1, 'state_stun'),
  71: marks(-1, 'state_puzzle'),
  72: marks(-1, 'state_blind'),
  73: marks(-1, 'state_speed'),
  74: (gain) => {
    gain.state_clear_buff = 1;
  },
  75: (gain) => {
    gain.state_clear_allbuff = 1;
  },
  76: (gain, _, { special_power }) => {
    gain.add_speed = special_power || 1;
  },
};

function levelUp(gain: ActionSingleGain, target: HistoryActor, { power }: GoodAttr): void {
  const most = SRPGApp.history.GetMaxActorLevel();
  const level = target.GetActorLv();
  gain.level_up = Math.min(power > 0 ? Math.min(power, MOST_LEVELS) : 1, most - level);
  if (level !== most) return;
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
