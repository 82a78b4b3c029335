/** Shows the other players on the same map. Each of them is an event that can be challenged. */
import { randomBelow } from '../../engine/base/random';
import { timer } from '../../engine/time/frames';
import type { OtherPlayer } from '../../net/routes/socketEvents';
import { services } from '../../services';
import { Code } from '../../state/commandCodes';
import { Facing } from '../../state/directions';
import { Functions } from '../../state/Functions';
import { GameDataManager } from '../../state/GameDataManager';
import { perLogin } from '../../state/login';
import { ObjectManager } from '../../state/ObjectManager';
import type { EventCommand, EventRecord, Page } from '../../state/rows';
import { Trigger } from '../triggers';
import { emptyPage, MapEvent, spriteOf, spriteset, takeAway } from './MapEvent';

/** Troop of a friendly fight. */
const SPARRING_TROOP = 4282;
/** Character sheet of a player whose own is unknown. */
const STRANGER = '$1001_1';
const MAX_BLANK_POS_COUNT = 100;
/** Milliseconds before the next attempt to add the players who wait. */
const ASK_AGAIN = 1000;
/** For each neighbour of a tile, its offset and the direction of the step from there onto the tile. */
const APPROACHES = [
  { x: 0, y: -1, d: Facing.DOWN },
  { x: 1, y: 0, d: Facing.LEFT },
  { x: -1, y: 0, d: Facing.RIGHT },
  { x: 0, y: 1, d: Facing.UP },
];

/** Message about another player who has come to the map. Place and name may be missing or empty. */
type Arrival = Pick<OtherPlayer, 'uid'> & Partial<OtherPlayer>;

const text = (index: number, defaultText: string) => Functions.getMultilingualString(108, index, defaultText);
const command = (code: number, indent: number, ...parameters: unknown[]): EventCommand => ({
  code,
  indent,
  parameters,
});

const challenge = (): EventCommand[] => [
  command(Code.TEXT, 0, '0', 0, 0, 2),
  command(Code.CHOICES, 0, [text(2, '切磋一下'), text(3, '返回')], 1, 0, 2, 0),
  command(Code.CHOSEN, 0, 0, text(4, '切磋一下')),
  command(Code.FIGHT, 1, 0, SPARRING_TROOP, false, true),
  command(Code.END, 2),
  command(Code.CHOSEN, 1, 2, text(5, '返回')),
  command(Code.END, 2),
  command(Code.END, 0),
];

export class MMOEventManager {
  static readonly getInstance = perLogin(() => new MMOEventManager());
  readonly MAX_BLANK_POS_COUNT = MAX_BLANK_POS_COUNT;
  _mmoOnlineMembers: Record<string, EventRecord> = {};
  private readonly waiting = new Map<string, Arrival>();

  /**
   * Puts another player on the map, or replaces him if he is already there. If the map isn't drawn yet or this player
   * is busy, the other one is added later.
   */
  addNewEvent(message: Arrival): void {
    const freeTile = spriteset()?._tilemap && this.newPlayerPos(MAX_BLANK_POS_COUNT);
    if (!freeTile) {
      this.waiting.set(String(message.uid), message);
      timer.once(ASK_AGAIN, this, this.addWaitingPlayers);
      return;
    }
    this.removeEventByUid(message.uid);
    const { nickname = '', uid, characterName } = message;
    const { name, note, pages, x, y } =
      message.eventData ??
      this.newEventModel(nickname, uid, message.x || freeTile.x, message.y || freeTile.y, characterName);
    const event = new MapEvent();
    event.setName(name);
    event.setNote(note);
    event.setPages(pages as Page[]);
    const record = event.spawn(x, y);
    if (record) this._mmoOnlineMembers[uid] = record;
  }

  private addWaitingPlayers(): void {
    const waiting = [...this.waiting.values()];
    this.waiting.clear();
    for (const message of waiting) this.addNewEvent(message);
  }

  newEventModel(nickname: string, uid: number | string, x: number, y: number, characterName?: string) {
    const page = emptyPage();
    Object.assign(page, { list: challenge(), priorityType: 1, through: true, trigger: Trigger.PLAYER_TOUCH });
    Object.assign(page.image, { characterName: characterName || STRANGER, pattern: 1 });
    return { name: nickname || text(1, '无名氏'), note: `pvp${uid}`, pages: [page], x, y };
  }

  /**
   * Finds a random tile that a player could reach from a neighbouring tile. Null if none is found or the map is busy.
   */
  newPlayerPos(countNum: number): { x: number; y: number } | null {
    const map = ObjectManager.$gameMap;
    if (!map || !GameDataManager.isMapLoaded() || services.BattleManager.getIsInBattle() || map.isEventRunning()) {
      return null;
    }
    const player = ObjectManager.$gamePlayer;
    return player.lookAround(() => {
      for (let tries = 0; tries < countNum; tries++) {
        const x = randomBelow(map.width());
        const y = randomBelow(map.height());
        if (APPROACHES.some((from) => player.posCanNewPlayer(x + from.x, y + from.y, from.d))) return { x, y };
      }
      return null;
    });
  }

  removeEventByUid(uid?: number | string | null): void {
    this.waiting.delete(String(uid));
    const record = uid ? this._mmoOnlineMembers[uid] : undefined;
    if (!record || !ObjectManager.$gameMap) return;
    takeAway(record);
    delete this._mmoOnlineMembers[uid!];
  }

  removeEverybody(): void {
    for (const uid of Object.keys(this._mmoOnlineMembers)) this.removeEventByUid(uid);
    this.waiting.clear();
  }

  /** Hides or shows all other players. They are hidden while the player talks to one of them. */
  setAllMMOSpritesHide(hide: boolean): void {
    for (const { id } of Object.values(this._mmoOnlineMembers)) {
      const sprite = spriteOf(id);
      const somebody = sprite?._character;
      if (!somebody) continue;
      somebody._transparent = hide;
      somebody.setOpacity(hide ? 0 : 255);
      if (sprite._eventNameLabel) sprite._eventNameLabel.visible = !hide;
    }
  }

  isEventMMO(id: number | string): boolean {
    return Object.values(this._mmoOnlineMembers).some((record) => String(record.id) === String(id));
  }

  clearMMOMembers(): void {
    this._mmoOnlineMembers = {};
    this.waiting.clear();
  }

  /** After the map's record has been loaded again, adds the other players to it. On a new map they are forgotten. */
  setupOnMapChange(): void {
    const player = ObjectManager.$gamePlayer;
    if (player.isTransferring() && player.newMapId() !== ObjectManager.$gameMap.mapId()) this.clearMMOMembers();
    for (const record of Object.values(this._mmoOnlineMembers)) GameDataManager.$dataMap.events[record.id] = record;
  }
}

declare module '../../services' {
  interface Services {
    MMOEventManager: typeof MMOEventManager;
  }
}
services.MMOEventManager = MMOEventManager;
