/** Routes for the data of a log-in, for maps, for the save, and for reports. */
import type {
  EquipInstance,
  HeroRecord,
  HouseRecord,
  MapRecord,
  MilkRecord,
  PlayerRecord,
  SaveContents,
  Trait,
} from '../../state/rows';
import { ask, askOpenly } from './call';
import type { ItemCount } from './records';

/** Tables by file name, as JSON texts. */
export type TableTexts = Record<string, string>;

const PLAYER_FIELDS = 'platform=platform client_version=clientVersion';

export const data = {
  downloadGameData1: askOpenly('download/gamedata1').promise<TableTexts>(),
  downloadGameData2: askOpenly('download/gamedata2').promise<TableTexts>(),
  downloadGameData3: askOpenly('download/gamedata3').promise<TableTexts>(),
  downloadGameData4: askOpenly('download/gamedata4').promise<TableTexts>(),
  downloadGameData: askOpenly('download/gamedata').promise(),
  downloadFunction: askOpenly('download/function').promise(),
  downloadFileData: askOpenly('download/filename', 'fileName:text').promise(),

  /** A map ("RM") is returned without state and `data`, a story ("zhanqi") as the bytes of its file. */
  downloadMapData: ask('download/downloadmap', 'mapID type:text mapMD5:text').ownWith<
    MapRecord | { state: 0; data: { mapData: { data: number[] } } } | { state: 1; data: string }
  >(),

  getPlayerInfo: ask('game/playinfo', PLAYER_FIELDS).promise<{
    playinfo: Omit<PlayerRecord, 'uid'>;
    uid: number;
    localDateStamp: number;
  }>(),
  getPlayerInfoTest: ask('apiTest/analytics', PLAYER_FIELDS).promise(),
  downloadUserEquips: ask('game/downloadequips').promise<EquipInstance[]>(),
  getActors: ask('game/downloadactors').promise<HeroRecord[], { JCItemTrait?: Trait[] }>(),
  getMilkData: ask('game/getmilkdata').promise<MilkRecord[]>(),
  downloadUserItems: ask('game/downloaditems').promise<ItemCount[]>(),
  downloadhouseitems: ask('game/downloadhouseitems').promise<HouseRecord[]>(),

  /** Both bodies preserve the classes of their objects. */
  upload: ask('game/upload', 'gamedata:save mapID mapX mapY').own(),
  download: ask('game/download').own<{ gamedata?: SaveContents }>(),

  getAnnouncement: askOpenly('game/announcement').callback<{ title: string; content: string }[]>(),
  /** Time in milliseconds. */
  getservertime: ask('game/getservertime').callback<number>(),
  addPointStatistics: ask('gamestatistics/addpointstatistics', 'point:any addValue').promise(),
  errorLog: ask('errorlog/errorlogs', 'log:text platform=platform').own(),
  getChineseString: askOpenly('game/getChineseString').callback(),
  getSwitchState: askOpenly('game/switchstate', 'platformType:any').promise(),
};
