/** Map documents with their events, and the tables around maps. */
import type { Audio, Eight, Flag, IdCount } from './shared';

/** Directions as on a number pad: down, left, right, up. */
export type Direction = 2 | 4 | 6 | 8;

/** One command of an event, troop page or common event. */
export interface Command {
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

/** A walk that a character is told to take; the list ends with code 0. */
export interface Route {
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
  /** The variable must be at least this. */
  variableValue: number;
  selfSwitchValid: boolean;
  selfSwitchCh: string;
  itemValid: boolean;
  itemId: number;
  actorValid: boolean;
  actorId: number;
}

/** One face of an event. Of the pages whose conditions hold, the last one counts. */
export interface Page {
  conditions: PageConditions;
  image: { tileId: number; characterName: string; characterIndex: number; direction: Direction; pattern: 0 | 1 | 2 };
  /** Stands, wanders, comes near, or follows its route. */
  moveType: 0 | 1 | 2 | 3;
  moveSpeed: 1 | 2 | 3 | 4 | 5 | 6;
  moveFrequency: 1 | 2 | 3 | 4 | 5;
  moveRoute: Route;
  walkAnime: boolean;
  stepAnime: boolean;
  directionFix: boolean;
  through: boolean;
  /** Below, level with, or above the player. */
  priorityType: 0 | 1 | 2;
  /** Starts by the action key, the player's touch, its own touch, by itself, or runs beside the game. */
  trigger: 0 | 1 | 2 | 3 | 4;
  list: Command[];
}

export interface EventRecord {
  id: number;
  /** Shown above the character, unless it begins with "EV". */
  name: string;
  /** "auto1" to "auto11" make a general of it, "pvp" another player; may hold note tags. */
  note: string;
  x: number;
  y: number;
  pages: Page[];
  meta?: NoteTags;
}

/** Tags of a note: the text behind the colon, or true for a bare tag. */
export type NoteTags = Record<string, string | true>;

export interface MapRecord {
  width: number;
  height: number;
  /** Loops: not at all, up and down, left and right, both. */
  scrollType: 0 | 1 | 2 | 3;
  tilesetId: number;
  displayName: string;
  note: string;
  meta?: NoteTags;
  /** Six layers of width x height: four of tiles, one of shadow quarters, one of region ids. */
  data: number[];
  /** Event n stands at place n. */
  events: (EventRecord | null)[];
  /** An empty region set means anywhere. */
  encounterList: { troopId: number; weight: number; regionSet: number[] }[];
  encounterStep: number;
  /** A picture drawn instead of the tiles; "!" in front ties it to the map. */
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

/** `$dataTilesets`. */
export interface TilesetRow {
  id: number;
  /** 0 for the open field, where the ground decides the backdrop of a battle. */
  mode: number;
  /**
   * Bits by tile id: 1, 2, 4, 8 no way down, left, right, up; 0x10 drawn above characters; 0x20 ladder; 0x40 bush;
   * 0x80 counter; 0x100 harmful; 0x200, 0x400 no boat, no ship; 0x800 no landing; from 0x1000 the terrain's number.
   */
  flags: number[];
  /** The sheets A1 to A5 and B to E. */
  tilesetNames: string[];
}

/** `$dataCommonEvents`: started by nothing, by itself, or run beside the game while its switch is on. */
export interface CommonEventRow {
  id: number;
  name: string;
  trigger: 0 | 1 | 2;
  switchId: number;
  list: Command[];
}

/** `$dataCities`: a map with enemies. A map may have several rows; the last one gives its level. */
export interface CityRow {
  /** Map id. */
  id: number;
  mapname: string;
  /** Level of its enemies. Maps of level 1 are not shared with other players. */
  level: number;
  /** The city's own troop, whose stage is the war that can be swept. */
  hero: number;
  /** Further troops; together with `hero` they tell where a hero's shards are won. */
  herogenie1: number;
  herogenie2: number;
  herogenie3: number;
  monster: number;
  hero1: number;
  hero2: number;
  batman: number;
}

/** `$mapConfig`: the place on a map where the way to the next one starts. */
export interface MapLinkRow {
  /** "from_to", two map ids. */
  key: string;
  value: { x0: number; y0: number; isVar?: boolean };
}

/** `$gameSpine`: the skeleton that stands for a sheet or battler. */
export interface SpineRow {
  battlerName: string;
  spineName: string;
}

/** `$hideEvent`: an event that never appears. */
export interface HideEventRow {
  mapId: number;
  eventId: number;
}

/** `$anniu`: the button that gives advice on the map; game variable 560 picks the row. */
export interface TipsButtonRow {
  id: number;
  img: string;
  title: string;
  note: string;
}

/** `$anNiuZuoBiao`, by place: manor, errands, tower, arena, Qinglong, Penglai. */
export interface TeleportRow {
  mapId: number;
  x: number;
  y: number;
  d: Direction;
  fadetype: number;
}

/** `$pveBossControl`. */
export interface BossControlRow {
  id: number;
  mapId: number;
  troopId: number;
  /** The game variable that is 1 while the boss lives; 0 for none. */
  controlVarible: number;
  name?: string;
  bossHpAmount?: number;
}

/** `$training`: what a training event gives each second. */
export interface TrainingRow {
  id: number;
  /** Id of the event, on any map. */
  ev: number;
  lvl: number;
  consume: number;
  formula: string;
}

/** `$guanzhiwen`, `$guanzhiwu`: civil and military posts, from the lowest. The costs are those of rising into it. */
export interface PostRow extends Eight {
  id: number;
  name: string;
  image: string;
  gold: number;
  food: number;
  items: IdCount[];
}

/** `$dataDispatch`: one unit that a tactics war places on the field. The first row of the file is not read. */
export interface WarHeroRow {
  actor_id: number;
  /** 1 friend, 2 enemy. */
  army_id: 1 | 2;
  coordinates_x: number;
  coordinates_y: number;
  hide: Flag;
  plus_lv: number;
  /** North, east, south, west from 0; -1 south. */
  orientation: number;
  /** "type&b&c": the target unit for types 3 and 5, else the destination. */
  initial_ai: string;
  /** Script variable that takes the unit's number. */
  var?: number;
  seid?: string;
  /** "id" or "id&level"; "0" keeps what the slot holds. */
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
