/** Items that shorten research, training and healing. The tables say by how much. */
import { timeNow } from '../../clock';
import type { Player } from '../../Realm';
import { demand, refuse } from '../../refuse';
import { Ledger } from '../goods/Ledger';

/** The beginning and the end of something, in milliseconds. */
export interface Span {
  since: number;
  until: number;
}

/** Rows of the tables that list the items for each purpose. */
const ITEMS = { research: 1, training: 2, healing: 3 } as const;

/**
 * Milliseconds that always remain after items were used, because the client asks for the result only after a countdown.
 */
const LAST_SECONDS = 5000;

/** Uses up to `count` items, but no more than are needed. */
export function quicken(player: Player, purpose: keyof typeof ITEMS, span: Span, item: number, count: number): Ledger {
  const { itemid, timequicken } = player.realm.tables.$techquicken[ITEMS[purpose]]!.itemcost;
  const saved = (timequicken[itemid.indexOf(item)] ?? refuse('该道具不能用于此处加速')) * 1000;
  demand(Number.isInteger(count) && count > 0, '使用数量不能为0！');
  const remaining = span.until - timeNow();
  demand(remaining > LAST_SECONDS, '即将完成，无需加速');
  const used = Math.min(count, Math.ceil(remaining / saved));
  const ledger = new Ledger(player);
  ledger.item(item, -used);
  const sooner = Math.max(0, Math.min(used * saved, remaining - LAST_SECONDS));
  span.since -= sooner;
  span.until -= sooner;
  return ledger;
}
