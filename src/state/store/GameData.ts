/**
 * The client's copy of the server's data, and a few values that the whole client shares. The tables are null before a
 * log-in. Only code that can run before then has to check for that.
 */
import { number } from '../../engine/expr';
import { host } from '../../engine/host/host';
import { services } from '../../services';
import { formulaIds } from '../formulaIds';
import type { Game_Message } from '../play/Game_Message';
import type { Game_SelfSwitches } from '../play/Game_SelfSwitches';
import type { Game_Switches } from '../play/Game_Switches';
import type { Game_Variables } from '../play/Game_Variables';
import type { MilkData } from '../play/MilkData';
import type * as rows from '../rows';
import { ServerType } from '../serverTypes';
import type { Live } from './live';

/**
 * Null for a field that a log-in fills, or the next map. The type leaves it out, since nearly all code runs while
 * somebody plays.
 */
export const noneYet = <Held>() => null as Held;
const emptyTable = <Row>() => noneYet<rows.Table<Row>>();

const AUDIO_EXT = host.isNative ? '.ogg' : '.m4a';
const uiSound = (name: string) => `GlobalRes/audio/${name}${AUDIO_EXT}`;

export class GameData {
  // System and texts.
  static $dataSystem = noneYet<rows.SystemRecord>();
  static $gameConfig = emptyTable<rows.ConfigRow>();
  static $gongshi = emptyTable<rows.FormulaRow>();
  static $ChineseString = emptyTable<rows.UiTextGroup>();
  static $String = emptyTable<rows.DescRow>();

  // Maps.
  static $dataTilesets = emptyTable<rows.TilesetRow>();
  static $dataCommonEvents = emptyTable<rows.CommonEventRow>();
  static $dataCities = emptyTable<rows.CityRow>();
  static $mapConfig = emptyTable<rows.MapLinkRow>();
  static $gameSpine = emptyTable<rows.SpineRow>();
  static $hideEvent = emptyTable<rows.HideEventRow>();
  static $anniu = emptyTable<rows.TipsButtonRow>();
  static $anNiuZuoBiao = emptyTable<rows.TeleportRow>();
  static $pveBossControl = emptyTable<rows.BossControlRow>();
  static $training = emptyTable<rows.TrainingRow>();
  static $guanzhiwen = emptyTable<rows.PostRow>();
  static $guanzhiwu = emptyTable<rows.PostRow>();

  // Battle.
  static $dataSkills = emptyTable<rows.SkillRow>();
  static $dataStates = emptyTable<rows.StateRow>();
  static $dataAnimations = emptyTable<rows.AnimationRow>();
  static $dataEnemies = emptyTable<rows.EnemyRow>();
  static $dataTroops = emptyTable<rows.TroopRow>();
  static $gameFormations = emptyTable<rows.FormationTypeRow>();
  static $zhenrong = emptyTable<rows.UnlockRow>();

  // Heroes, items, equipment and effects.
  static $dataActors = emptyTable<rows.ActorRow>();
  static $dataClasses = emptyTable<rows.ClassRow>();
  static $dataItems = emptyTable<rows.ItemRow>();
  static $dataWeapons = emptyTable<rows.EquipRow>();
  static $dataArmors = emptyTable<rows.EquipRow>();
  static $pinjie = emptyTable<rows.PinjieRow>();
  static $qualityUp = emptyTable<rows.QualityUpRow>();
  static $qualitycontrol = emptyTable<rows.QualityControlRow>();
  static $seniorfruit = emptyTable<rows.SeniorFruitRow>();
  static $pifu = emptyTable<rows.SkinRow>();
  static $dic_level_exp = emptyTable<rows.LevelExpRow>();
  static $qianghua = emptyTable<rows.QianghuaRow>();
  static $dataSpecialEffect = emptyTable<rows.SpecialEffectRow>();
  static $fixeffect = emptyTable<rows.EffectRow>();
  static $randomeffect = emptyTable<rows.EffectRow>();
  static $suiteffect = emptyTable<rows.SuitRow>();
  static $jiacheng = emptyTable<rows.BonusRow>();

  // Shops and activities.
  static $MapShopControl = emptyTable<rows.ShopRow>();
  static $exchange = emptyTable<rows.ExchangeRow>();
  static $itemchange = emptyTable<rows.ItemChangeRow>();
  static $smelt = emptyTable<rows.SmeltRow>();
  static $smeltshop = emptyTable<rows.SmeltShopRow>();
  static $dataGifts = emptyTable<rows.GiftRow>();
  static $carnival = emptyTable<rows.CarnivalRow>();

  // Manor.
  static $zhuangYuanFiled = emptyTable<rows.FieldRow>();
  static $zhuangYuanFiledData = emptyTable<rows.FieldLevelRow>();
  static $zhuangYuanTree = emptyTable<rows.TreeRow>();
  static $zhuangYuanLevelUpControl = emptyTable<rows.ManorLevelRow>();
  static $zhuangYuanChaYi = emptyTable<rows.ManorNoteRow>();

  // Drill.
  static $solider = emptyTable<rows.SoldierRow>();
  static $soldierskill = emptyTable<rows.SoldierSkillRow>();
  static $soldierbuilding = emptyTable<rows.CampRow>();
  static $mission03Soldier = emptyTable<rows.SoldierTaskRow>();
  static $tech01archer = emptyTable<rows.TechRow>();
  static $tech02infantry = emptyTable<rows.TechRow>();
  static $tech03cavalry = emptyTable<rows.TechRow>();
  static $tech04apparatus = emptyTable<rows.TechRow>();
  static $tech05interior = emptyTable<rows.TechRow>();
  static $techquicken = emptyTable<rows.QuickenRow>();
  static $soldiersundry = emptyTable<rows.SundryRow>();
  static $matchgift = emptyTable<rows.LadderGiftRow>();
  static $matchcost = emptyTable<rows.LadderCostRow>();
  static $matchitemcost = emptyTable<rows.LadderItemCostRow>();
  static $flag = emptyTable<rows.FlagRow>();
  static $flagbegin = emptyTable<rows.FlagStartRow>();
  static $flageffect = emptyTable<rows.FlagEffectRow>();

  // Season pass and magic weapons.
  static $warlord = emptyTable<rows.PassRow>();
  static $warlordcost = emptyTable<rows.PassCostRow>();
  static $grail = emptyTable<rows.GrailRow>();
  static $graileffect = emptyTable<rows.GrailEffectRow>();
  static $grailcost = emptyTable<rows.GrailCostRow>();
  static $grailbreakthroughcost = emptyTable<rows.GrailBreakRow>();
  static $grailpoint = emptyTable<rows.GrailPointRow>();

  // Tactics.
  static $constData = emptyTable<rows.ConstRow>();
  static $dic_atk_se = emptyTable<rows.AreaRow>();
  static $dic_mp_se = emptyTable<rows.AreaRow>();
  static $dic_gk = emptyTable<rows.StageRow>();
  static $dic_itemType = emptyTable<rows.ItemKindRow>();
  static $dic_job_class = emptyTable<rows.JobClassRow>();
  static $dic_job_pk = emptyTable<rows.JobPkRow>();
  static $dic_jobItem = emptyTable<rows.JobItemRow>();
  static $dic_jobTerrain = emptyTable<rows.JobTerrainRow>();
  static $dic_jobWalk = emptyTable<rows.JobTerrainRow>();
  static $dic_kill_txt = emptyTable<rows.KillRow>();
  static $dic_suiteffect = emptyTable<rows.SetRow>();
  static $dic_time = emptyTable<rows.TimeRow>();
  static $dic_weather = emptyTable<rows.WeatherRow>();
  static $map_terrain = emptyTable<rows.TerrainRow>();
  static $dic_buff = emptyTable<rows.OldBuffRow>();
  static $mSeidType = emptyTable<rows.EffectTypeRow>();
  static $mDataBuff = emptyTable<rows.BuffRow>();

  // Used only by stories.
  static $dataCircleMissionNPC = emptyTable<unknown>();
  static $questions = emptyTable<unknown>();

  // Loaded with the other tables, but not used.
  static $dataMapInfos = emptyTable<unknown>();
  static $dataPassiveskill = emptyTable<unknown>();
  static $strings = emptyTable<unknown>();
  static $soliderclasses = emptyTable<unknown>();
  static $dic_grade = emptyTable<unknown>();
  static $dic_jobSkill = emptyTable<unknown>();
  static $flagapper = emptyTable<unknown>();
  static $flagcost = emptyTable<unknown>();
  static $flagquality = emptyTable<unknown>();
  static $warlordexpget = emptyTable<unknown>();

  /** Effects by `seid`. */
  static $dataSpecialMap = noneYet<Map<number, rows.SpecialEffectRow>>();
  static $dataFixEffectMap = noneYet<Map<number, rows.EffectRow>>();
  static $dataRandomEffectMap = noneYet<Map<number, rows.EffectRow>>();

  /** The current map; null while it loads. */
  static $dataMap = noneYet<rows.MapRecord>();
  /** Maps of the current server that have been downloaded, by id. */
  static $mapData: Record<number, rows.MapRecord> = {};
  /** Units of the current war in tactics mode. */
  static $dataDispatch: rows.WarHeroRow[] | null = null;
  /** Addresses that replace those of single files. */
  static $resFileList: Record<string, string> = {};

  static $playerInfo = noneYet<rows.PlayerRecord>();

  // State of the running game, created again for each new game.
  static gameTemp = noneYet<Live<'Game_Temp'>>();
  static gameSystem = noneYet<Live<'Game_System'>>();
  static gameMessage = noneYet<Game_Message>();
  static gameSwitches = noneYet<Game_Switches>();
  static gameVariables = noneYet<Game_Variables>();
  static gameSelfSwitches = noneYet<Game_SelfSwitches>();
  /** Affinity between heroes. */
  static $gameDicMilk = noneYet<MilkData>();
  static $gameFarms = noneYet<Live<'Game_Farms'>>();
  /** Heroes in training. Arrives with the player's state. */
  static $gameTrainData: Live<'Game_TrainData'> | null = null;

  /** Name of the invasion in which the player takes part; "" for none. */
  static isManZuRuQin = '';
  static isShenShou = false;
  static rounds = 10;
  /** Heroes in the invasion, and the server's record of them. */
  static manZuRuQinActors: Live<'Game_Actor'>[] = [];
  static manZuRuQinActorsHPMP: rows.InvasionRoster | null = null;

  /** True: tables, maps and stories are loaded from files, not from the server. */
  static $LOCAL_DATA = false;
  /** True: the chosen server uses tactics mode. */
  static $IS_SRPG = false;
  static $TEST_ACCOUNT = false;
  static $DEBUG = false;
  static $isSteam = false;
  static steamId?: string | number;
  static $isNewPlayer = false;
  /** Type of the server list (see `ServerType`). */
  static serverType: number = ServerType.USUAL;
  /** Id of the chosen server. */
  static serverID: number | string = '';

  static $needUploadGame = false;
  static $changeSceneCount = 0;
  /** 0 until the first map of a run comes; then 3 if that was the country, and 1 for any other. */
  static $FirstInMap = 0;

  /** Size of a cell of the battle grid. */
  static ACTOR_SPRITE_WIDTH = 0;
  static ACTOR_SPRITE_HEIGHT = 0;
  static readonly IMAGE_SCALE = 2;

  static readonly AUDIO_EXT = AUDIO_EXT;
  static readonly $SND_FILE_CHOICE = uiSound('ui/table');
  static readonly $SND_FILE_CANCEL = uiSound('ui/cancel');
  static readonly $SND_FILE_TABLE = uiSound('ui/reward');
  static readonly $SND_FILE_COMPOSE = uiSound('ui/compose');
  static readonly $SND_FILE_BEGIN = uiSound('bgm/ui_104');

  private static cityNameSize?: number;

  /** Font size of the names above cities. It is evaluated only once. */
  static get CITY_NAME_SIZE(): number {
    GameData.cityNameSize ??= number(services.Functions.getFormula(formulaIds.cityNameSize, '35'), {}, 0);
    return GameData.cityNameSize;
  }
}
