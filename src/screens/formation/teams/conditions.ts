/** Conditions that open a place for a saved team. */
import { Functions } from '../../../state/Functions';
import { GameDataManager } from '../../../state/GameDataManager';
import { ObjectManager } from '../../../state/ObjectManager';
import type { UnlockRow } from '../../../state/rows';

const text = (index: number, usual: string) => Functions.getMultilingualString(74, index, usual);

interface Condition {
  words(amount: number): string;
  /** The player's amount of whatever the condition counts. */
  owned(): number;
}

const conditions: Readonly<Record<number, Condition>> = {
  1: { words: () => text(3, '免费解锁'), owned: () => Number.POSITIVE_INFINITY },
  2: {
    words: (amount) => text(4, '花费') + amount + text(5, '元宝解锁'),
    owned: () => GameDataManager.$playerInfo.yuanbao,
  },
  3: {
    words: (amount) => text(6, '明月') + amount + text(7, '级解锁'),
    owned: () => ObjectManager.$gameActors.getLeaderLevel(),
  },
  4: {
    words: (amount) => text(8, '花费') + amount + text(9, '铜钱解锁'),
    owned: () => GameDataManager.$playerInfo.gold,
  },
  5: {
    words: (amount) => text(10, 'vip') + amount + text(11, '级解锁'),
    owned: () => GameDataManager.$playerInfo.vip_lv,
  },
};

export const getDesString = (type: number, amount: number): string => conditions[type]?.words(amount) ?? '';

export const isMet = ({ type, number }: UnlockRow): boolean => (conditions[type]?.owned() ?? 0) >= number;
