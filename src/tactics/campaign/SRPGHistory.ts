/**
 * The state of the tactics campaign: all units, the army and its store, the sides of the battle, and the variables of
 * scripts.
 */
import { zeros } from '../../engine/base/num';
import { withParts } from '../../engine/base/withParts';
import { Const } from '../Const';
import { MaskedNumbers, maskedAccessors } from '../masked';
import { SRPGApp } from '../SRPGApp';
import { HistoryActor } from '../unit/HistoryActor';
import type { HistoryGood } from '../unit/HistoryGood';
import { ActorBattleGainData } from './ActorBattleGainData';
import { Army } from './Army';
import { Battlefield } from './Battlefield';
import { Camera } from './Camera';
import { HeroMirror } from './HeroMirror';
import { Levels } from './Levels';
import type { MapElem } from './MapElem';
import { Sides } from './Sides';
import { UnitImages } from './UnitImages';
import { Weather } from './Weather';

const COUNTERS = [
  ['GetCurRound', 'SetCurRound'],
  ['GetMaxRound', 'SetMaxRound'],
  ['GetExtraMaxRound', 'SetExtraMaxRound'],
  ['GetMoney', 'SetMoney'],
] as const;
const STAGE_OF_SCRIPT = COUNTERS.length;

const VARIABLES_3 = 4096;

class Counters {
  readonly masked = new MaskedNumbers(STAGE_OF_SCRIPT + 1);
}

export class SRPGHistory extends withParts(
  Counters,
  maskedAccessors(COUNTERS),
  HeroMirror,
  Army,
  Levels,
  Sides,
  Battlefield,
  Camera,
  Weather,
  UnitImages,
) {
  static readonly MAX_OWN_ARMY_NUM = 50;
  /**
   * Weather by the index that commands of scripts use: five profiles with the same six types, followed by the night.
   */
  static readonly AirArray = Array.from({ length: 36 }, (_, index) => (index < 30 ? index % 6 : 6));

  /**
   * All units by id, starting at 0. Units that the computer sends into battle additionally have an entry from 20000 on
   * (enemies) or from 30000 on (friends). There are gaps between these ranges.
   */
  actors: HistoryActor[] = [];

  // The army, in the order of joining. -1 marks a free place.
  ownArmy: number[] = new Array(SRPGHistory.MAX_OWN_ARMY_NUM).fill(-1);
  ownArmyNum = 0;
  /** Gear in the store, which no unit is wearing. */
  goods: HistoryGood[] = [];
  /** Number of each consumable item, starting with the first consumable in the table. */
  consume_goods: number[] = [];
  /** Additional effects by id of the goods, set by scripts. */
  Good_seid: Record<number, number[]> = {};
  base_level = 0;
  /** Additional levels for units that the computer sends into this battle. */
  level_add = 0;
  extend_value = 0;

  // The battle.
  battleOwn: HistoryActor[] = [];
  battleFriend: HistoryActor[] = [];
  battleEnemy: HistoryActor[] = [];
  /** The side whose turn it is. */
  curActionSide: number = Const.ACTOR_RELATION_OWN;
  cur_actor: HistoryActor | null = null;
  /** Leaders whose defeat decides the battle, or -1. */
  own_skipper_index = -1;
  enemy_skipper_index = -1;
  game_isFail = false;
  game_isFinish = false;
  readonly actorBattleGainData = new ActorBattleGainData();
  isSelectActor = true;
  /** Height of the bar of the selected unit, which covers the lower part of the view, in pixels. */
  covered = 0;

  // The story scene. When a figure leaves, its entry in the list becomes null.
  RedeActor: (HistoryActor | null)[] = [];
  RedeActorNum = 0;
  isFreeMove = 0;
  /**
   * Area in which figures of a story can walk freely, by row and column. 255 marks free tiles. No story has such an
   * area yet.
   */
  map_array_r: number[][] | null = null;
  r_script_index = -1;
  BG_index = -1;
  bg_music_index = -1;
  imgBG = '';
  imgBG_day = '';
  imgBG_night = '';

  // The stage of the campaign.
  /** Id of the stage. */
  game_scene = 0;
  game_state = -1;
  initilized = 0;
  event_name = '';
  scene_name = '';
  battle_name = '';
  chapter_name = '';

  // Variables of scripts: flags, then numbers. Some of them have a fixed meaning.
  var1 = zeros(Const.MAX_CHAR_VAR_NUM);
  var2 = zeros(Const.MAX_INT_VAR_NUM);
  var3 = zeros(VARIABLES_3);

  // Tiles named by scripts, and the round in which they were last checked.
  iBattleFaceliftX = -1;
  iBattleFaceliftY = -1;
  iBattleCosumeX = -1;
  iBattleCosumeY = -1;
  iBattleFaceliftRound = -1;

  // The battlefield: its ground and its fog by row and column, and the objects on it.
  map_array: number[][] | null = null;
  fog_map_array: number[][] | null = null;
  map_width = 0;
  map_height = 0;
  curmap_index = -1;
  elem_list: MapElem[] = [];
  /** Position of the view's upper left corner on the map, in pixels. */
  scr_x = 0;
  scr_y = 0;

  // Weather, its profile, the time of day, and the current formation (-1 for none) with its age in rounds.
  cur_air: number = Const.AIR_TYPE_SUN;
  air_type = 0;
  cur_time = 0;
  cur_array = -1;
  cur_array_times = 0;

  // Addresses of pictures: strips of units, figures of stories, faces, goods.
  imgMov: string[] = [];
  imgAtc: string[] = [];
  imgSpc: string[] = [];
  imgRede1: string[] = [];
  imgRede2: string[] = [];
  imgHead: string[] = [];
  imgSmallFace: string[] = [];
  imgItems: string[] = [];

  /** Resets the numbers of consumables. The tables must have been loaded. */
  init(): void {
    this.consume_goods = zeros(SRPGApp.modConst.NEW_CONSUME_GOODS_NUM);
  }
  /**
   * Creates all units. `SRPGApp.history` must already be this campaign, because units read it when they are created.
   */
  InitHistory(stage = 0): number {
    this.imgItems = SRPGApp.trData.goods.map(({ image_id }) => SRPGApp.getGameAssetsPath(`img/items/${image_id}.png`));
    for (let row = 0; row < SRPGApp.trData.actors.length; row++) {
      this.actors[row] = new HistoryActor();
      this.actors[row]!.init(row);
    }
    this.game_scene = stage;
    return 1;
  }

  /** Stores the stage for which the battle's script was written, according to the script. */
  setScriptValidate(stage: number): void {
    this.masked.set(STAGE_OF_SCRIPT, stage);
  }
  getScriptValidate(): number {
    return this.masked.get(STAGE_OF_SCRIPT);
  }
}
