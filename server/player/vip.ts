/** The advantages of VIP levels. */
import { clamp } from '../../src/engine/base/num';
import type { Settlement } from '../../src/net/routes/records';
import { formulaIds } from '../../src/state/formulaIds';
import { offers } from '../../world/index';
import type { Player, Realm } from '../Realm';
import { profile } from './profile';
import { configValue, formula } from './tables';

/** Bonuses of each VIP level, as parts of the usual amount. */
const RATES = { addExpRate: 0.02, addGoldRate: 0.02, reduceFoodRate: 0.02 };
const DROP_RATE = 0.03;

export function vipEffect(player: Player): Settlement['vipEffect'] {
  const { vip_lv } = profile(player);
  const rates = Object.entries(RATES).map(([name, rate]) => [name, (rate * 100 * vip_lv) / 100]);
  return { ...(Object.fromEntries(rates) as typeof RATES), dropEquipItemRate: 1 + DROP_RATE * vip_lv };
}

export function addVipExperience(player: Player, points: number): void {
  const ownProfile = profile(player);
  ownProfile.vip_EXP += points;
  ownProfile.vip_lv = offers.vipExperience.findLastIndex((least) => ownProfile.vip_EXP >= least);
}

const percent = (rate: number, level: number) => `${Math.round(rate * level * 100)}%`;

/** The privileges of a level, for its popup. Above the highest level they stay the same. */
export function vipPrivileges(realm: Realm, vipLV: number): { title: string; message: string }[] {
  const level = clamp(Math.trunc(vipLV), 0, offers.vipExperience.length - 1);
  const hours = formula(realm, formulaIds.trainingTime, { vipLV: level }) / 3_600_000;
  const rows: [title: string, message: string][] = [
    ['战斗经验', `+${percent(RATES.addExpRate, level)}`],
    ['战斗铜币', `+${percent(RATES.addGoldRate, level)}`],
    ['行军粮草', `-${percent(RATES.reduceFoodRate, level)}`],
    ['装备掉落', `+${percent(DROP_RATE, level)}`],
    ['每日修炼时长', `${hours}小时`],
    ['每日加购演武', `${configValue(realm, 'jingjichangfufeicishu') * level}次`],
  ];
  const { fightsInLine } = offers.modes[realm.mode];
  const opened = offers.vipOpens
    .filter(([least, , , isForLines]) => level >= least && (fightsInLine || !isForLines))
    .map(([, ...row]) => row);
  return [...rows, ...opened].map(([title, message]) => ({ title, message }));
}
