/** Documents of maps with their events, and related tables. */
import type { Audio, Eight, Flag, IdCount } from './shared';

/** 2 down, 4 left, 6 right, 8 up, as on a number pad. */
export type Direction = 2 | 4 | 6 | 8;

/** A command of an event, a troop page or a common event. */
export interface EventCommand {
  code: number;
  indent: number;
  // biome-ignore lint/suspicious/noExplicitAny: each code has parameters of its own
  parameters: any[];
}

export interface RouteCommand {
  code: number;
  // biome-ignore lint/suspicious/noExplicitAny: each code has parameters of its own
  parameters?: any[];
}

/** Movement of a character. The list ends with code 0. */
export interface MoveRoute {
  list: RouteCommand[];
  repeat: boolean;
  skippable: boolean;
  wait: boolean;
}

export interface PageConditions {
  switch1Valid: boolean;
  switch1Id: number;
  switch2Valid: boolean;
  switch2Id: number;
  variableValid: boolean;
  variableId: number;
  /** Minimum value of the variable. */
  variableValue: number;
  selfSwitchValid: boolean;
  selfSwitchCh: string;
  itemValid: boolean;
  itemId: number;
  actorValid: boolean;
  actorId: number;
}

/** One state of an event. If the conditions of several pages are met, the last one counts. */
export interface Page {
  conditions: PageConditions;
  image: { tileId: number; characterName: string; characterIndex: number; direction: Direction; pattern: 0 | 1 | 2 };
  /** 0 stands still, 1 moves at random, 2 approaches the player, 3 follows its route. */
  moveType: 0 | 1 | 2 | 3;
  moveSpeed: 1 | 2 | 3 | 4 | 5 | 6;
  moveFrequency: 1 | 2 | 3 | 4 | 5;
  moveRoute: MoveRoute;
  walkAnime: boolean;
  stepAnime: boolean;
  directionFix: boolean;
  through: boolean;
  /** Drawing order: 0 below, 1 level with, 2 above the player. */
  priorityType: 0 | 1 | 2;
  /** Started by: 0 the action key, 1 the player's touch, 2 its own touch, 3 by itself, 4 by itself and in parallel. */
  trigger: 0 | 1 | 2 | 3 | 4;
  list: EventCommand[];
}

export interface EventRecord {
  id: number;
  /** Name that is shown above the character, unless it begins with "EV". */
  name: string;
  /** "auto1" to "auto11" for generals, "pvp" for other players. Can contain note tags. */
  note: string;
  x: number;
  y: number;
  pages: Page[];
  meta?: NoteTags;
}

/** Tags of a note: the text after the colon, or true for a tag without one. */
export type NoteTags = Record<string, string | true>;

export interface MapRecord {
  width: number;
  height: number;
  /** Whether the map repeats: 0 no, 1 vertically, 2 horizontally, 3 both. */
  scrollType: 0 | 1 | 2 | 3;
  tilesetId: number;
  displayName: string;
  note: string;
  meta?: NoteTags;
  /** Six layers of width x height numbers: four with tiles, one with shadows, one with region ids. */
  data: number[];
  /** Events by id. */
  events: (EventRecord | null)[];
  /** Random encounters. Without regions they can happen anywhere. */
  encounterList: { troopId: number; weight: number; regionSet: number[] }[];
  encounterStep: number;
  /** Name of a picture that is drawn instead of the tiles. With "!" at the beginning it scrolls with the map. */
  parallaxName: string;
  parallaxLoopX: boolean;
  parallaxLoopY: boolean;
  parallaxSx: number;
  parallaxSy: number;
  specifyBattleback: boolean;
  battleback1Name: string;
  battleback2Name: string;
  autoplayBgm: boolean;
  bgm: Audio;
  autoplayBgs: boolean;
  bgs: Audio;
  restrictPlayerRegions?: number[];
  restrictEventRegions?: number[];
  allowPlayerRegions?: number[];
  allowEventRegions?: number[];
}

/** Rows of `$dataTilesets`. */
export interface TilesetRow {
  id: number;
  /** 0 for open country, where the ground determines the background of a battle. */
  mode: number;
  /**
   * Bits for each tile: 1, 2, 4, 8 no passage down, left, right, up; 0x10 drawn above characters; 0x20 ladder; 0x40
   * bush; 0x80 counter; 0x100 harmful; 0x200, 0x400 no boat, no ship; 0x800 no landing; from 0x1000 the number of the
   * terrain.
   */
  flags: number[];
  /** The sheets A1 to A5 and B to E. */
  tilesetNames: string[];
}

/**
 * Rows of `$dataCommonEvents`. `trigger`: 0 only called, 1 runs by itself, 2 runs in parallel while its switch is on.
 */
export interface CommonEventRow {
  id: number;
  name: string;
  trigger: 0 | 1 | 2;
  switchId: number;
  list: EventCommand[];
}

/** Rows of `$dataCities`: maps with enemies. If a map has several rows, the last one determines its level. */
export interface CityRow {
  /** Map id. */
  id: number;
  mapname: string;
  /** Level of the enemies. Other players are not shown on maps of level 1. */
  level: number;
  /** Main troop of the city, whose war can be swept. */
  hero: number;
  /** Other troops. Together with `hero` they determine whose shards can be won here. */
  herogenie1: number;
  herogenie2: number;
  herogenie3: number;
  monster: number;
  hero1: number;
  hero2: number;
  batman: number;
}

/** Rows of `$mapConfig`: the position on a map where the way to another one starts. */
export interface MapLinkRow {
  /** "from_to", two map ids. */
  key: string;
  value: { x0: number; y0: number; isVar?: boolean };
}

/** Rows of `$gameSpine`: the skeleton that replaces the sheet of a character or battler. */
export interface SpineRow {
  battlerName: string;
  spineName: string;
}

/** Rows of `$hideEvent`: events that never appear. */
export interface HideEventRow {
  mapId: number;
  eventId: number;
}

/** Rows of `$anniu`: texts of the tips button on the map. Game variable 560 selects the row. */
export interface TipsButtonRow {
  id: number;
  img: string;
  title: string;
  note: string;
}

/** Rows of `$anNiuZuoBiao`: destinations, in the order manor, errands, tower, arena, Qinglong, Penglai. */
export interface TeleportRow {
  mapId: number;
  x: number;
  y: number;
  d: Direction;
  fadetype: number;
}

/** Rows of `$pveBossControl`. */
export interface BossControlRow {
  id: number;
  mapId: number;
  troopId: number;
  /** Id of the game variable that is 1 while the boss is alive; 0 for none. */
  controlVarible: number;
  name?: string;
  bossHpAmount?: number;
}

/** Rows of `$training`: output of a training event per second. */
export interface TrainingRow {
  id: number;
  /** Id of the event, on any map. */
  ev: number;
  lvl: number;
  consume: number;
  formula: string;
}

/** Rows of `$guanzhiwen` and `$guanzhiwu`: civil and military posts, lowest first, with the cost of reaching them. */
export interface PostRow extends Eight {
  id: number;
  name: string;
  image: string;
  gold: number;
  food: number;
  items: IdCount[];
}

/**
 * Rows of `$dataDispatch`: a unit that a war in tactics mode puts on the field. The first row of the file is ignored.
 */
export interface WarHeroRow {
  actor_id: number;
  /** 1 friend, 2 enemy. */
  army_id: 1 | 2;
  coordinates_x: number;
  coordinates_y: number;
  hide: Flag;
  plus_lv: number;
  /** 0 north, 1 east, 2 south, 3 west; -1 south. */
  orientation: number;
  /** "type&b&c". For types 3 and 5, b is the target unit; for others, b and c are the destination. */
  initial_ai: string;
  /** Script variable in which the unit's number is stored. */
  var?: number;
  seid?: string;
  /** "id" or "id&level". "0" does not change the slot. */
  weapon_id: string;
  armor_id: string;
  horse_id: string;
  book_id: string;
  assist_id: string;
  accessary_id: string;
  /** Seven values joined by "&": HP, MP, power, defence, intelligence, explosion, fortune. */
  atriPlusPercent: string;
  atriPlus: string;
}
