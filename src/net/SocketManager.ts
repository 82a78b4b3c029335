/** The connection over which the server sends events unasked, and the client tells where the player is. */
import { io, type Socket } from 'socket.io-client';
import { Common } from '../app/util/Common';
import { services } from '../services';
import { GameDataManager } from '../state/GameDataManager';
import { ObjectManager } from '../state/ObjectManager';
import { account } from './pushes/account';
import { market } from './pushes/market';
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

/** Events of wild trees. They are heard only if the configuration has such trees when the connection begins. */
const ABOUT_TREES: readonly string[] = ['publicTree', 'publicTreeRewards', 'treeActivityFailed'];
/** Events after which the connection ends. */
const LAST_WORDS: readonly string[] = ['exitGame', 'stopServer'];

/** True for maps on which players see each other: all but those of the first level. */
const isShared = (mapId: number) => GameDataManager.mapLevel(mapId) !== 1;

export class SocketManager {
  /** The last connection, which stays here after it has ended. */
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
    let hasBeenThere = false;
    socket.on('connect', () => {
      // A server that comes back has forgotten where the players are, and the client may have missed who has left.
      if (hasBeenThere) SocketManager.enterAgain();
      hasBeenThere = true;
    });
    const withTrees = !!services.Functions.getConfigValue('publicTreeSocket');
    for (const [event, handle] of Object.entries(HANDLERS) as [keyof Pushes, (push: unknown) => unknown][]) {
      if (!withTrees && ABOUT_TREES.includes(event)) continue;
      socket.on(event, (push: unknown) => {
        Common.log(`socket ${event}`, JSON.stringify(push));
        if (LAST_WORDS.includes(event)) socket.close();
        handle(push);
      });
    }
  }

  /** Ends the connection, also when the player signs in as somebody else. */
  static disconnectSocket(): void {
    tellLoginEnd();
    if (!SocketManager.socket) return;
    SocketManager.socket.emit('leaveMap', { mapId: ObjectManager.getGame_Map()?.mapId() });
    SocketManager.socket.close();
  }

  static enterMap(mapId: number): void {
    if (!SocketManager.socket || !isShared(mapId)) return;
    const { _realX: x, _realY: y } = ObjectManager.getGame_Player();
    SocketManager.socket.emit('enterMap', { mapId, x, y });
  }

  private static enterAgain(): void {
    const mapId = ObjectManager.getGame_Map()?.mapId();
    if (!mapId) return;
    services.MMOEventManager.getInstance().removeEverybody();
    SocketManager.enterMap(mapId);
  }

  static leaveMap(mapId: number): void {
    if (!SocketManager.socket || !isShared(mapId)) return;
    SocketManager.socket.emit('leaveMap', { mapId });
    // A flight may end on the same map, whose people stay.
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
