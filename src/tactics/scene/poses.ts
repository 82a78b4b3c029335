/** The appearance of each state of a unit: its frames, its sounds, and its duration. */
import { Const } from '../Const';
import { GameRes } from '../GameRes';

type Strip = 'Mov' | 'Atk' | 'Spec';

export interface Frame {
  strip: Strip;
  /** Frames for a unit seen from the front, from behind and from the side, or a single frame for all directions. */
  views: readonly [south: number, north: number, west: number] | readonly [number];
}

const movingFrame = (...views: readonly number[]) => ({ strip: 'Mov', views }) as Frame;
const specialFrame = (...views: readonly number[]) => ({ strip: 'Spec', views }) as Frame;

export const STANDS = [movingFrame(0, 2, 4), movingFrame(1, 3, 5)] as const;
export const DONE = movingFrame(6, 7, 8);
export const WEAK = [movingFrame(9), movingFrame(10)] as const;
const GUARDS = specialFrame(0, 1, 2);
const IS_HIT = specialFrame(3);
const CHEERS = specialFrame(4);
/** Frames of an attack: the raised weapon, then three phases of the strike. */
const BLOW = [0, 1, 2, 3].map((phase): Frame => ({ strip: 'Atk', views: [phase, 4 + phase, 8 + phase] }));

export interface Act {
  shows: Frame | ((step: number) => Frame);
  /** Sounds by step. 'job' stands for the sound that the unit's job makes when it attacks. */
  sounds?: Readonly<Record<number, number | 'job'>>;
  /** Step after which the unit rests again. Without it a command ends the state. */
  ends?: number;
  /** Step in which the unit leaves the field. */
  leaves?: number;
  /** Steps between the quarters of a full turn. */
  turns?: number;
}

const PHASE = Const.TIMER_ACTOR_ATTACK_FRAME;
const SECOND_BLOW = 5 * PHASE;
const blowFrame = (step: number) => BLOW[Math.min(Math.floor(step / PHASE), 3)]!;
const twoBlows = (step: number) => blowFrame(step < SECOND_BLOW ? step : step - SECOND_BLOW);

/** Offset of a unit in each phase of an attack, in pixels. At first it moves back. */
const LUNGE = [-10, 24, 34, 12] as const;
export const lungeIn = (frame: Frame): number => LUNGE[BLOW.indexOf(frame)] ?? 0;

const BREATH = Const.TIMER_ACTOR_CHANGE_STYLE_FRAME;
const breathFrame = (step: number) => WEAK[step % (2 * BREATH) < BREATH ? 0 : 1];

const SHOWN = 100;
const AT_ONCE = { 1: GameRes.SOUND_FAINT };
const LEAVES = 5 * Const.TIMER_ACTOR_LEAVE_NORMAL_FRAME;
const FALLS = 20 * Const.TIMER_ACTOR_LEAVE_NORMAL_FRAME;

function round(timer: number, shows: Act['shows'], sounds: Act['sounds']): Act {
  return { shows, sounds, turns: 3 * timer, ends: 12 * timer };
}
/** Frame of a turning unit. It changes in the middle of each quarter. */
const turnFrame = (step: number) => {
  const part = Math.floor((step - 1) / Const.TIMER_ACTOR_ROUND_SLOW_FRAME) % 3;
  return STANDS[part === 1 ? 0 : 1];
};
const TURNS = { 1: GameRes.SOUND_ACTOR_TURN };

export const actsByState: Readonly<Record<number, Act>> = {
  [Const.ACTOR_STATE_CELEBRATE]: { shows: CHEERS, sounds: AT_ONCE, ends: SHOWN },
  [Const.ACTOR_STATE_DEF]: { shows: GUARDS, sounds: AT_ONCE, ends: SHOWN },
  [Const.ACTOR_STATE_HITTED]: { shows: IS_HIT, sounds: AT_ONCE, ends: SHOWN },
  [Const.ACTOR_STATE_WEAK]: { shows: WEAK[0], sounds: AT_ONCE, ends: SHOWN },
  [Const.ACTOR_STATE_ATTACK_PREPARE]: {
    shows: BLOW[0]!,
    sounds: AT_ONCE,
    ends: Const.TIMER_ACTOR_PREPARE_ATTACK_DELAY,
  },
  [Const.ACTOR_STATE_ATTACK]: { shows: blowFrame, sounds: { 1: GameRes.SOUND_ATTACK }, ends: SHOWN },
  [Const.ACTOR_STATE_ATTACK_TWICE]: {
    shows: twoBlows,
    sounds: { 1: GameRes.SOUND_ATTACK, [SECOND_BLOW]: GameRes.SOUND_ATTACK },
    ends: 2 * SECOND_BLOW,
  },
  [Const.ACTOR_STATE_ROUND_SLOW]: round(Const.TIMER_ACTOR_ROUND_SLOW_FRAME, turnFrame, {
    ...TURNS,
    55: GameRes.SOUND_ACTOR_TURN,
  }),
  [Const.ACTOR_STATE_ROUND_NORMAL]: round(Const.TIMER_ACTOR_ROUND_NORMAL_FRAME, STANDS[0], TURNS),
  [Const.ACTOR_STATE_ROUND_QUICK]: round(Const.TIMER_ACTOR_ROUND_QUICK_FRAME, STANDS[0], TURNS),
  [Const.ACTOR_STATE_BREATH]: { shows: breathFrame, sounds: AT_ONCE, ends: 4 * BREATH },
  [Const.ACTOR_STATE_FAINT]: { shows: IS_HIT, sounds: AT_ONCE, ends: Const.TIMER_ACTOR_FAINT_FRAME },
  [Const.ACTOR_STATE_LEAVE_NORMAL]: { shows: WEAK[0], leaves: LEAVES },
  [Const.ACTOR_STATE_LEAVE_HIDE]: { shows: specialFrame(0), leaves: LEAVES },
  [Const.ACTOR_STATE_LEAVE_DEAD]: { shows: WEAK[0], sounds: { 30: GameRes.SOUND_ACTOR_LEAVE_DEAD }, leaves: FALLS },
  [Const.ACTOR_STATE_ATTACKED]: { shows: IS_HIT, ends: SHOWN },
  [Const.ACTOR_STATE_DEADLY_ATTACK_PREPARE]: {
    shows: BLOW[0]!,
    sounds: { 1: 'job', [Const.TIMER_ACTOR_DEADLY_ATTACK_SOUND_DELAY]: GameRes.SOUND_DEADLY_PREPARE_ATTACK },
    ends: SHOWN,
  },
  [Const.ACTOR_STATE_NORMAL_ATTACK]: { shows: blowFrame, ends: SHOWN },
  [Const.ACTOR_STATE_GOOD_GIVE]: {
    shows: CHEERS,
    sounds: { 1: GameRes.SOUND_GET_GOOD },
    ends: Const.TIMER_GOOD_GIVE_FRAME,
  },
  [Const.ACTOR_STATE_GOOD_ACCEPT]: { shows: CHEERS, ends: Const.TIMER_GOOD_ACCEPT_FRAME },
  [Const.ACTOR_STATE_SKILL_PREPARE]: { shows: BLOW[0]!, sounds: AT_ONCE },
  [Const.ACTOR_STATE_ATTACK_PREPARE_SOUND]: { shows: BLOW[0]!, sounds: { 1: 'job' } },
  [Const.ACTOR_STATE_ACTION_DEF]: { shows: GUARDS },
  [Const.ACTOR_STATE_CELEBRATE_NO_SOUND]: { shows: CHEERS, ends: 20 },
  [Const.ACTOR_STATE_MONEY_CHANGE]: { shows: CHEERS, ends: SHOWN },
};
