/** What a VIP level adds. */
import type { Settlement } from '../../src/net/routes/records';
import type { Player } from '../Realm';
import { profile } from './profile';

/** Parts for each level. */
const RATES = { addExpRate: 0.02, addGoldRate: 0.02, reduceFoodRate: 0.02 };
const DROP_RATE = 0.03;

export function vipEffect(player: Player): Settlement['vipEffect'] {
  const { vip_lv } = profile(player);
  const rates = Object.entries(RATES).map(([name, rate]) => [name, (rate * 100 * vip_lv) / 100]);
  return { ...(Object.fromEntries(rates) as typeof RATES), dropEquipItemRate: 1 + DROP_RATE * vip_lv };
}
