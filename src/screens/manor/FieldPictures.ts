/** Draws the fields on the map: wild ground until they are opened, then their soil or their crop. */
import { GameDataManager } from '../../state/GameDataManager';
import { ObjectManager } from '../../state/ObjectManager';
import { showStage, stageOf } from '../farms/growth';
import type { ManorFormationLayer } from './ManorFormationLayer';
import { fieldLevel, getCurFarmInfoByJson, getCurFarmTreeByJson } from './manorTables';

/** Name over a field without a crop. */
const BARE = '田地';

export const FieldPictures = {
  updateEventShow(mapId: number, eventId: number): void {
    const [map, farms] = [ObjectManager.$gameMap, GameDataManager.$gameFarms];
    const spot = farms.getManorById(mapId, eventId);
    const event = mapId === map.mapId() ? map.event(eventId) : null;
    if (!spot || !event) return;
    const tree = spot.type ? getCurFarmTreeByJson(spot.type, spot.treeLevel) : undefined;
    const look = spot.type ? tree : fieldLevel(spot.level);
    if (!look?.characterName) return;
    event.refresh();
    event.setImage(look.characterName, look.characterPosition);
    const farm = farms.getFarmById(mapId, eventId);
    showStage(event, farm ? stageOf(farm, farm.currentRemainTime!) : look.characterPosition, !!farm);
    map.setEventName(eventId, tree?.name ?? BARE);
  },

  refreshFieldImage(): void {
    const mapId = ObjectManager.$gameMap.mapId();
    for (const row of GameDataManager.$zhuangYuanFiled ?? []) {
      if (row?.mapid === mapId) this.updateEventShow(mapId, row.eventid);
    }
  },

  /** Draws a field anew, except for the one on the open screen: it is drawn when the screen closes. */
  refreshFieldImageById(mapId: number, eventId: number): void {
    const isShown = this.parent && this.myMapID === mapId && this.myEventID === eventId;
    if (!isShown && getCurFarmInfoByJson(mapId, eventId)) this.updateEventShow(mapId, eventId);
  },
} satisfies ThisType<ManorFormationLayer>;
