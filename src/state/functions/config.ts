/**
 * Look-ups that nearly every screen and rule uses: configuration values, formulas and texts of the server's tables. Stories
 * and tables call some of them by name that nothing here uses.
 */
import { number } from '../../engine/expr';
import { formulaIds } from '../formulaIds';
import { GameDataManager } from '../GameDataManager';

/** Compares ids and keys, which come as numbers or as texts of the same numbers. */
const same = (a: unknown, b: unknown) => String(a) === String(b);

type Configuration = typeof GameDataManager.$gameConfig;
/** Values of the current table. They are kept because the rules of battle ask for them all the time. */
let known: { table: Configuration | null; values: Map<string, string | number> } = { table: null, values: new Map() };

function configText(key: string): string | number | undefined {
  const { $gameConfig: table } = GameDataManager;
  if (table !== known.table) {
    const values = (table ?? []).flatMap((row) => (row ? [[row.key, row.value] as const] : []));
    // If a key stands there twice, its first row counts.
    known = { table, values: new Map(values.reverse()) };
  }
  return known.values.get(key);
}

/** The value of a configuration key, worked out; 0 without the key. */
export function getConfigValue(key: string): number {
  const text = configText(key);
  return text === undefined ? 0 : number(text, {}, 0);
}

/** True under the rules and screens of the map mode, false under the tactics-style ones. */
export function isRPG(): boolean {
  return configText('UIshiyongbanben') === undefined || getConfigValue('UIshiyongbanben') === 1;
}

/** Heroes that the story gives, joined by "&". */
export function getActorIDByConfige(): string {
  return String(configText('sourceOfHeroesWithStory') ?? '0');
}

export function getdaojukaiqi(): string | number | false {
  return configText('daojukaiqi') ?? false;
}

/** Points that one attribute fruit adds to a statistic. */
export const getAtrributeAddValue = () => getConfigValue('liuweiguochiyigejiadeshuxing');
/** Attribute fruits that a hero may eat for each of its levels; 0 for no limit. */
export const getAtrributeLevelLimit = () => getConfigValue('xiaohaoliuweiguodedengjixianzhi');
export const getLeaderCanEatExp = () => getConfigValue('zhujuechijingyanguoxianzhi');
export const getPvpFreeCountInConfig = () => getConfigValue('jingjichangmianfeicishu');
/** Arena fights that may be bought, by the player's VIP level. */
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

/** A formula's text, not worked out: the caller does that with its own names in scope. */
export function getFormula(type: number, defaultValue: string | number = 0): string | number {
  const table = GameDataManager.$gongshi;
  const placed = table?.[type];
  const row =
    placed && same(placed.type, type) ? placed : table?.find((formula) => formula && same(formula.type, type));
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

/** A text of the server's table, or else the given one. */
export function getMultilingualString(id: number, index: number, str: string): string {
  const group = GameDataManager.$ChineseString?.find((row) => row && same(row.id, id));
  return group?.array?.find((entry) => entry && same(entry.index, index))?.content || str;
}

export function getDescriptionString(id: number): string | 0 {
  return GameDataManager.$String?.find((row) => row && same(row.id, id))?.content ?? 0;
}

/** True where fixed texts show their traditional form. */
export function changeWordStyle(): boolean {
  return GameDataManager.serverType === 6;
}

/** The one of two forms of a fixed text that the players of this edition read. */
export function inStyle(simplified: string, traditional: string): string {
  return changeWordStyle() ? traditional : simplified;
}
