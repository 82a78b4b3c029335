/** Names of the eight attributes in both modes. */
import { Functions } from './Functions';
import type { Eight } from './rows';

const NAMES: Readonly<Record<keyof Eight, readonly [onMap: string, inTactics: string]>> = {
  hp: ['生命', '血量'],
  mp: ['法力', '蓝量'],
  atk: ['物攻', '攻击'],
  def: ['物防', '防御'],
  ints: ['法攻', '精神'],
  intsdef: ['法防', '法防'],
  burst: ['速度', '爆发'],
  fortune: ['幸运', '士气'],
};

export type ValueField = keyof Eight;
export const valueName = (field: ValueField): string => NAMES[field][Functions.isRPG() ? 0 : 1];
