/**
 * The name over an event's head: its own one or the one that the tags of its page give, with the level of a city beside
 * it. The tags also name the step of a mission for which the event is there.
 */
import { Code } from '../../state/commandCodes';
import { GameDataManager } from '../../state/GameDataManager';
import { mapIds } from '../../state/ids';
import type { EventRecord } from '../../state/rows';
import type { Game_Event } from './Game_Event';

/** Beginning of names that the map's maker has left as they were. Such an event shows no name. */
const UNNAMED = 'EV';
/** Maps whose places show the level of the enemies there. Those with bare numbers belong to other worlds. */
const CITY_MAPS: readonly number[] = [mapIds.realm, mapIds.tower, 565, 566, 567, 648, 659, 661, 662];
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

/** Level of the map to which an event leads. The event's first command names that map. */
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

/** Reads the tag in a comment line; only one tag in a line counts. */
function readTag(event: Game_Event, line: string): void {
  const found = (tag: keyof typeof TAGS) => TAGS[tag].exec(line);
  const mission = found('mission');
  if (mission) {
    event.missionStep = mission[1]!;
    return;
  }
  const text = found('text');
  if (text) {
    event.eventNameText = text[1]!;
    return;
  }
  const picture = found('picture');
  if (picture) {
    event.eventNamePicture = picture[1]!;
    event.eventNamePictureWidth = Number(picture[2]);
    event.eventNamePictureHeight = Number(picture[3]);
    return;
  }
  const range = found('range');
  const offsetX = range ? null : found('offsetX');
  const offsetY = range || offsetX ? null : found('offsetY');
  // A range that is not a number has no limit.
  if (range) event.eventNameRange = Number.isNaN(Number(range[1])) ? Infinity : Number(range[1]);
  if (offsetX) event.eventNameOffsetX = Number(offsetX[1]);
  if (offsetY) event.eventNameOffsetY = Number(offsetY[1]);
}
