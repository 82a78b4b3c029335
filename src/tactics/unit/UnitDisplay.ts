/** How a unit is displayed: its poses and their duration, the pictures of its gear, and its states. */
import { loadItem } from '../../app/resources/addresses';
import { Const } from '../Const';
import { SRPGApp } from '../SRPGApp';
import type { HistoryActor } from './HistoryActor';
import { Sprite_SBattlerMove } from './Sprite_SBattlerMove';

/** Number of steps for which a script waits after each pose. For other poses it doesn't wait. */
const LENGTHS: Readonly<Record<number, number>> = {
  [Const.ACTOR_STATE_ATTACK_PREPARE]: Const.TIMER_ACTOR_PREPARE_ATTACK_DELAY,
  [Const.ACTOR_STATE_ATTACK]: 2 * Const.TIMER_ACTOR_ATTACK_FRAME,
  [Const.ACTOR_STATE_ATTACK_TWICE]: 10 * Const.TIMER_ACTOR_ATTACK_FRAME,
  [Const.ACTOR_STATE_ROUND_SLOW]: 12 * Const.TIMER_ACTOR_ROUND_SLOW_FRAME,
  [Const.ACTOR_STATE_BREATH]: 4 * Const.TIMER_ACTOR_CHANGE_STYLE_FRAME,
  [Const.ACTOR_STATE_FAINT]: Const.TIMER_ACTOR_FAINT_FRAME,
  [Const.ACTOR_STATE_ROUND_NORMAL]: 5 * Const.TIMER_ACTOR_ROUND_SLOW_FRAME,
  [Const.ACTOR_STATE_LEAVE_NORMAL]: 5 * Const.TIMER_ACTOR_LEAVE_NORMAL_FRAME,
  [Const.ACTOR_STATE_LEAVE_HIDE]: 5 * Const.TIMER_ACTOR_LEAVE_NORMAL_FRAME,
  [Const.ACTOR_STATE_LEAVE_DEAD]: 20 * Const.TIMER_ACTOR_LEAVE_NORMAL_FRAME,
  [Const.ACTOR_STATE_DEADLY_ATTACK_PREPARE]: 2 * Const.TIMER_ACTOR_PREPARE_ATTACK_DELAY,
  [Const.ACTOR_STATE_GOOD_GIVE]: Const.TIMER_GOOD_GIVE_FRAME,
  [Const.ACTOR_STATE_GOOD_ACCEPT]: Const.TIMER_GOOD_ACCEPT_FRAME,
  [Const.ACTOR_STATE_SKILL_PREPARE]: Const.TIMER_ACTOR_PREPARE_ATTACK_DELAY,
  [Const.ACTOR_STATE_ATTACK_PREPARE_SOUND]: Const.TIMER_ACTOR_PREPARE_ATTACK_DELAY,
};
/** Poses with which a unit leaves the field. */
export const LEAVES: readonly number[] = [
  Const.ACTOR_STATE_LEAVE_NORMAL,
  Const.ACTOR_STATE_LEAVE_HIDE,
  Const.ACTOR_STATE_LEAVE_DEAD,
];
/** Another code for the pose at rest. */
const AT_REST = 255;

const FAST = 2;
const PIXELS_PER_STEP = { fast: 12, slow: 6 };

/** Starts a walk along the chosen path. Returns the number of steps that it takes. */
function startWalk(unit: HistoryActor): number {
  unit.move_x = unit.move_y = 0;
  Sprite_SBattlerMove.move_step = 0;
  const isFast = SRPGApp.trData.occupations[unit.occupation_id]!.moveId === FAST;
  const pixels = isFast ? PIXELS_PER_STEP.fast : PIXELS_PER_STEP.slow;
  Sprite_SBattlerMove.PIXEL_PER_FRAME = pixels;
  const move = Sprite_SBattlerMove.moveList?.[Sprite_SBattlerMove.move_index];
  return move ? (move.path.length * Const.SCENE_TILE_WIDTH) / pixels + 1 : 0;
}

const EMPTY_SLOTS = ['weapon', 'clothes', 'mounts', 'book', 'ornaments', 'ding'].map(
  (name) => `image/NewUI_WuJiang_GQ_PList.Dir/WJ_${name}_gq.png`,
);

type State = keyof { [Name in keyof HistoryActor as Name extends `state_${string}` ? Name : never]: true };

const ailments: readonly (readonly [State, name: string, info: string, imgid: number])[] = [
  ['state_stun', '禁咒', '无法使用策略。', 3],
  ['state_puzzle', '混乱', '无法操作。', 4],
  ['state_palsy', '麻痹', '无法移动。', 2],
  ['state_poison', '中毒', '每回合HP减少。', 1],
];
/** Abilities that can change. Each has one picture for the raised ability and one for the lowered one. */
const steps: readonly (readonly [State, name: string, inWords: string])[] = [
  ['state_power', '攻击', '攻击力'],
  ['state_intellegence', '精神', '精神力'],
  ['state_defence', '防御', '防御力'],
  ['state_explosion', '爆发', '爆发力'],
  ['state_fortune', '士气', '士气'],
  ['state_speed', '移动', '移动'],
];
const FIRST_STEP_SIGN = 101;

export const UnitDisplay = {
  /** Starts a pose and moves the view to the unit. Returns the number of steps to wait. */
  setState(state: number): number {
    this.style = state === AT_REST ? Const.ACTOR_STATE_NORMAL : state;
    this.frame = 0;
    this.hide = 0;
    SRPGApp.history.CheckPosActor(this);
    if (LEAVES.includes(state)) this.hide = this.is_leave = 1;
    return state === Const.ACTOR_STATE_MOVE ? startWalk(this) : (LENGTHS[state] ?? 0);
  },
  getHeroEquipImage(soltId: number): string | null {
    const piece = this.mEquips[soltId]!;
    if (!piece.isNormalGood()) return EMPTY_SLOTS[soltId]!;
    const good = piece.getGoodAttr();
    return good && loadItem(good.image_id);
  },
  /** Lists the ailments, followed by raised and lowered abilities. */
  getAllStateInfo(): { id: number; name: string; info: string; imgid: number }[] {
    const ill = ailments.filter(([state]) => this[state]).map(([, name, info, imgid]) => ({ name, info, imgid }));
    const changed = steps.flatMap(([state, name, inWords], index) => {
      const step = this[state];
      if (!step) return [];
      const [arrow, word] = step > 0 ? ['↑', '上升'] : ['↓', '下降'];
      const imgid = FIRST_STEP_SIGN + index * 2 + (step > 0 ? 0 : 1);
      return [{ name: name + arrow, info: `${inWords}${word}。`, imgid }];
    });
    return [...ill, ...changed].map((row, index) => ({ id: index + 1, ...row }));
  },
} satisfies ThisType<HistoryActor>;
