/** Creates an event while the game runs, and puts it on the map like the map's own events. */
import { loadMapData } from '../../app/resources/addresses';
import { SceneManager } from '../../app/scene/SceneManager';
import { loader } from '../../engine/loader/loader';
import { services } from '../../services';
import { Facing } from '../../state/directions';
import { GameDataManager } from '../../state/GameDataManager';
import { ObjectManager } from '../../state/ObjectManager';
import type { EventRecord, MapRecord, Page } from '../../state/rows';
import { Game_Event } from '../events/Game_Event';
import type { Scene_Map } from '../Scene_Map';
import type { Sprite_Character } from '../view/figures/Sprite_Character';
import type { Spriteset_Map } from '../view/Spriteset_Map';

const events = () => GameDataManager.$dataMap.events;

export const emptyPage = (): Page => ({
  conditions: {
    switch1Id: 1,
    switch1Valid: false,
    switch2Id: 1,
    switch2Valid: false,
    variableId: 1,
    variableValid: false,
    variableValue: 0,
    selfSwitchCh: 'A',
    selfSwitchValid: false,
    itemId: 1,
    itemValid: false,
    actorId: 1,
    actorValid: false,
  },
  image: { tileId: 0, characterName: '', characterIndex: 0, direction: Facing.DOWN, pattern: 0 },
  list: [],
  moveType: 0,
  moveSpeed: 3,
  moveFrequency: 3,
  moveRoute: { list: [{ code: 0, parameters: [] }], repeat: true, skippable: false, wait: false },
  priorityType: 0,
  walkAnime: true,
  stepAnime: false,
  directionFix: false,
  through: false,
  trigger: 0,
});

export class MapEvent {
  data: EventRecord;

  constructor(id: number = MapEvent.freeId()) {
    this.data = { id, name: `EV${String(id).padStart(3, '0')}`, note: '', pages: [], x: 0, y: 0, meta: {} };
    this.addPage();
  }

  /** The first unused id. Id 0 stands for no event. */
  static freeId(): number {
    const unusedId = events().findIndex((event, id) => id > 0 && !event);
    return unusedId < 0 ? Math.max(events().length, 1) : unusedId;
  }

  addPage(): void {
    this.data.pages.push(emptyPage());
  }
  setName(name: string): void {
    this.data.name = name;
  }
  setNote(note: string): void {
    this.data.note = note;
  }
  setPosition(x: number, y: number): void {
    this.data.x = x;
    this.data.y = y;
  }
  setCharacterName(name: string): void {
    for (const page of this.data.pages) if (page.image) page.image.characterName = name;
  }
  setPages(pages: Page[]): void {
    this.data.pages = pages;
  }

  copyActionsFromEvent(id: number): void {
    const event = events()[id];
    if (event) this.data.pages = event.pages;
  }

  copyActionsFromCommonEvent(id: number): void {
    const commonEvent = GameDataManager.$dataCommonEvents[id];
    if (commonEvent) this.data.pages = [{ ...emptyPage(), list: commonEvent.list }];
  }

  /**
   * Copies the pages of an event on another map. The promise resolves when they have been copied or could not be
   * loaded.
   */
  copyActionsFromEventOnMap(id: number, mapId: number): Promise<void> {
    return new Promise((done) => {
      loader.load<MapRecord>(
        loadMapData(mapId),
        (map) => {
          const event = map?.events[id];
          if (event) this.data.pages = event.pages;
          else if (map)
            console.log(
              'Error getting event data. Check to make sure an event with that specific id exists on the map.',
            );
          else console.log('Error getting map data. Check to make sure a map with that specific id exists.');
          done();
        },
        'json',
      );
    });
  }

  getLastEvent(): EventRecord | null | undefined {
    return events().at(-1);
  }

  /** Puts the event on the map and returns its record, or null when no map is drawn. */
  spawn(x: number, y: number): EventRecord | null {
    this.setPosition(x, y);
    // The new event reads its record at once, so the record has to be stored first.
    events()[this.data.id] = this.data;
    const event = this.createGameEvent();
    const sprite = event && this.createCharacterSprite(event);
    if (!sprite) return null;
    this.addSpriteToTilemap(sprite);
    return this.data;
  }

  createGameEvent(): Game_Event | null {
    const map = ObjectManager.$gameMap;
    map._events[this.data.id] = new Game_Event(map.mapId(), this.data.id);
    return map.event(this.data.id);
  }

  createCharacterSprite(event: Game_Event) {
    const set = spriteset();
    const Sprite_Character = services.Sprite_Character;
    if (!set?._characterSprites || !Sprite_Character) return null;
    const sprite = new Sprite_Character(event);
    set._characterSprites.push(sprite);
    return sprite;
  }

  addSpriteToTilemap(sprite: Sprite_Character): void {
    spriteset()?._tilemap.addChild(sprite);
  }
}

/**
 * Removes an event that `spawn` has put on the map. This also works between two scenes, while the map's record is still
 * loading and nothing is drawn. An event of another map with the same id stays.
 */
export function takeAway(record: EventRecord): void {
  const { id } = record;
  const { $dataMap } = GameDataManager;
  if ($dataMap?.events[id] === record) $dataMap.events[id] = null;
  ObjectManager.$gameMap._events[id] = null;
  const sprite = spriteOf(id);
  const set = spriteset();
  if (set) set._characterSprites = set._characterSprites.filter((other) => other !== sprite);
  sprite?.destroy();
}

export const spriteOf = (eventId: number): Sprite_Character | undefined =>
  spriteset()?._characterSprites.find(({ _character }) => (_character as Partial<Game_Event>).eventId?.() === eventId);

/** The sprites of the current map, or null while another scene or none is running. */
export function spriteset(): Spriteset_Map | null {
  const set = (SceneManager._scene as Partial<Scene_Map> | null)?._spriteset;
  return set?._tilemap ? set : null;
}
