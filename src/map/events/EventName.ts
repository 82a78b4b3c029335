/**
 * The name above an event: its own name or one from the tags of its page, and for a city the level beside it. The tags
 * also name the step of a mission to which the event belongs.
 */
import { Code } from '../../state/commandCodes';
import { GameDataManager } from '../../state/GameDataManager';
import { mapIds } from '../../state/ids';
import type { EventRecord } from '../../state/rows';
import type { Game_Event } from './Game_Event';

/** Beginning of the names that events get by default. Such names are not shown. */
const UNNAMED = 'EV';
/** Maps on which names show the level of the enemies there. The plain numbers are maps of other worlds. */
const CITY_MAPS: readonly number[] = [mapIds.country, mapIds.tower, 565, 566, 567, 648, 659, 661, 662];
const LADDER_CITY = 'auto11';
const COMMENT: readonly number[] = [Code.COMMENT, Code.COMMENT_LINE];
const TAGS = {
  text: /<EventNameText: *(.*)>/i,
  picture: /<EventNamePicture: *(\w+), *(\d+), *(\d+)>/i,
  range: /<EventNameRange:(.*)>/i,
  offsetX: /<EventNameOffsetX:(.*)>/i,
  offsetY: /<EventNameOffsetY:(.*)>/i,
  mission: /<Mission:([\d-]+)>/,
};

/** Level of the map to which an event leads. The first command of the event names that map. */
function levelBehind({ pages }: EventRecord): number {
  const mapId = Number(pages[0]?.list?.[0]?.parameters?.[1]);
  return mapId > 0 ? GameDataManager.mapLevel(mapId) : 0;
}

function ladderLevel(mapId: number, eventId: number): number {
  const wins = GameDataManager.$playerInfo?.tiantiData?.find(
    (entry) => entry.eventID === eventId && entry.mapID === mapId,
  );
  return (wins?.count ?? 0) + 1;
}

export const EventName = {
  setEventNameNeedUpdate(needed: boolean): void {
    this._eventNameNeedUpdate = needed;
  },

  resetEventNameData(): void {
    this.eventNameText = null;
    this.eventNamePicture = null;
    this.eventNamePictureWidth = null;
    this.eventNamePictureHeight = null;
    this.eventNameOffsetX = 0;
    this.eventNameOffsetY = 0;
    this.cityLevle = 0;
    this.missionStep = null;
  },

  updateEventNameData(): void {
    this._namePageIndex = this._pageIndex;
    const record = this.event();
    if (!record || this._pageIndex < 0) return;
    this.resetEventNameData();
    if (record.name && !record.name.startsWith(UNNAMED)) {
      this.eventNameText = record.name;
      if (CITY_MAPS.includes(this._mapId)) {
        this.cityLevle = record.note === LADDER_CITY ? ladderLevel(this._mapId, record.id) : levelBehind(record);
      }
    }
    for (const { code, parameters } of this.list()) if (COMMENT.includes(code)) readTag(this, String(parameters[0]));
    this._eventNameNeedUpdate = true;
  },
} satisfies ThisType<Game_Event>;

/** Reads the tag in a comment line. Only one tag per line is read. */
function readTag(event: Game_Event, line: string): void {
  const match = (tag: keyof typeof TAGS) => TAGS[tag].exec(line);
  const mission = match('mission');
  if (mission) {
    event.missionStep = mission[1]!;
    return;
  }
  const text = match('text');
  if (text) {
    event.eventNameText = text[1]!;
    return;
  }
  const picture = match('picture');
  if (picture) {
    event.eventNamePicture = picture[1]!;
    event.eventNamePictureWidth = Number(picture[2]);
    event.eventNamePictureHeight = Number(picture[3]);
    return;
  }
  const range = match('range');
  const offsetX = range ? null : match('offsetX');
  const offsetY = range || offsetX ? null : match('offsetY');
  // If the range is not a number, the name is visible from everywhere.
  if (range) event.eventNameRange = Number.isNaN(Number(range[1])) ? Infinity : Number(range[1]);
  if (offsetX) event.eventNameOffsetX = Number(offsetX[1]);
  if (offsetY) event.eventNameOffsetY = Number(offsetY[1]);
}
