/** The table of items, made from the list of things. */
import type { Flag, ItemRow, Table } from '../../../src/state/rows';
import { placedById } from '../build';
import type { Thing } from './Thing';
import { things } from './things';

/** Kind of an item that is gone after its use. In the tactics battles that is true of every item. */
const USED_UP = 999;

/** Number of the first item in the sheet of icons for the battle's banner. Skills come before. */
export const FIRST_ITEM_ICON = 160;

/** Type of items that the bag doesn't show. */
const HIDDEN = 3;

/** Columns that are the same for every item. */
const USUAL = {
  basiclevel: 0,
  seid: '',
  speed: 0,
  successRate: 100,
  repeats: 1,
  hitType: 0,
  tpGain: 0,
  animationId: 0,
  effect: '',
  mp3: 0,
  Itemtype: 0,
  itid: USED_UP,
  special_power: 0,
  up_ex: 0,
  skill_id: 0,
  mid_seid: '',
  super_seid: '',
  super1_seid: '',
  super2_seid: '',
  up_2level: '',
  cid: '',
  hid: '',
  up_val: 0,
  up_level: 0,
  level_max: 1,
  tujian_id: 0,
  sell_level: 0,
} satisfies Partial<ItemRow>;

function item({
  id,
  name,
  text,
  icon,
  quality,
  price = 0,
  type = 1,
  gift,
  composes,
  favour = 0,
  battle,
}: Thing): ItemRow {
  const flag = (yes: unknown): Flag => (yes ? 1 : 0);
  return {
    ...USUAL,
    id,
    name,
    note: text,
    description: text,
    info: text,
    iconIndex: battle ? FIRST_ITEM_ICON + id : 0,
    imageid: `${icon}_${id}`,
    quality,
    itypeId: type,
    hidetype: flag(type === HIDDEN),
    use: flag(gift),
    changetype: flag(composes),
    gifttype: gift ?? 0,
    ToGeneral: flag(favour),
    likingUp: favour,
    price,
    scope: battle?.scope ?? 0,
    occasion: battle ? 1 : 3,
    traits: [],
    params: [0, 0, 0, 0, 0, 0, 0, 0],
    damage: { type: 0, elementId: 0, formula: '', variance: 0, critical: false },
    effects: battle?.effects ?? [],
    ueid: battle?.use ?? 0,
    power: battle?.power ?? 0,
  };
}

export const items: Table<ItemRow> = placedById(things.map(item), (id) => {
  throw new Error(`There is no item ${id}`);
});
