/** Look-ups that nearly every screen and rule uses: configuration values, formulas and texts of the server's tables. */
import { number } from '../../engine/expr';
import { GameDataManager } from '../GameDataManager';

/** Ids and keys come as numbers or as texts of the same numbers. */
const same = (a: unknown, b: unknown) => String(a) === String(b);

type Configuration = typeof GameDataManager.$gameConfig;
/** The values of the table that lies in the slot; the rules of battle ask for them all the time. */
let known: { table: Configuration | null; values: Map<string, string | number> } = { table: null, values: new Map() };

function configText(key: string): string | number | undefined {
  const { $gameConfig: table } = GameDataManager;
  if (table !== known.table) {
    const values = (table ?? []).flatMap((row) => (row ? [[row.key, row.value] as const] : []));
    // The first row of a key counts.
    known = { table, values: new Map(values.reverse()) };
  }
  return known.values.get(key);
}

export class ConfigFunctions {
  /** The value of a configuration key, worked out; 0 without the key. */
  static getConfigValue(key: string): number {
    const text = configText(key);
    return text === undefined ? 0 : number(text, {}, 0);
  }

  /** True under the rules and screens of the map mode, false under the tactics-style ones. */
  static isRPG(): boolean {
    return configText('UIshiyongbanben') === undefined || ConfigFunctions.getConfigValue('UIshiyongbanben') === 1;
  }

  /** Heroes that the story gives, joined by "&". */
  static getActorIDByConfige(): string {
    return String(configText('sourceOfHeroesWithStory') ?? '0');
  }

  static getdaojukaiqi(): string | number | false {
    return configText('daojukaiqi') ?? false;
  }

  /** How much one attribute fruit adds to a statistic. */
  static getAtrributeAddValue = () => ConfigFunctions.getConfigValue('liuweiguochiyigejiadeshuxing');
  /** Attribute fruits that a hero may eat for each of its levels; 0 for no limit. */
  static getAtrributeLevelLimit = () => ConfigFunctions.getConfigValue('xiaohaoliuweiguodedengjixianzhi');
  static getLeaderCanEatExp = () => ConfigFunctions.getConfigValue('zhujuechijingyanguoxianzhi');
  static getPvpFreeCountInConfig = () => ConfigFunctions.getConfigValue('jingjichangmianfeicishu');
  /** Arena fights that may be bought, by the player's VIP level. */
  static getPvpBuyCountInConfig = () =>
    ConfigFunctions.getConfigValue('jingjichangfufeicishu') * (GameDataManager.$playerInfo?.vip_lv ?? 0);
  static getLuckTurnTableItemID = () => ConfigFunctions.getConfigValue('shouhunzhuanpansuoxudaojuID');
  static getLuckTurnTableItemNum = () => ConfigFunctions.getConfigValue('shouhunzhuanpansuoxudaojushuliang');
  static getHeroCanBeyondLeader = () => ConfigFunctions.getConfigValue('wujiangdengjishifouchaoguozhujue');
  static getExpAttributeValue = () => ConfigFunctions.getConfigValue('jingyanguozengjiadeshuzhi');
  static getHeroCanEatEveryFruitNum = () => ConfigFunctions.getConfigValue('dangeguozishangxian');
  static getTABattleReport = () => ConfigFunctions.getConfigValue('gettabattlereport');
  static getActorImgClear = () => ConfigFunctions.getConfigValue('gettactorimgclear');
  static getChangeNameOpen = () => ConfigFunctions.getConfigValue('getchangenameopen');
  static isSpineEnable = () => ConfigFunctions.getConfigValue('shifoushiyonggugedonghua');
  static isHDResolutionEnable = () => ConfigFunctions.getConfigValue('shifoushiyonggaoqingfenbianlv');

  /** A formula's text, not worked out: the caller does that with its own names in scope. */
  static getFormula(type: number, defaultValue: string | number = 0): string | number {
    const table = GameDataManager.$gongshi;
    const placed = table?.[type];
    const row =
      placed && same(placed.type, type) ? placed : table?.find((formula) => formula && same(formula.type, type));
    return row?.gongshi ?? (defaultValue || 0);
  }

  static getCEFormula = () => ConfigFunctions.getFormula(1);
  static getHpFormula = () => ConfigFunctions.getFormula(30);
  static getMpFormula = () => ConfigFunctions.getFormula(31);
  static getAtkFormula = () => ConfigFunctions.getFormula(32);
  static getDefFormula = () => ConfigFunctions.getFormula(33);
  static getIntsFormula = () => ConfigFunctions.getFormula(34);
  static getIntsdefFormula = () => ConfigFunctions.getFormula(35);
  static getBurstFormula = () => ConfigFunctions.getFormula(36);
  static getFortuneFormula = () => ConfigFunctions.getFormula(37);
  static getPhysicHitRateFormula = () => ConfigFunctions.getFormula(38);
  static getSkillHitRateFormula = () => ConfigFunctions.getFormula(39);
  static getCriticalRateFormula = () => ConfigFunctions.getFormula(40);
  static getEnemiesHpFormula = () => ConfigFunctions.getFormula(122);
  static getEnemiesMpFormula = () => ConfigFunctions.getFormula(123);
  static getEnemiesAtkFormula = () => ConfigFunctions.getFormula(124);
  static getEnemiesDefFormula = () => ConfigFunctions.getFormula(125);
  static getEnemiesIntsFormula = () => ConfigFunctions.getFormula(126);
  static getEnemiesIntsdefFormula = () => ConfigFunctions.getFormula(127);
  static getEnemiesBurstFormula = () => ConfigFunctions.getFormula(128);
  static getEnemiesFortuneFormula = () => ConfigFunctions.getFormula(129);

  /** A text of the server's table, or the one that the code brings. */
  static getMultilingualString(id: number, index: number, str: string): string {
    const group = GameDataManager.$ChineseString?.find((row) => row && same(row.id, id));
    return group?.array?.find((entry) => entry && same(entry.index, index))?.content || str;
  }

  static getDescriptionString(id: number): string | 0 {
    return GameDataManager.$String?.find((row) => row && same(row.id, id))?.content ?? 0;
  }

  /** True where fixed texts show their traditional form. */
  static changeWordStyle(): boolean {
    return GameDataManager.serverType === 6;
  }

  /** The one of two forms of a fixed text that the players of this edition read. */
  static inStyle(simplified: string, traditional: string): string {
    return ConfigFunctions.changeWordStyle() ? traditional : simplified;
  }
}
