/** The event socket: who is on which map, and what the server tells players by itself. */
import type { Server as HttpServer } from 'node:http';
import { type Socket as AnySocket, Server } from 'socket.io';
import type { OtherPlayer, Sent } from '../src/net/routes/events';
import { strikeBoss } from './player/bosses';
import { heroOf, LEADER } from './player/heroes';
import { profile } from './player/profile';
import type { Player, Realm, Tell } from './Realm';
import type { Store } from './Store';
import { holderOf } from './tokens';

interface Place {
  map: number;
  x: number;
  y: number;
}

/** What a connection is about: whose it is, and where that player stands. */
interface Present {
  player: Player;
  place?: Place;
}

type Heard = { [Event in keyof Sent]: (payload: Sent[Event]) => void };
type Told = Record<string, (payload: unknown) => void>;
type GameServer = Server<Heard, Told, object, Present>;
type Socket = AnySocket<Heard, Told, object, Present>;

/** Clients drop an arrival that reaches them during an event or a battle, so everybody is told again. */
const TOLD_AGAIN = 60_000;
const FARTHEST = 1000;

const roomOf = (realm: Realm, uid?: number) => (uid === undefined ? `realm ${realm.id}` : `${realm.id}/${uid}`);
const mapRoom = (realm: Realm, { map }: Place) => `map ${realm.id}/${map}`;

export class Presence {
  private readonly io: GameServer;
  private readonly again: NodeJS.Timeout;

  constructor(
    server: HttpServer,
    private readonly store: Store,
    private readonly realms: ReadonlyMap<number, Realm>,
  ) {
    this.io = new Server(server, { transports: ['websocket'], serveClient: false });
    this.io.use((socket, next) => {
      try {
        socket.data.player = this.store.attempt(() =>
          holderOf(this.store, this.realms, String(socket.handshake.query['token'])),
        );
        next();
      } catch (error) {
        next(error as Error);
      }
    });
    this.io.on('connection', (socket) => this.welcome(socket));
    this.again = setInterval(() => this.tellAgain(), TOLD_AGAIN).unref();
  }

  /** Sends an event to one player, or to all of a realm. */
  tell: Tell = (realm, event, payload, uid) => {
    this.io.to(roomOf(realm, uid)).emit(event, payload);
  };

  async close(): Promise<void> {
    clearInterval(this.again);
    await this.io.close();
  }

  private welcome(socket: Socket): void {
    const { realm, uid } = socket.data.player;
    // A player plays on one device. The newest connection stays.
    this.io.to(roomOf(realm, uid)).emit('exitGame', { content: '您的账号已在别处登录' });
    this.io.in(roomOf(realm, uid)).disconnectSockets(true);
    socket.join([roomOf(realm), roomOf(realm, uid)]);
    socket.on('enterMap', (payload) => this.enter(socket, payload));
    socket.on('leaveMap', () => this.leave(socket));
    socket.on('attackBigBoss', (blow) => this.store.attempt(() => strikeBoss(socket.data.player, blow ?? {})));
    socket.on('disconnecting', () => this.leave(socket));
  }

  private enter(socket: Socket, payload: Partial<Sent['enterMap']> | undefined): void {
    const { mapId, x, y } = payload ?? {};
    const place: Place = { map: Number(mapId), x: Number(x), y: Number(y) };
    if (!Number.isInteger(place.map) || ![place.x, place.y].every((tile) => tile >= 0 && tile < FARTHEST)) return;
    this.leave(socket);
    const room = mapRoom(socket.data.player.realm, place);
    socket.data.place = place;
    socket.to(room).emit('otherEnterMap', this.arrival(socket));
    for (const other of this.othersIn(room)) socket.emit('otherEnterMap', this.arrival(other));
    socket.join(room);
  }

  private leave(socket: Socket): void {
    const { player, place } = socket.data;
    if (!place) return;
    const room = mapRoom(player.realm, place);
    socket.data.place = undefined;
    socket.leave(room);
    const { nickname } = this.store.attempt(() => profile(player));
    socket.to(room).emit('otherLeaveMap', { uid: player.uid, nickname });
  }

  private othersIn(room: string, but?: Socket): Socket[] {
    const ids = this.io.of('/').adapter.rooms.get(room) ?? new Set();
    return [...ids].flatMap((id) => {
      const socket = this.io.of('/').sockets.get(id);
      return socket && socket !== but ? [socket] : [];
    });
  }

  private arrival({ data: { player, place } }: Socket): OtherPlayer {
    const { $dataActors, $dataClasses } = player.realm.tables;
    return this.store.attempt(() => {
      const { nickname } = profile(player);
      const { classID } = heroOf(player, LEADER);
      const characterName = $dataClasses[classID].characterName || $dataActors[LEADER].characterName;
      return { uid: player.uid, nickname, x: place!.x, y: place!.y, characterName };
    });
  }

  private tellAgain(): void {
    for (const socket of this.io.of('/').sockets.values()) {
      const { player, place } = socket.data;
      if (!place) continue;
      for (const other of this.othersIn(mapRoom(player.realm, place), socket)) {
        socket.emit('otherEnterMap', this.arrival(other));
      }
    }
  }
}
