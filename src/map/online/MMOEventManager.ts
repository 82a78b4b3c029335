/** Other players on the same map: each stands there as an event that can be challenged. */
import { random } from '../../engine/base/random';
import { timer } from '../../engine/time/frames';
import type { OtherPlayer } from '../../net/routes/socketEvents';
import { services } from '../../services';
import { Code } from '../../state/commandCodes';
import { Facing } from '../../state/directions';
import { Functions } from '../../state/Functions';
import { GameDataManager } from '../../state/GameDataManager';
import { perLogin } from '../../state/login';
import { ObjectManager } from '../../state/ObjectManager';
import type { Command, EventRecord, Page } from '../../state/rows';
import { emptyPage, MapEvent, spriteOf, spriteset, takeAway } from '../events/MapEvent';
import { Trigger } from '../events/triggers';

/** Troop of a friendly fight. */
const SPARRING_TROOP = 4282;
const STRANGER = '$1001_1';
const MAX_BLANK_POS_COUNT = 100;
const ASK_AGAIN = 1000;
/** Steps by which a tile can be reached: from above, the right, the left and below. */
const APPROACHES = [
  { x: 0, y: -1, d: Facing.DOWN },
  { x: 1, y: 0, d: Facing.LEFT },
  { x: -1, y: 0, d: Facing.RIGHT },
  { x: 0, y: 1, d: Facing.UP },
];

/** Another player who has come to the map. His place and name may be missing, or 0 and empty. */
type Arrival = Pick<OtherPlayer, 'uid'> & Partial<OtherPlayer>;

const text = (index: number, usual: string) => Functions.getMultilingualString(108, index, usual);
const command = (code: number, indent: number, ...parameters: unknown[]): Command => ({ code, indent, parameters });

const challenge = (): Command[] => [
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
   * Puts another player on the map; if he is there already, he is replaced. The server names the players before the map
   * is drawn, or while this player is busy: until then they wait.
   */
  addNewEvent(message: Arrival): void {
    const free = spriteset()?._tilemap && this.newPlayerPos(MAX_BLANK_POS_COUNT);
    if (!free) {
      this.waiting.set(String(message.uid), message);
      timer.once(ASK_AGAIN, this, this.admit);
      return;
    }
    this.removeEventByUid(message.uid);
    const { nickname = '', uid, characterName } = message;
    const { name, note, pages, x, y } =
      message.eventData ?? this.newEventModel(nickname, uid, message.x || free.x, message.y || free.y, characterName);
    const event = new MapEvent();
    event.setName(name);
    event.setNote(note);
    event.setPages(pages as Page[]);
    const record = event.spawn(x, y);
    if (record) this._mmoOnlineMembers[uid] = record;
  }

  private admit(): void {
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
   * A random tile that a player could reach from one of its sides; null when none is found, or when the map is busy.
   */
  newPlayerPos(countNum: number): { x: number; y: number } | null {
    const map = ObjectManager.$gameMap;
    if (!map || !GameDataManager.isMapLoaded() || services.BattleManager.getIsInBattle() || map.isEventRunning()) {
      return null;
    }
    const player = ObjectManager.$gamePlayer;
    return player.lookAround(() => {
      for (let tries = 0; tries < countNum; tries++) {
        const x = Math.floor(random() * map.width());
        const y = Math.floor(random() * map.height());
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

  /** Hides the other players while the player talks to one of them. */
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

  /** Puts the other players into the map's record, which has been loaded again. On a new map they are forgotten. */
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
