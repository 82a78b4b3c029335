/** Loads the data tables from the server or from files. */
import { loader } from '../../engine/loader/loader';
import { services } from '../../services';
import { forgetLogin } from '../login';
import type { MapRecord, NoteTags, WarHeroRow } from '../rows';
import { GameData } from './GameData';
import { type TableName, type TableSlot, tableSlots } from './tableSlots';
import { forgetPlayersValues, getGameResourcePath, resourceAddress } from './values';

const FAILED = '下载游戏资源失败...';
/** The only edition with a list of replaced files. */
const EDITION_WITH_FILES = 'GameResourceVarnel';

const store = GameData as unknown as Record<string, unknown>;

interface FileEntry {
  name: TableName;
  src: string;
}

const fileEntries = (isWanted: (slot: TableSlot) => boolean): FileEntry[] =>
  tableSlots.filter((slot) => slot.name !== '$pifu' && isWanted(slot)).map(({ name, file }) => ({ name, src: file }));

export const mapModeFiles = () => fileEntries(({ tactics }) => !tactics);
export const zhanqiFiles = () => fileEntries(({ tactics }) => tactics);
/** Files of all tables that the current mode needs. */
export const allFiles = () => [...mapModeFiles(), ...(GameData.$IS_SRPG ? zhanqiFiles() : [])];

const tableAddress = (src: string) => resourceAddress(`data/${src}.json`);

/** Id of the server to which the downloaded maps belong. */
let serverOfMaps: unknown = '';

/** Removes all tables of the last log-in. */
export function clearJsonData(): void {
  forgetLogin();
  for (const { name } of tableSlots) store[name] = null;
  GameData.$resFileList = {};
  if (GameData.serverID !== serverOfMaps) GameData.$mapData = {};
  serverOfMaps = GameData.serverID;
  forgetPlayersValues();
}

/** Stores the tables of one download. A missing or invalid table leaves its slot empty. */
function takeTables(download: number, texts: Readonly<Record<string, string>>): void {
  for (const slot of tableSlots) {
    if (slot.download !== download) continue;
    // The configuration table comes earlier in the same download.
    if (slot.name === '$pifu' && !services.Functions.getConfigValue('skinkaiqi')) continue;
    try {
      store[slot.name] = JSON.parse(texts[slot.key]!);
    } catch {
      console.error(`The download brought no table for ${slot.name}`);
    }
  }
}

/** Loads the tables in four consecutive downloads. The callback gets an error text, or null on success. */
export async function loadRemoteDatabase(callback: (error: string | null) => void): Promise<void> {
  const server = services.HttpManager;
  const downloads = [
    () => server.downloadGameData1(),
    () => server.downloadGameData2(),
    () => server.downloadGameData3(),
    () => server.downloadGameData4(),
  ];
  let failed = false;
  for (const [index, download] of downloads.entries()) {
    const { state, data } = await download();
    if (state === 0) takeTables(index + 1, data);
    else failed = true;
  }
  callback(failed || !old_isDatabaseLoaded() ? FAILED : null);
}

/** Loads the tables from files. With `onlyOverrides`, only the list of replaced files is loaded. */
export function loadDatabase(callback?: (loaded: unknown) => void, onlyOverrides = false): void {
  const path = getGameResourcePath();
  console.log(path);
  const loadTables = () =>
    loader.load(
      allFiles().map(({ src }) => tableAddress(src)),
      () => onJsonLoaded(callback),
      'json',
    );
  if (path !== EDITION_WITH_FILES) {
    if (onlyOverrides) callback?.({});
    else loadTables();
    return;
  }
  loader.load<Record<string, string>>('resFileList.json', (list) => {
    if (list) GameData.$resFileList = list;
    if (onlyOverrides) callback?.(list);
    else loadTables();
  });
}

export function onJsonLoaded(callback?: (loaded: true) => void): void {
  let complete = true;
  for (const { name, src } of allFiles()) {
    // The table is copied because its rows are changed later, while the next log-in reads the loader's version again.
    const table = structuredClone(loader.getRes(tableAddress(src)));
    complete &&= !!table;
    console.log(name);
    store[name] = table;
    onLoad(table);
  }
  services.BattlerFormula?.setActorsData(GameData.$dataActors);
  services.BattlerFormula?.setGongshiData(GameData.$gongshi);
  if (!complete) return console.log('loadJson failed');
  console.log(callback ? 'loadJson suc, callback' : 'loadJson callback invalid');
  callback?.(true);
}

/** Loads a file into a slot. The slot gets a copy, so that the loader's version stays unchanged. */
function loadInto(slot: string, address: string, callback?: (slot: string) => void): void {
  store[slot] = null;
  loader.load(
    address,
    (content) => {
      if (content) {
        store[slot] = structuredClone(content);
        onLoad(store[slot]);
      }
      callback?.(slot);
    },
    'json',
  );
}

export function loadDataFile(name: string, src: string, callback?: (name: string) => void): void {
  loadInto(name, tableAddress(src), callback);
}

export function loadWarHeroesFile(name: string, src: string | number, callback?: (name: string) => void): void {
  loadInto(name, resourceAddress(`warheroes/${src}.json`), callback);
}

/** Loads the units of a war. They always come from a file, even if the tables are downloaded. */
export function loadWarHeroData(warId: number, callback?: (name: string) => void): void {
  if (warId > 0) loadWarHeroesFile('$dataDispatch', warId, callback);
}

export function loadMapData(mapId: number, callback?: () => void): void {
  if (mapId > 0) loadDataFile('$dataMap', `Map${String(mapId).padStart(3, '0')}`, callback);
  else makeEmptyMap();
}

export function makeEmptyMap(): void {
  const empty: Partial<MapRecord> = { data: [], events: [], width: 100, height: 100, scrollType: 3 };
  GameData.$dataMap = empty as MapRecord;
}

export const isMapLoaded = () => !!GameData.$dataMap;

interface Noted {
  note?: string;
  meta?: NoteTags;
}

/** Reads the note tags of table rows, or of a map and its events. */
export function onLoad(value: unknown): void {
  if (!value) return;
  const isMap = value === GameData.$dataMap;
  if (isMap) extractMetadata(value as Noted);
  const rows = isMap ? (value as MapRecord).events : (value as WarHeroRow[]);
  if (!Array.isArray(rows)) return;
  for (const row of rows as (Noted | null)[]) if (row?.note !== undefined) extractMetadata(row);
}

/** Reads the tags of a note: <name> gives true, <name:text> gives the text. */
export function extractMetadata(record: Noted): void {
  const meta: NoteTags = {};
  for (const [, name, colon, text] of (record.note ?? '').matchAll(/<([^<>:]+)(:?)([^>]*)>/g)) {
    meta[name!] = colon ? text! : true;
  }
  record.meta = meta;
}

/** Removes the files of the last log-in from the loader's cache. */
export function clearRes(): void {
  for (const { src } of allFiles()) loader.clearRes(tableAddress(src));
}

/** True when every table that the current mode needs is loaded. */
export function old_isDatabaseLoaded(): boolean {
  const missing = allFiles().find(({ name }) => !store[name]);
  if (missing) console.log('没有从网络请求数据', missing.name);
  return !missing;
}
