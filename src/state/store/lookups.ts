/** Look-ups of single table rows, of the type of a row, and of values in the system record. */
import type * as rows from '../rows';
import { GameData } from './GameData';

/** Ids can be numbers or texts. */
export type Id = number | string;

/** Finds a row by its id. It usually has that index, which is tried first. */
function findById<Row extends { id: number }>(table: rows.Table<Row> | null, id: Id): Row | undefined {
  const atIndex = table?.[Number(id)];
  if (atIndex?.id == id) return atIndex;
  return table?.find((row) => row?.id == id) ?? undefined;
}

export const getActorsData = (id: Id) => findById(GameData.$dataActors, id);
export const getItemData = (id: Id) => findById(GameData.$dataItems, id);
export const getWeaponsData = (id: Id) => findById(GameData.$dataWeapons, id);
export const getArmorsData = (id: Id) => findById(GameData.$dataArmors, id);
export const getClassesData = (id: Id) => findById(GameData.$dataClasses, id);
export const getSkillsData = (id: Id) => findById(GameData.$dataSkills, id);

/** Second names of the same operations, for stories and formulas. */
export {
  getActorsData as getDataActors,
  getArmorsData as getDataArmors,
  getClassesData as getDataClasses,
  getItemData as getDataItems,
  getSkillsData as getDataSkills,
  getWeaponsData as getDataWeapons,
};

/** The row with this index. */
function rowAt<Row>(table: rows.Table<Row> | null, id: Id): Row | undefined {
  return table?.[Number(id)] ?? undefined;
}

export const getDataEnemies = (id: Id) => rowAt(GameData.$dataEnemies, id);
export const getDataState = (id: Id) => rowAt(GameData.$dataStates, id);
export const getDataGifts = (id: Id) => rowAt(GameData.$dataGifts, id);
export const getDataAnimations = (id: Id) => rowAt(GameData.$dataAnimations, id);
/** Row with the skins of a hero. Its index can differ from the hero's id. */
export const getDatapifu = (actorId: Id) => GameData.$pifu?.find((row) => row?.actorId == actorId) ?? undefined;

export const getSuiteffectData = () => GameData.$suiteffect;
export const getCircleMissionNPC = () => GameData.$dataCircleMissionNPC;
export const getQuestions = () => GameData.$questions;
export const getZhuangYuanFiled = () => GameData.$zhuangYuanFiled;
export const getZhuangYuanFiledData = () => GameData.$zhuangYuanFiledData;
export const getZhuangYuanTree = () => GameData.$zhuangYuanTree;

/** True if `row` is the object in the table itself, not a copy. */
const isRowOf = (table: readonly unknown[] | null, row: unknown) => !!row && !!table?.includes(row);

export const isItem = (row: unknown): row is rows.ItemRow => isRowOf(GameData.$dataItems, row);
export const isWeapon = (row: unknown): row is rows.EquipRow => isRowOf(GameData.$dataWeapons, row);
export const isArmor = (row: unknown): row is rows.EquipRow => isRowOf(GameData.$dataArmors, row);
export const isSkill = (row: unknown): row is rows.SkillRow => isRowOf(GameData.$dataSkills, row);
/** Rows of heroes represent their shards. */
export const isSoul = (row: unknown): row is rows.ActorRow => isRowOf(GameData.$dataActors, row);

export function itemClass(row: unknown): 'item' | 'weapon' | 'armor' | 'soul' | 'skill' | 'null' {
  if (isItem(row)) return 'item';
  if (isWeapon(row)) return 'weapon';
  if (isArmor(row)) return 'armor';
  if (isSoul(row)) return 'soul';
  return isSkill(row) ? 'skill' : 'null';
}

/** Level of the enemies on a map. If it has several rows, the last one counts. */
export function mapLevel(mapId: Id): number {
  return GameData.$dataCities?.slice(1).findLast((city) => city?.id == mapId)?.level ?? 1;
}

const localeBegins = (language: string) => !!GameData.$dataSystem?.locale?.startsWith(language);

export const isChinese = () => localeBegins('zh');
export const isKorean = () => localeBegins('ko');
export const isSideView = () => GameData.$dataSystem.optSideView;
export const windowTone = () => GameData.$dataSystem?.windowTone;
export const battleBgm = () => GameData.$dataSystem.battleBgm;
export const victoryMe = () => GameData.$dataSystem.victoryMe;
export const defeatMe = () => GameData.$dataSystem.defeatMe;
