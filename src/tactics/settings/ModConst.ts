/** Rules of the tactics mode: numbers and switches from the table of constants. */
import { GameDataManager } from '../../state/GameDataManager';
import { Const } from '../Const';
import { SRPGApp } from '../SRPGApp';

/** Columns whose field has a different name. */
const RENAMED: Readonly<Record<string, string>> = {
  MAX_FRIEND_ARMY_NUM: 'NEW_MAX_FRIEND_ARMY_NUM',
  MAX_ENEMY_ARMY_NUM: 'NEW_MAX_ENEMY_ARMY_NUM',
  MAX_SKILL_NUM: 'NEW_MAX_SKILL_NUM',
  MAX_GOOD_LEVEL: 'NEW_MAX_GOOD_LEVEL',
  MAX_SPECIAL_GOOD_LEVEL: 'NEW_MAX_SPECIAL_GOOD_LEVEL',
  WEAPON_NUM: 'NEW_WEAPON_NUM',
  COAT_NUM: 'NEW_COAT_NUM',
};
/** Experience for levels that are not in the table. */
const OUT_OF_REACH = 100_000;

/** Type for `getLevelExp` that stands for units. The other types stand for goods. */
export const UNIT_LEVELS = 1;

export class ModConst {
  // Maximum number of units per side. 0 allows none.
  NEW_MAX_FRIEND_ARMY_NUM = 0;
  NEW_MAX_ENEMY_ARMY_NUM = 0;
  NEW_MAX_SKILL_NUM = 100;
  ENEMY_MAX_LEVEL = 50;

  // Maximum levels of plain and special goods, and numbers that define how these levels depend on the army's level.
  NEW_MAX_GOOD_LEVEL = 0;
  NEW_MAX_SPECIAL_GOOD_LEVEL = 0;
  /** Highest step of plain goods. */
  NEW_MAX_GOOD_STEP = 2;
  NEW_EQUIPMENT_CLASS = 12;
  NEW_GENERAL_EQUIPMENT_DEFAULT_LEVEL = 4;
  NEW_SPECIAL_EQUIPMENT_DEFAULT_LEVEL = 4;
  NEW_GENERAL_ITEM_UPGRADE_EXPERIENCE = 100;
  NEW_SPECIAL_ITEM_UPGRADE_EXPERIENCE = 150;

  // Levels required for promotions. 0 means that the promotion doesn't exist.
  FIRST_TRANSFER_LEVEL_STRICT = 15;
  SECOND_TRANSFER_LEVEL_STRICT = 30;
  THIRD_TRANSFER_LEVEL_STRICT = 0;

  // Numbers with which scripts find goods in the table.
  OLD_GOOD_NUM = 104;
  NEW_WEAPON_NUM = 0;
  NEW_COAT_NUM = 0;

  // Battle.
  /** Percentage by which an ability changes when it is raised or lowered. 0 means 30. */
  BUFF_PROPORTION_NUM = 0;
  /** 1 if effects of the same type are added up. */
  TYPE_CAN_SUPERPOSITION = 0;
  IS_HALF_BASEABILITY = 1;
  IS_REAL_ADD_ABILITY = 0;
  IS_OPEN_INIT_FIVE_BASE_ABILITY = 0;
  /** Minimum damage by enemies, absolute and as a percentage of the target's health. */
  LOWEST_HURT_BYNUM = 0;
  LOWEST_HURT_BYPERCENT = 0;
  /** Percentage by which each miss increases the next chance to hit a unit of the player. */
  MISS_PERCENT = 0;
  DEADLY_AI = 0;
  IS_WUJIANG_KEZHI_DANDU_JISUAN = 0;
  OPEN_NEW_AI_LOGIC = 0;
  MODIFY_GOODS_EFFECT = 0;
  /** Switches on the effects of weather, time of day and ground: 1 all of them, 2 all except the ground. */
  OPEN_WEATHER_TERRAIN_SUIT_EFFECT = 0;
  LIMIT_MAX_ARMY_AI = 0;
  SET_LAND_REMOVE_BARRIER = 0;
  /**
   * If 0, the base level is that of the player's units in battle, otherwise that of the army. With 2, plain goods also
   * stay unchanged.
   */
  SPECIAL_CALC_GOOD_LEVEL = 0;
  VAR_DONT_CLEAN = 0;

  // Pictures and stories.
  SKILLS_SUPPORT_PNG = 0;
  HIT_AREA_SUPPORT_PNG = 0;
  MCALL_SUPPORT_PNG = 0;
  IS_SMALL_GATE = 0;
  BACKGROUND_INTRODUCTION_IS_BIG_HEAD_IMAGE = 0;
  DISABLE_SHOW_EVENTNAME_SCENENAME = 0;
  SHOW_BLACK_SCENE_BETWEEN_SCENES = 0;
  IS_STORY_CONTINUE = 0;
  SET_R_IMAGE_ID = 0;
  USE_PREVIOUS_SCRIPT_READING = 0;

  // Editions with their own rules.
  BRAVOK_AI = 0;
  BRAVOK2_AI = 0;
  ONDRIK_4DSCRIPT = 0;
  PALUVE_AI = 0;
  IS_PALUVE_TALK = 0;
  MERIDO_WEIGONG = 0;
  XIN_MERIDO_AI = 0;
  HESKAR_AI = 0;
  KVQPD_AI = 0;
  ombrix_AI = 0;
  IS_TELMARIS = 0;

  ENABLE_HANDBOOK_ACTOR = 0;

  // Set while the tables are built: the index of the first consumable, and the number of consumables.
  NEW_NONE_CONSUME_GOODS_NUM = 0;
  NEW_CONSUME_GOODS_NUM = 0;

  /** Reads the first row of the table. If a column is missing, its field is not changed. */
  loadConfig(): void {
    const row = GameDataManager.$constData?.find(Boolean);
    if (!row) return;
    const rules = this as unknown as Record<string, unknown>;
    for (const [column, value] of Object.entries(row)) {
      const name = RENAMED[column] ?? column;
      if (typeof rules[name] === 'number' && Number.isFinite(value)) rules[name] = value;
    }
    if (Number.isFinite(row.MAX_GOOD_STEP)) this.NEW_MAX_GOOD_STEP = row.MAX_GOOD_STEP! - 1;
    Const.MAX_SKILL_NUM = this.NEW_MAX_SKILL_NUM;
  }
  InitConfig(): void {
    this.NEW_MAX_SKILL_NUM = Math.max(this.NEW_MAX_SKILL_NUM, SRPGApp.trData.skill_num);
  }

  /** Experience between this level and the next, by type: 1 units, 2 plain goods, 3 special goods. */
  getLevelExp(type: number, level: number): number {
    if (type === UNIT_LEVELS) return SRPGApp.trData.actorLevelExp[level] ?? OUT_OF_REACH;
    if (type === 2) return this.NEW_GENERAL_ITEM_UPGRADE_EXPERIENCE;
    return type === 3 ? this.NEW_SPECIAL_ITEM_UPGRADE_EXPERIENCE : 0;
  }
}
