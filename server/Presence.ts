/** The event socket: it knows which player is on which map, and carries news to the players. */
import type { Server as HttpServer } from 'node:http';
import { type Socket as AnySocket, Server } from 'socket.io';
import type { OtherPlayer, Sent } from '../src/net/routes/socketEvents';
import { LEADER } from '../src/state/ids';
import { toNumber } from './fields';
import { strikeBoss } from './player/fights/bosses';
import { heroOf } from './player/heroes/heroes';
import { tellOfFruit } from './player/lands/trees';
import { profile } from './player/profile';
import { whereabouts } from './player/whereabouts';
import type { Player, Realm, Tell } from './Realm';
import { Refusal } from './refuse';
import type { Store } from './Store';
import { playerByToken } from './tokens';

interface Place {
  map: number;
  x: number;
  y: number;
}

/** What the server remembers for each connection. */
interface ConnectionData {
  player: Player;
  place?: Place;
  /**
   * What the others on the map are told about the player when he arrives. It is kept, since after a restart of the
   * server all players come at once.
   */
  arrival?: OtherPlayer;
}

type IncomingEvents = { [Event in keyof Sent]: (payload: Sent[Event]) => void };
type OutgoingEvents = Record<string, (payload: unknown) => void>;
type GameServer = Server<IncomingEvents, OutgoingEvents, object, ConnectionData>;
type Socket = AnySocket<IncomingEvents, OutgoingEvents, object, ConnectionData>;

/**
 * Clients lose the news of an arrival during an event or a battle. So each player is announced again every minute: some
 * of them in each second.
 */
const TURN = 1000;
const TURNS = 60;
const FARTHEST = 1000;

/**
 * Everybody on the map is told of an arrival. When hundreds arrive at once, only `ENTRIES` of them enter in each
 * `ENTRY_PAUSE`.
 */
const ENTRIES = 5;
const ENTRY_PAUSE = 100;

const roomOf = (realm: Realm, uid?: number) => (uid === undefined ? `realm ${realm.id}` : `${realm.id}/${uid}`);
const mapRoom = (realm: Realm, { map }: Place) => `map ${realm.id}/${map}`;

/** A message with an error in it must not end the server. */
function runSafely(work: () => void): void {
  try {
    work();
  } catch (error) {
    if (!(error instanceof Refusal)) console.error('A message over the socket:', error);
  }
}

export class Presence {
  private readonly io: GameServer;
  private readonly announcementTimer: NodeJS.Timeout;
  /** Connections that are still to be announced in this round. */
  private waiting: Socket[] = [];
  private readonly arriving = new Set<Socket>();
  private entryTimer?: NodeJS.Timeout;

  constructor(
    server: HttpServer,
    private readonly store: Store,
    private readonly realms: ReadonlyMap<number, Realm>,
  ) {
    this.io = new Server(server, { transports: ['websocket'], serveClient: false });
    this.io.use((socket, next) => {
      try {
        socket.data.player = this.store.transaction(() =>
          playerByToken(this.store, this.realms, String(socket.handshake.query['token'])),
        );
        next();
      } catch (error) {
        next(error as Error);
      }
    });
    this.io.on('connection', (socket) => this.welcome(socket));
    this.announcementTimer = setInterval(() => this.announceSomeAgain(), TURN).unref();
  }

  /** Sends an event to one player, or to all of a realm. */
  tell: Tell = (realm, event, payload, uid) => {
    this.io.to(roomOf(realm, uid)).emit(event, payload);
  };

  async close(): Promise<void> {
    clearInterval(this.announcementTimer);
    clearTimeout(this.entryTimer);
    await this.io.close();
  }

  private welcome(socket: Socket): void {
    const { realm, uid } = socket.data.player;
    // A player plays on one device only: the newest connection stays.
    this.io.to(roomOf(realm, uid)).emit('exitGame', { content: '您的账号已在别处登录' });
    this.io.in(roomOf(realm, uid)).disconnectSockets(true);
    socket.join([roomOf(realm), roomOf(realm, uid)]);
    socket.on('enterMap', (payload) => runSafely(() => this.enter(socket, payload ?? {})));
    socket.on('leaveMap', () => runSafely(() => this.leave(socket)));
    socket.on('attackBigBoss', (blow) => runSafely(() => this.strike(socket, blow ?? {})));
    socket.on('disconnecting', () => runSafely(() => this.leave(socket)));
  }

  private strike(socket: Socket, { reduceHP, bossID, activityID }: Partial<Sent['attackBigBoss']>): void {
    const blow = { reduceHP: toNumber(reduceHP), bossID: toNumber(bossID), activityID: toNumber(activityID) };
    this.store.transaction(() => strikeBoss(socket.data.player, blow));
  }

  private enter(socket: Socket, { mapId, x, y }: Partial<Sent['enterMap']>): void {
    const place: Place = { map: toNumber(mapId), x: toNumber(x), y: toNumber(y) };
    if (!Number.isInteger(place.map) || ![place.x, place.y].every((tile) => tile >= 0 && tile < FARTHEST)) return;
    this.leave(socket);
    this.store.transaction(() => {
      whereabouts(socket.data.player).map = place.map;
      tellOfFruit(socket.data.player);
    });
    socket.data.place = place;
    this.arriving.add(socket);
    if (!this.entryTimer) this.letIn();
  }

  private letIn(): void {
    for (const socket of [...this.arriving].slice(0, ENTRIES)) {
      this.arriving.delete(socket);
      runSafely(() => this.introduce(socket));
    }
    this.entryTimer = setTimeout(() => {
      this.entryTimer = undefined;
      if (this.arriving.size) this.letIn();
    }, ENTRY_PAUSE).unref();
  }

  /** Shows the player to the others on the map, and them to him. */
  private introduce(socket: Socket): void {
    const { player, place } = socket.data;
    if (!place) return;
    const room = mapRoom(player.realm, place);
    this.announce(socket, room);
    for (const { data } of this.othersIn(room)) if (data.arrival) socket.emit('otherEnterMap', data.arrival);
    socket.join(room);
  }

  private leave(socket: Socket): void {
    const { player, place } = socket.data;
    if (!place) return;
    const room = mapRoom(player.realm, place);
    socket.data.place = undefined;
    socket.leave(room);
    const { nickname } = this.store.transaction(() => profile(player));
    socket.to(room).emit('otherLeaveMap', { uid: player.uid, nickname });
  }

  private othersIn(room: string): Socket[] {
    const { adapter, sockets } = this.io.of('/');
    return [...(adapter.rooms.get(room) ?? [])].flatMap((id) => sockets.get(id) ?? []);
  }

  private announce(socket: Socket, room: string): void {
    socket.data.arrival = this.arrivalOf(socket);
    socket.to(room).emit('otherEnterMap', socket.data.arrival);
  }

  private arrivalOf({ data: { player, place } }: Socket): OtherPlayer {
    const { $dataActors, $dataClasses } = player.realm.tables;
    return this.store.transaction(() => {
      const { nickname } = profile(player);
      const { classID } = heroOf(player, LEADER);
      const characterName = $dataClasses[classID]!.characterName || $dataActors[LEADER]!.characterName;
      return { uid: player.uid, nickname, x: place!.x, y: place!.y, characterName };
    });
  }

  private announceSomeAgain(): void {
    const { sockets } = this.io.of('/');
    if (!this.waiting.length) this.waiting = [...sockets.values()];
    for (const socket of this.waiting.splice(0, Math.ceil(sockets.size / TURNS))) {
      const { player, place } = socket.data;
      if (place) this.announce(socket, mapRoom(player.realm, place));
    }
  }
}
