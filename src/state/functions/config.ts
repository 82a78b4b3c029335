/**
 * Look-ups in the server's tables: configuration values, formulas and texts. Some are called only by stories and
 * tables.
 */
import { number } from '../../engine/expr';
import { formulaIds } from '../formulaIds';
import { GameDataManager } from '../GameDataManager';
import { ServerType } from '../serverTypes';

/** Compares ids or keys, which can be numbers or texts. */
const isSameId = (a: unknown, b: unknown) => String(a) === String(b);

type Configuration = typeof GameDataManager.$gameConfig;
/** Values of the current configuration table. They are cached because the rules of battle read them constantly. */
let configCache: { table: Configuration | null; values: Map<string, string | number> } = {
  table: null,
  values: new Map(),
};

function configText(key: string): string | number | undefined {
  const { $gameConfig: table } = GameDataManager;
  if (table !== configCache.table) {
    const values = (table ?? []).flatMap((row) => (row ? [[row.key, row.value] as const] : []));
    // If the table has a key twice, the first row counts.
    configCache = { table, values: new Map(values.reverse()) };
  }
  return configCache.values.get(key);
}

/** Value of a configuration key as a number, or 0 if it is missing. */
export function getConfigValue(key: string): number {
  const text = configText(key);
  return text === undefined ? 0 : number(text, {}, 0);
}

/** True in map mode, false in tactics mode. */
export function isRPG(): boolean {
  return configText('UIshiyongbanben') === undefined || getConfigValue('UIshiyongbanben') === 1;
}

/** Ids of the heroes that the player gets from the story, joined by "&". */
export function getActorIDByConfige(): string {
  return String(configText('sourceOfHeroesWithStory') ?? '0');
}

export function getdaojukaiqi(): string | number | false {
  return configText('daojukaiqi') ?? false;
}

/** True if smiths sell this grade of gear after so many steps of the main story. Without a value, they sell all. */
export function isGradeForSale(grade: number, steps: number): boolean {
  const needed = configText('stepsForGradesOfGear');
  return needed === undefined || Number(String(needed).split('&')[grade - 1]) <= steps;
}

/** Points that a fruit adds to an attribute. */
export const getAtrributeAddValue = () => getConfigValue('liuweiguochiyigejiadeshuxing');
/** Fruits that a hero can eat per level; 0 for no limit. */
export const getAtrributeLevelLimit = () => getConfigValue('xiaohaoliuweiguodedengjixianzhi');
export const getLeaderCanEatExp = () => getConfigValue('zhujuechijingyanguoxianzhi');
export const getPvpFreeCountInConfig = () => getConfigValue('jingjichangmianfeicishu');
/** Number of arena fights that the player can buy, which depends on his VIP level. */
export const getPvpBuyCountInConfig = () =>
  getConfigValue('jingjichangfufeicishu') * (GameDataManager.$playerInfo?.vip_lv ?? 0);
export const getLuckTurnTableItemID = () => getConfigValue('shouhunzhuanpansuoxudaojuID');
export const getLuckTurnTableItemNum = () => getConfigValue('shouhunzhuanpansuoxudaojushuliang');
export const getHeroCanBeyondLeader = () => getConfigValue('wujiangdengjishifouchaoguozhujue');
export const getExpAttributeValue = () => getConfigValue('jingyanguozengjiadeshuzhi');
export const getHeroCanEatEveryFruitNum = () => getConfigValue('dangeguozishangxian');
export const getTABattleReport = () => getConfigValue('gettabattlereport');
export const getActorImgClear = () => getConfigValue('gettactorimgclear');
export const getChangeNameOpen = () => getConfigValue('getchangenameopen');
export const isSpineEnable = () => getConfigValue('shifoushiyonggugedonghua');
export const isHDResolutionEnable = () => getConfigValue('shifoushiyonggaoqingfenbianlv');

/** Text of a formula. The caller evaluates it with its own variables. */
export function getFormula(type: number, defaultValue: string | number = 0): string | number {
  const table = GameDataManager.$gongshi;
  const atIndex = table?.[type];
  const row =
    atIndex && isSameId(atIndex.type, type)
      ? atIndex
      : table?.find((formula) => formula && isSameId(formula.type, type));
  return row?.gongshi ?? (defaultValue || 0);
}

export const getCEFormula = () => getFormula(formulaIds.combatPower);
export const getHpFormula = () => getFormula(formulaIds.heroStatistics);
export const getMpFormula = () => getFormula(formulaIds.heroStatistics + 1);
export const getAtkFormula = () => getFormula(formulaIds.heroStatistics + 2);
export const getDefFormula = () => getFormula(formulaIds.heroStatistics + 3);
export const getIntsFormula = () => getFormula(formulaIds.heroStatistics + 4);
export const getIntsdefFormula = () => getFormula(formulaIds.heroStatistics + 5);
export const getBurstFormula = () => getFormula(formulaIds.heroStatistics + 6);
export const getFortuneFormula = () => getFormula(formulaIds.heroStatistics + 7);
export const getPhysicHitRateFormula = () => getFormula(formulaIds.weaponHit);
export const getSkillHitRateFormula = () => getFormula(formulaIds.skillHit);
export const getCriticalRateFormula = () => getFormula(formulaIds.critical);
export const getEnemiesHpFormula = () => getFormula(formulaIds.enemyStatistics);
export const getEnemiesMpFormula = () => getFormula(formulaIds.enemyStatistics + 1);
export const getEnemiesAtkFormula = () => getFormula(formulaIds.enemyStatistics + 2);
export const getEnemiesDefFormula = () => getFormula(formulaIds.enemyStatistics + 3);
export const getEnemiesIntsFormula = () => getFormula(formulaIds.enemyStatistics + 4);
export const getEnemiesIntsdefFormula = () => getFormula(formulaIds.enemyStatistics + 5);
export const getEnemiesBurstFormula = () => getFormula(formulaIds.enemyStatistics + 6);
export const getEnemiesFortuneFormula = () => getFormula(formulaIds.enemyStatistics + 7);

/** A text of the server's table or, if it is missing, `str`. */
export function getMultilingualString(id: number, index: number, str: string): string {
  const group = GameDataManager.$ChineseString?.find((row) => row && isSameId(row.id, id));
  return group?.array?.find((entry) => entry && isSameId(entry.index, index))?.content || str;
}

export function getDescriptionString(id: number): string | 0 {
  return GameDataManager.$String?.find((row) => row && isSameId(row.id, id))?.content ?? 0;
}

/** True in editions with traditional characters. */
export function changeWordStyle(): boolean {
  return GameDataManager.serverType === ServerType.TRADITIONAL;
}

/** Returns the text in the characters of this edition. */
export function inStyle(simplified: string, traditional: string): string {
  return changeWordStyle() ? traditional : simplified;
}
