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
import type { Live } from './live';

/** Initial value of a field that the log-in fills. The type leaves out null. */
const empty = <Held>() => null as Held;
const table = <Row>() => empty<rows.Table<Row>>();

const AUDIO_EXT = host.isNative ? '.ogg' : '.m4a';
const uiSound = (name: string) => `GlobalRes/audio/${name}${AUDIO_EXT}`;

export class GameData {
  // System and texts.
  static $dataSystem = empty<rows.SystemRecord>();
  static $gameConfig = table<rows.ConfigRow>();
  static $gongshi = table<rows.FormulaRow>();
  static $ChineseString = table<rows.UiTextGroup>();
  static $String = table<rows.DescRow>();

  // Maps.
  static $dataTilesets = table<rows.TilesetRow>();
  static $dataCommonEvents = table<rows.CommonEventRow>();
  static $dataCities = table<rows.CityRow>();
  static $mapConfig = table<rows.MapLinkRow>();
  static $gameSpine = table<rows.SpineRow>();
  static $hideEvent = table<rows.HideEventRow>();
  static $anniu = table<rows.TipsButtonRow>();
  static $anNiuZuoBiao = table<rows.TeleportRow>();
  static $pveBossControl = table<rows.BossControlRow>();
  static $training = table<rows.TrainingRow>();
  static $guanzhiwen = table<rows.PostRow>();
  static $guanzhiwu = table<rows.PostRow>();

  // Battle.
  static $dataSkills = table<rows.SkillRow>();
  static $dataStates = table<rows.StateRow>();
  static $dataAnimations = table<rows.AnimationRow>();
  static $dataEnemies = table<rows.EnemyRow>();
  static $dataTroops = table<rows.TroopRow>();
  static $gameFormations = table<rows.FormationTypeRow>();
  static $zhenrong = table<rows.UnlockRow>();

  // Heroes, items, equipment and effects.
  static $dataActors = table<rows.ActorRow>();
  static $dataClasses = table<rows.ClassRow>();
  static $dataItems = table<rows.ItemRow>();
  static $dataWeapons = table<rows.EquipRow>();
  static $dataArmors = table<rows.EquipRow>();
  static $pinjie = table<rows.PinjieRow>();
  static $qualityUp = table<rows.QualityUpRow>();
  static $qualitycontrol = table<rows.QualityControlRow>();
  static $seniorfruit = table<rows.SeniorFruitRow>();
  static $pifu = table<rows.SkinRow>();
  static $dic_level_exp = table<rows.LevelExpRow>();
  static $qianghua = table<rows.QianghuaRow>();
  static $dataSpecialEffect = table<rows.SpecialEffectRow>();
  static $fixeffect = table<rows.EffectRow>();
  static $randomeffect = table<rows.EffectRow>();
  static $suiteffect = table<rows.SuitRow>();
  static $jiacheng = table<rows.BonusRow>();

  // Shops and activities.
  static $MapShopControl = table<rows.ShopRow>();
  static $exchange = table<rows.ExchangeRow>();
  static $itemchange = table<rows.ItemChangeRow>();
  static $smelt = table<rows.SmeltRow>();
  static $smeltshop = table<rows.SmeltShopRow>();
  static $dataGifts = table<rows.GiftRow>();
  static $carnival = table<rows.CarnivalRow>();

  // Manor.
  static $zhuangYuanFiled = table<rows.FieldRow>();
  static $zhuangYuanFiledData = table<rows.FieldLevelRow>();
  static $zhuangYuanTree = table<rows.TreeRow>();
  static $zhuangYuanLevelUpControl = table<rows.ManorLevelRow>();
  static $zhuangYuanChaYi = table<rows.ManorNoteRow>();

  // Drill.
  static $solider = table<rows.SoldierRow>();
  static $soldierskill = table<rows.SoldierSkillRow>();
  static $soldierbuilding = table<rows.CampRow>();
  static $mission03Soldier = table<rows.SoldierTaskRow>();
  static $tech01archer = table<rows.TechRow>();
  static $tech02infantry = table<rows.TechRow>();
  static $tech03cavalry = table<rows.TechRow>();
  static $tech04apparatus = table<rows.TechRow>();
  static $tech05interior = table<rows.TechRow>();
  static $techquicken = table<rows.QuickenRow>();
  static $soldiersundry = table<rows.SundryRow>();
  static $matchgift = table<rows.LadderGiftRow>();
  static $matchcost = table<rows.LadderCostRow>();
  static $matchitemcost = table<rows.LadderItemCostRow>();
  static $flag = table<rows.FlagRow>();
  static $flagbegin = table<rows.FlagStartRow>();
  static $flageffect = table<rows.FlagEffectRow>();

  // Season pass and magic weapons.
  static $warlord = table<rows.PassRow>();
  static $warlordcost = table<rows.PassCostRow>();
  static $grail = table<rows.GrailRow>();
  static $graileffect = table<rows.GrailEffectRow>();
  static $grailcost = table<rows.GrailCostRow>();
  static $grailbreakthroughcost = table<rows.GrailBreakRow>();
  static $grailpoint = table<rows.GrailPointRow>();

  // Tactics.
  static $constData = table<rows.ConstRow>();
  static $dic_atk_se = table<rows.AreaRow>();
  static $dic_mp_se = table<rows.AreaRow>();
  static $dic_gk = table<rows.StageRow>();
  static $dic_itemType = table<rows.ItemKindRow>();
  static $dic_job_class = table<rows.JobClassRow>();
  static $dic_job_pk = table<rows.JobPkRow>();
  static $dic_jobItem = table<rows.JobItemRow>();
  static $dic_jobTerrain = table<rows.JobTerrainRow>();
  static $dic_jobWalk = table<rows.JobTerrainRow>();
  static $dic_kill_txt = table<rows.KillRow>();
  static $dic_suiteffect = table<rows.SetRow>();
  static $dic_time = table<rows.TimeRow>();
  static $dic_weather = table<rows.WeatherRow>();
  static $map_terrain = table<rows.TerrainRow>();
  static $dic_buff = table<rows.OldBuffRow>();
  static $mSeidType = table<rows.EffectTypeRow>();
  static $mDataBuff = table<rows.BuffRow>();

  // Used only by stories.
  static $dataCircleMissionNPC = table<unknown>();
  static $questions = table<unknown>();

  // Loaded with the other tables, but not used.
  static $dataMapInfos = table<unknown>();
  static $dataPassiveskill = table<unknown>();
  static $strings = table<unknown>();
  static $soliderclasses = table<unknown>();
  static $dic_grade = table<unknown>();
  static $dic_jobSkill = table<unknown>();
  static $flagapper = table<unknown>();
  static $flagcost = table<unknown>();
  static $flagquality = table<unknown>();
  static $warlordexpget = table<unknown>();

  /** Effects by `seid`. */
  static $dataSpecialMap = empty<Map<number, rows.SpecialEffectRow>>();
  static $dataFixEffectMap = empty<Map<number, rows.EffectRow>>();
  static $dataRandomEffectMap = empty<Map<number, rows.EffectRow>>();

  /** The current map; null while it loads. */
  static $dataMap = empty<rows.MapRecord>();
  /** Maps of the current server that have been downloaded, by id. */
  static $mapData: Record<number, rows.MapRecord> = {};
  /** Units of the current war in tactics mode. */
  static $dataDispatch = empty<rows.WarHeroRow[]>();
  /** Addresses that replace those of single files. */
  static $resFileList: Record<string, string> = {};

  static $playerInfo = empty<rows.PlayerRecord>();

  // State of the running game, created again for each new game.
  static gameTemp = empty<Live<'Game_Temp'>>();
  static gameSystem = empty<Live<'Game_System'>>();
  static gameMessage = empty<Game_Message>();
  static gameSwitches = empty<Game_Switches>();
  static gameVariables = empty<Game_Variables>();
  static gameSelfSwitches = empty<Game_SelfSwitches>();
  /** Affinity between heroes. */
  static $gameDicMilk = empty<MilkData>();
  static $gameFarms = empty<Live<'Game_Farms'>>();
  /** Heroes in training. Arrives with the player's state. */
  static $gameTrainData = empty<Live<'Game_TrainData'>>();

  /** Name of the invasion in which the player takes part; "" for none. */
  static isManZuRuQin = '';
  static isShenShou = false;
  static rounds = 10;
  /** Heroes in the invasion, and the server's record of them. */
  static manZuRuQinActors: Live<'Game_Actor'>[] = [];
  static manZuRuQinActorsHPMP = empty<rows.InvasionRoster | null>();

  /** True: tables, maps and stories are loaded from files, not from the server. */
  static $LOCAL_DATA = false;
  /** True: the chosen server uses tactics mode. */
  static $IS_SRPG = false;
  static $TEST_ACCOUNT = false;
  static $DEBUG = false;
  static $isSteam = false;
  static steamId?: string | number;
  static $isNewPlayer = false;
  /** Type of the server list. Type 6 has texts in traditional characters. */
  static serverType = 2;
  /** Id of the chosen server. */
  static serverID: number | string = '';

  static $needUploadGame = false;
  static $changeSceneCount = 0;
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
