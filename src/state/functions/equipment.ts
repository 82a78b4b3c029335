/** Attributes of a piece of equipment, the price of strengthening it, and the glow of rare items. */
import type { DisplayNode } from '../../engine/display/DisplayNode';
import { number } from '../../engine/expr';
import type { Skeleton } from '../../engine/skeleton/Skeleton';
import { services } from '../../services';
import { Channel } from '../channels';
import { formulaIds } from '../formulaIds';
import { GameDataManager } from '../GameDataManager';
import { itemIds } from '../ids';
import type { EquipInstance, EquipRow, EquipStats, InstEffect, RewardEntry, SkillRow, Trait } from '../rows';
import { AS_IN_TABLE, STATISTICS } from '../statistics';
import { getFormula, isRPG } from './config';
import { getRewardItems } from './items';

type Piece = Partial<Omit<EquipInstance, 'itemID' | 'type'>> & { itemtype?: EquipInstance['type'] };
type Cost = Pick<RewardEntry, 'itemID' | 'type' | 'count'> & Partial<RewardEntry>;

const GLOWS = 'spine/BorderSpine/';

/** Evaluates the formula of an attribute. It can use the piece's own values and the growth values of its table row. */
function valueAtLevel(
  data: EquipStats,
  base: readonly number[],
  index: number,
  standard: string,
  level: number,
): number {
  const growth = STATISTICS.map((name) => [`${name}up`, data[`${name}up`]]);
  const ownValues = STATISTICS.map((name, index) => [name, base[index]]);
  const formula = getFormula(formulaIds.gearStatistics + index, standard);
  return number(formula, { ...Object.fromEntries([...ownValues, ...growth]), level }, 0);
}

/** Replaces the attributes by the piece's own values, where it has any. */
function setOwnValues(data: EquipStats, value: (base: readonly number[], index: number) => number): void {
  const base = data.baseAttribute;
  if (!base?.length) return;
  STATISTICS.forEach((name, index) => {
    if (base[index] !== AS_IN_TABLE) data[name] = value(base, index);
  });
  data.params = STATISTICS.map((name) => data[name]);
}

function setOwnFields(data: EquipStats, { itemtype, selfID, specialEffectID, lv, baseAttribute }: Piece): void {
  Object.assign(data, { selfID, specialEffectID, lv, baseAttribute });
  if (itemtype) data.itemtype = itemtype;
}

function specialTrait({ specialEffectID }: Piece): Trait[] {
  const effect = GameDataManager.$dataSpecialEffect?.[specialEffectID ?? 0];
  return effect ? [{ code: effect.code!, dataId: effect.dataId!, value: effect.value! }] : [];
}

/** The trait objects themselves, not copies: a later change of a trait also applies to the piece. */
const traitsOf = (effects?: readonly (InstEffect | null)[] | null): Trait[] =>
  effects?.flatMap((effect) => effect?.traits ?? []) ?? [];

/**
 * Adds the attributes of a piece of older equipment: its values times its level. `data` must be a copy of the table
 * row, since it is changed.
 */
export function changeDataAttribute(data: EquipStats, attribute: Piece): EquipStats {
  const level = attribute.lv ?? 1;
  const isOwnChannel = services.WebviewBind.webChannelVersion() === Channel.own;
  setOwnFields(data, attribute);
  Object.assign(data, { fixEffect: attribute.fixEffect, randomEffects: attribute.randomEffects });
  setOwnValues(data, (base, index) =>
    isOwnChannel ? base[index]! * level : valueAtLevel(data, base, index, `${STATISTICS[index]}*level`, level),
  );
  data.traits.push(...specialTrait(attribute), ...traitsOf(attribute.fixEffect), ...traitsOf(attribute.randomEffects));
  return data;
}

/** Adds the attributes of a piece of newer equipment: its values, and the growth for each further level. */
export function changeDataAttr2(data: EquipStats, attribute: Piece): EquipStats {
  const steps = (attribute.lv ?? 1) - 1;
  setOwnFields(data, attribute);
  Object.assign(data, { fixEffect: attribute.fixEffect, randomEffects: attribute.randomEffects });
  setOwnValues(
    data,
    (base, index) => base[index]! + valueAtLevel(data, base, index, `${STATISTICS[index]}up*level`, steps),
  );
  for (const effect of attribute.fixEffect ?? []) {
    const user = GameDataManager.$fixeffect?.find((row) => row && row.seid == effect?.seid)?.traits[0]?.user;
    if (user && effect.traits[0]) (effect.traits[0] as Trait).user = user;
  }
  data.traits = [
    ...(isRPG() ? [] : data.traits),
    ...specialTrait(attribute),
    ...traitsOf(attribute.fixEffect),
    ...traitsOf(attribute.randomEffects),
  ];
  return data;
}

/** Adds the attributes of a piece without its fixed and random effects. */
export function equipAttribute(data: EquipStats, attribute: Piece): EquipStats {
  setOwnFields(data, attribute);
  setOwnValues(data, (base, index) => base[index]! * (attribute.lv ?? 1));
  data.traits.push(...specialTrait(attribute));
  return data;
}

/** Price of strengthening a piece from level `lv` to the next. */
export function equipLevelUpResources(equip: EquipRow, lv: number): Cost[] {
  if (equip.newequip) {
    const { quality, etypeId } = equip;
    const row = GameDataManager.$qianghua?.find(
      (price) => price?.quality == quality && price.level == lv && price.etypeId == etypeId,
    );
    return getRewardItems(row);
  }
  const [base = 0] = equip.material;
  const tens = Math.floor(lv / 10);
  const rest = lv % 10;
  const coins = rest ? (base + tens * 100) * 2 ** (rest - 1) : (base + (tens - 1) * 100) * 256 * (tens + 1);
  const minerals = rest ? 0 : base * 2 ** (tens - 1);
  const costs: readonly (readonly [itemID: number | undefined, count: number])[] = [
    [itemIds.coins, coins],
    [itemIds.stone, tens * base * 10],
    [equip.resourceid[0], minerals],
    [equip.resourceid[1], minerals / 5],
  ];
  return costs.flatMap(([itemID, amount]) => {
    const count = Math.floor(amount);
    return itemID && count ? [{ itemID, type: 'item', count }] : [];
  });
}

export function setQualitySK(image: DisplayNode, data: { quality: number }): void {
  setQualitySKbyQuality(image, data.quality);
}

/** Shows a shine for orange and higher qualities, and a glowing frame for golden and higher ones. */
export function setQualitySKbyQuality(image: DisplayNode, quality: number): void {
  const show = (name: string, lowestQuality: number, glow: string) => {
    const effect = image.getChildByName<Skeleton>(name);
    if (!effect) return;
    effect.visible = quality >= lowestQuality;
    effect.url = `${GLOWS}${glow}.sk`;
  };
  show('borereffect', 5, quality === 5 ? 'goldentx' : 'redtx');
  show('shinestar', 4, 'orangetx');
}

export function getMpCost(
  actor: { mmp: number } | null | undefined,
  skill: Partial<Pick<SkillRow, 'mpCost' | 'mpCostPercent'>>,
): number {
  const share = actor && skill.mpCostPercent ? Math.floor(actor.mmp * skill.mpCostPercent * 0.01) : 0;
  return (skill.mpCost || 0) + share;
}
