/** Buffs of a unit, at most one per type of effect: how they begin, last and end. */
import { isDrawn } from '../../../engine/base/random';
import { Const } from '../../Const';
import type { DicBuff, Seid } from '../../data/records';
import type { SkillAttr } from '../../data/SkillAttr';
import { SRPGApp } from '../../SRPGApp';
import type { HistoryActor } from '../HistoryActor';
import { ActBuff } from './ActBuff';

/** Two types of effects. The stronger one ends the weaker one, and blocks it while it lasts. */
const STRONGER = 12;
const WEAKER = 1;
/** Types that count how often the buff was applied: up to a limit, without a limit, and starting again each time. */
const COUNTED_TO_LIMIT = 13;
const COUNTED = 14;
const COUNTED_ANEW = 16;
/** Types of effects that may end or cause buffs at the start of a round. */
const HEALS = 115;
const BRINGS = 121;

/** Values of `iArmIndex`: no animation, the buff begins, the buff ends. */
const [SHOWN, COMES, ENDS] = [0, 1, 2];

const HARMFUL = 0;
const STATES = ['state_stun', 'state_puzzle', 'state_poison', 'state_palsy'] as const;
const STEPS = [
  'state_power',
  'state_defence',
  'state_intellegence',
  'state_explosion',
  'state_fortune',
  'state_speed',
] as const;

const rowOf = (buffId: number): DicBuff | undefined => SRPGApp.trData.m_mDataBuff[buffId];
const effectOf = (row: DicBuff): Seid | undefined => SRPGApp.trData.Init_seid[row.iSeidId];
const roundsOf = ({ iRound }: DicBuff) => Math.max(iRound, 1);
const sortedByKey = <Value>(map: ReadonlyMap<number, Value>) => [...map].sort(([a], [b]) => a - b);

/** Strength of a buff: its own, or the value of its effect if that has only one. */
function buffStrength(row: DicBuff, percent = 0): number {
  const values = effectOf(row)?.special_effe ?? [];
  return percent || (values.length === 1 ? values[0]! : 0);
}

function endBuff(unit: HistoryActor, buff: ActBuff): void {
  buff.iCurRound = 0;
  buff.iArmIndex = ENDS;
  removeEffect(unit, buff);
}
function removeEffect(unit: HistoryActor, { iBuffId }: ActBuff): void {
  const row = rowOf(iBuffId);
  if (row) unit.UnLoadBuffExtraSeid(row.iSeidId);
}

function start(unit: HistoryActor, buff: ActBuff, row: DicBuff, kind: number, counted: readonly number[]): void {
  buff.iBuffId = row.iId;
  buff.iCurRound = roundsOf(row);
  buff.iPercent = buff.iCasterActorId = 0;
  if (counted.includes(kind)) unit.mAddBuffNum.set(kind, [row.iSeidId, 1]);
  unit.LoadBuffExtraSeid(row.iSeidId, 0);
}

/**
 * Applies a new buff while another one of the same type is active. A helpful and a harmful buff cancel each other;
 * otherwise the stronger one remains.
 */
function applyOverRunning(unit: HistoryActor, existing: ActBuff, row: DicBuff, kind: number): void {
  const oldRow = rowOf(existing.iBuffId);
  if (existing.iCurRound && oldRow) {
    if ((oldRow.iEffectType === HARMFUL) !== (row.iEffectType === HARMFUL)) return endBuff(unit, existing);
    if (!row.iReset || buffStrength(oldRow, existing.iPercent) > buffStrength(row)) return;
    removeEffect(unit, existing);
  }
  start(unit, existing, row, kind, [COUNTED_ANEW]);
  existing.iArmIndex = COMES;
}

function count(unit: HistoryActor, kind: number, row: DicBuff, maximum = Number.POSITIVE_INFINITY): void {
  const [, times] = unit.mAddBuffNum.get(kind) ?? [0, 0];
  unit.mAddBuffNum.set(kind, [row.iSeidId, Math.min(times + 1, maximum)]);
}

function apply(unit: HistoryActor, row: DicBuff, { type: kind, special_effe }: Seid): void {
  const buffs = unit.m_mActorBuff;
  const isActive = (other: number) => (buffs.get(other)?.iCurRound ?? 0) > 0;
  if (kind === WEAKER && isActive(STRONGER)) return;
  if (kind === STRONGER && isActive(WEAKER)) {
    buffs.get(WEAKER)!.iCurRound = 0;
    removeEffect(unit, buffs.get(WEAKER)!);
  }
  const existing = buffs.get(kind);
  if (existing && kind === COUNTED_TO_LIMIT) return count(unit, kind, row, special_effe.at(-1));
  if (existing && kind === COUNTED) count(unit, kind, row);
  if (existing) return applyOverRunning(unit, existing, row, kind);
  const buff = new ActBuff();
  buff.iMaxRound = row.iRound;
  buffs.set(kind, buff);
  start(unit, buff, row, kind, [COUNTED_TO_LIMIT, COUNTED, COUNTED_ANEW]);
}

/** Pairs of a value and its chance, from all effects of a type. */
function groups(unit: HistoryActor, type: number): (readonly [what: number, chance: number])[] {
  const values = unit.getSpecialMap(type);
  const width = SRPGApp.trData.mSeidType[type]?.iEffNum ?? 2;
  return values.flatMap((value, index) => (index % width ? [] : [[value, values[index + 1] ?? 0] as const]));
}

/**
 * Counts a round for each buff. The unit's fortune can make a buff last longer. Returns the types of buffs that have
 * ended.
 */
function countDown(unit: HistoryActor, healsAll: boolean): number[] {
  const fortune = unit.getRealAbility(Const.ACTOR_ABILITY_FORTUNE);
  const ended: number[] = [];
  for (const [kind, buff] of sortedByKey(unit.m_mActorBuff)) {
    const row = rowOf(buff.iBuffId);
    if (!row || buff.iCurRound <= 0) continue;
    const isHealed = healsAll && row.iEffectType === HARMFUL;
    buff.iCurRound = isHealed ? 0 : buff.iCurRound - 1;
    const chanceToLast = row.iEffectType === HARMFUL ? fortune / 2 : 100 - fortune / 2;
    if (!buff.iCurRound && !isHealed && row.iIsRandom && isDrawn(chanceToLast)) buff.iCurRound = 1;
    if (!buff.iCurRound) {
      endBuff(unit, buff);
      ended.push(kind);
    } else if (row.iIsPlay === 1) buff.iArmIndex = COMES;
  }
  return ended;
}

const asMap = (ids: readonly number[]) => new Map(ids.map((id) => [id, 1] as const));

export const UnitBuffs = {
  /** Applies buffs. If several have the same type, only the one with the lowest id is applied. */
  updateActorBuff(buffList: ReadonlyMap<number, unknown>, _ptrSkill?: SkillAttr | null): void {
    const types = new Set<number>();
    for (const [buffId] of sortedByKey(buffList)) {
      const row = rowOf(buffId);
      const effect = row && effectOf(row);
      if (!effect || types.has(effect.type)) continue;
      types.add(effect.type);
      apply(this, row, effect);
    }
  },
  RoundStartUpdataBuff(): void {
    const heals: number[] = [];
    let healsAll = false;
    for (const [kind, chance] of groups(this, HEALS)) {
      healsAll = kind === SRPGApp.trData.mSeidType[HEALS]?.iClass;
      if (healsAll) break;
      if (isDrawn(chance)) heals.push(kind);
    }
    const ended = countDown(this, healsAll);
    const brings = groups(this, BRINGS).filter(([, chance]) => isDrawn(chance));
    const [added, recovered] = this.getRangeAddBuffIdList(this.x, this.y);
    this.updateActorBuff(asMap([...brings.map(([buffId]) => buffId), ...added.keys()]));
    this.updateBuffList(this.buffList);
    this.CancleActorDebuff(asMap([...heals, ...ended, ...recovered.keys()]));
  },
  CancleActorDebuff(TypeList: ReadonlyMap<number, unknown>): void {
    for (const [kind] of sortedByKey(TypeList)) {
      const buff = this.m_mActorBuff.get(kind);
      if (buff && rowOf(buff.iBuffId)?.iEffectType === HARMFUL) endBuff(this, buff);
    }
  },
  clearActorBuff(): void {
    for (const [, buff] of sortedByKey(this.m_mActorBuff)) removeEffect(this, buff);
    this.m_mActorBuff.clear();
  },
  /** Ends ailments and lowered abilities. */
  clearActorDeBuff(): void {
    for (const state of STATES) this[state] = 0;
    for (const state of STEPS) this[state] = Math.max(this[state], 0);
  },
  /** Buffs that units of the own camp cause on a tile, and types of buffs that they end there. */
  getRangeAddBuffIdList(dst_x: number, dst_y: number): [add: Map<number, 1>, recover: Map<number, 1>] {
    const { battleEnemy, battleFriend, battleOwn } = SRPGApp.history;
    const camp = this.relation === Const.ACTOR_RELATION_ENEMY ? battleEnemy : [...battleFriend, ...battleOwn];
    const [added, recovered]: [number[], number[]] = [[], []];
    for (const unit of camp) {
      if (unit.GetCurHp() <= 0) continue;
      added.push(...unit.getTotalRangeEffectDataList(Const.RANGE_ADD_BUFF, true, dst_x, dst_y));
      recovered.push(...unit.getTotalRangeEffectDataList(Const.RANGE_RECOVERY_BUFF, true, dst_x, dst_y));
    }
    const isHelpful = (buffId: number) => (rowOf(buffId)?.iEffectType ?? HARMFUL) !== HARMFUL;
    return [new Map(asMap(added.filter(isHelpful))), new Map(asMap(recovered))];
  },
  getAllEffectiveBuff(bIsBuff = false): ActBuff[] {
    return sortedByKey(this.m_mActorBuff)
      .map(([, buff]) => buff)
      .filter((buff) => buff.iCurRound > 0 && (!bIsBuff || rowOf(buff.iBuffId)?.iEffectType !== HARMFUL));
  },
  GetRunActionBuffList(): ActBuff[] {
    return sortedByKey(this.m_mActorBuff)
      .map(([, buff]) => buff)
      .filter(({ iArmIndex }) => iArmIndex !== SHOWN);
  },

  // A second, simple list of buffs, with their ids and remaining rounds.
  addBuffList(buffid: number): void {
    const round = rowOf(buffid)?.iRound ?? 0;
    const entry = this.buffList[this.getBuffIndex(buffid)];
    if (entry) entry.round = round;
    else this.buffList.push({ buffid, round });
  },
  updateBuffList(arr: readonly { buffid: number }[]): void {
    for (const { buffid } of [...arr]) {
      const entry = this.buffList[this.getBuffIndex(buffid)];
      if (!entry) this.addBuffList(buffid);
      else if (--entry.round <= 0) this.clearBuffList(buffid);
    }
  },
  getBuffRound(buffid: number): number {
    return this.buffList[this.getBuffIndex(buffid)]?.round ?? 0;
  },
  getBuffIndex(buffid: number): number {
    return this.buffList.findIndex((entry) => entry.buffid === buffid);
  },
  clearBuffList(buffid: number): void {
    const index = this.getBuffIndex(buffid);
    if (index >= 0) this.buffList.splice(index, 1);
  },
} satisfies ThisType<HistoryActor>;
