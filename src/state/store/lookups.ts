/** Finds single rows of the tables, tells the kind of a row, and answers from the system record. */
import type * as rows from '../rows';
import { GameData } from './GameData';

/** Ids come as numbers and as texts of the same numbers. */
export type Id = number | string;

/** Finds a row by its id. Nearly always it stands at that place. */
function search<Row extends { id: number }>(table: rows.Table<Row> | null, id: Id): Row | undefined {
  const placed = table?.[Number(id)];
  if (placed?.id == id) return placed;
  return table?.find((row) => row?.id == id) ?? undefined;
}

export const getActorsData = (id: Id) => search(GameData.$dataActors, id);
export const getItemData = (id: Id) => search(GameData.$dataItems, id);
export const getWeaponsData = (id: Id) => search(GameData.$dataWeapons, id);
export const getArmorsData = (id: Id) => search(GameData.$dataArmors, id);
export const getClassesData = (id: Id) => search(GameData.$dataClasses, id);
export const getSkillsData = (id: Id) => search(GameData.$dataSkills, id);

export {
  getActorsData as getDataActors,
  getArmorsData as getDataArmors,
  getClassesData as getDataClasses,
  getItemData as getDataItems,
  getSkillsData as getDataSkills,
  getWeaponsData as getDataWeapons,
};

/** The row at this place of a table. */
function at<Row>(table: rows.Table<Row> | null, id: Id): Row | undefined {
  return table?.[Number(id)] ?? undefined;
}

export const getDataEnemies = (id: Id) => at(GameData.$dataEnemies, id);
export const getDataState = (id: Id) => at(GameData.$dataStates, id);
export const getDataGifts = (id: Id) => at(GameData.$dataGifts, id);
export const getDataAnimations = (id: Id) => at(GameData.$dataAnimations, id);
/** A hero's skins. Their row need not stand at the place of the hero's id. */
export const getDatapifu = (actorId: Id) => GameData.$pifu?.find((row) => row?.actorId == actorId) ?? undefined;

export const getSuiteffectData = () => GameData.$suiteffect;
export const getCircleMissionNPC = () => GameData.$dataCircleMissionNPC;
export const getQuestions = () => GameData.$questions;
export const getZhuangYuanFiled = () => GameData.$zhuangYuanFiled;
export const getZhuangYuanFiledData = () => GameData.$zhuangYuanFiledData;
export const getZhuangYuanTree = () => GameData.$zhuangYuanTree;

/** True for a row of the table itself, not for a copy. */
const isRowOf = (table: readonly unknown[] | null, row: unknown) => !!row && !!table?.includes(row);

export const isItem = (row: unknown): row is rows.ItemRow => isRowOf(GameData.$dataItems, row);
export const isWeapon = (row: unknown): row is rows.EquipRow => isRowOf(GameData.$dataWeapons, row);
export const isArmor = (row: unknown): row is rows.EquipRow => isRowOf(GameData.$dataArmors, row);
export const isSkill = (row: unknown): row is rows.SkillRow => isRowOf(GameData.$dataSkills, row);
/** A hero's row stands for the hero's shards. */
export const isSoul = (row: unknown): row is rows.ActorRow => isRowOf(GameData.$dataActors, row);

export function itemClass(row: unknown): 'item' | 'weapon' | 'armor' | 'soul' | 'skill' | 'null' {
  if (isItem(row)) return 'item';
  if (isWeapon(row)) return 'weapon';
  if (isArmor(row)) return 'armor';
  if (isSoul(row)) return 'soul';
  return isSkill(row) ? 'skill' : 'null';
}

/** Level of a map's enemies. A map may have several rows: the last one counts. */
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
