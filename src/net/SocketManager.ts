/** The socket connection. The server sends events over it, and the client reports the player's position. */
import { io, type Socket } from 'socket.io-client';
import { Common } from '../app/util/Common';
import { services } from '../services';
import { Functions } from '../state/Functions';
import { GameDataManager } from '../state/GameDataManager';
import { ObjectManager } from '../state/ObjectManager';
import { account } from './pushes/account';
import { market } from './pushes/market';
import { askForMissedNews } from './pushes/missed';
import { raids, showSeizedMessage } from './pushes/raids';
import { world } from './pushes/world';
import type { Pushes, Sent } from './routes';
import { tellLoginEnd } from './transport/endLogin';

const HANDLERS: { readonly [Event in keyof Pushes]: (push: Pushes[Event]) => unknown } = {
  ...account,
  ...market,
  ...raids,
  ...world,
};

type GameSocket = Socket<
  { [Event in keyof Pushes]: (push: Pushes[Event]) => void },
  { [Event in keyof Sent]: (message: Sent[Event]) => void }
>;

/** Events about wild trees. They are only handled if the configuration has such trees when the connection is opened. */
const ABOUT_TREES: readonly string[] = ['publicTree', 'publicTreeRewards', 'treeActivityFailed'];
/** Events after which the client closes the connection. */
const LAST_WORDS: readonly string[] = ['exitGame', 'stopServer'];

/** True for maps on which players see each other: all except those of level 1. */
const isShared = (mapId: number) => GameDataManager.mapLevel(mapId) !== 1;

export class SocketManager {
  /** The latest connection. It is kept here after it was closed. */
  static socket: GameSocket | null = null;

  static showSeizedMessage = showSeizedMessage;

  static initSocket(token: string): void {
    SocketManager.socket?.close();
    const socket: GameSocket = io(GameDataManager.socketServerAddress(), {
      query: { token },
      transports: ['websocket'],
      forceNew: true,
    });
    SocketManager.socket = socket;
    let wasConnected = false;
    socket.on('connect', () => {
      // After a restart, the server doesn't know where the players are. The client, too, may have missed who has left.
      if (wasConnected) SocketManager.enterAgain();
      wasConnected = true;
    });
    socket.on('connect_error', () => {
      // The server refuses the player when he has signed in elsewhere. Its reply to a request tells him so.
      if (!socket.active) services.HttpManager.getservertime(() => {});
    });
    const withTrees = !!Functions.getConfigValue('publicTreeSocket');
    for (const [event, handle] of Object.entries(HANDLERS) as [keyof Pushes, (push: unknown) => unknown][]) {
      if (!withTrees && ABOUT_TREES.includes(event)) continue;
      socket.on(event, (push: unknown) => {
        Common.log(`socket ${event}`, JSON.stringify(push));
        if (LAST_WORDS.includes(event)) socket.close();
        handle(push);
      });
    }
  }

  /** Closes the connection. Also called when another player logs in. */
  static disconnectSocket(): void {
    tellLoginEnd();
    if (!SocketManager.socket) return;
    SocketManager.socket.emit('leaveMap', { mapId: ObjectManager.$gameMap?.mapId() });
    SocketManager.socket.close();
  }

  static enterMap(mapId: number): void {
    if (!SocketManager.socket || !isShared(mapId)) return;
    const { _realX: x, _realY: y } = ObjectManager.$gamePlayer;
    SocketManager.socket.emit('enterMap', { mapId, x, y });
  }

  private static enterAgain(): void {
    const mapId = ObjectManager.$gameMap?.mapId();
    if (!mapId) return;
    services.MMOEventManager.getInstance().removeEverybody();
    SocketManager.enterMap(mapId);
    void askForMissedNews();
  }

  static leaveMap(mapId: number): void {
    if (!SocketManager.socket || !isShared(mapId)) return;
    SocketManager.socket.emit('leaveMap', { mapId });
    // A flight may end on the same map, where the story's people must stay.
    services.MMOEventManager.getInstance().removeEverybody();
  }

  static sendAttackHurtValue(reduceHP: number, bossID: number, activityID: number): void {
    if (!SocketManager.socket) {
      Common.log('socket------断开');
      return;
    }
    Common.log(`发送战斗伤害值:${reduceHP},bossID:${bossID},activityID:${activityID}`);
    SocketManager.socket.emit('attackBigBoss', { reduceHP, bossID, activityID });
    Common.log('发送完成');
  }
}

declare module '../services' {
  interface Services {
    SocketManager: typeof SocketManager;
  }
}
services.SocketManager = SocketManager;
