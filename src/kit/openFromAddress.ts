/**
 * While `npm run dev` runs, signs a player in and opens the page named in the address: `?view=BagNewView`,
 * `?view=shop&realm=2`.
 */
import { placeIds } from '../../world/tables/places';
import { GameConfig } from '../app/util/GameConfig';
import { host } from '../engine/host/host';
import { services } from '../services';
import { GameDataManager } from '../state/GameDataManager';
import { ObjectManager } from '../state/ObjectManager';
import { variableIds } from '../state/variableIds';
import { listPages } from './listPages';

const PHONE = '13800000000';
const ANY_CODE = '000000';
const LOOK_AGAIN = 200;

/** Position of a new player: an inn where no story starts by itself. The first map reads it from game variables. */
const MAP = placeIds.inn;
const X = 10;
const Y = 10;

const variables = new Array<number>(variableIds.lastY + 1).fill(0);
variables[variableIds.lastMap] = MAP;
variables[variableIds.lastX] = X;
variables[variableIds.lastY] = Y;

const AFTER_THE_BEGINNING = {
  switches: { '@': 'Game_Switches', _data: [] },
  variables: { '@': 'Game_Variables', _data: variables },
  selfSwitches: { '@': 'Game_SelfSwitches', _data: {} },
  mapID: MAP,
  mapX: X,
  mapY: Y,
};

const parameters = new URLSearchParams(window.location.search);

/** Signs the player in. A new one gets a save in which the beginning of the game is completed. */
async function signIn(): Promise<void> {
  const { HttpManager, LoginController } = services;
  const account = await HttpManager.loginKelmoAccountWithPhone(PHONE, ANY_CODE);
  if (account.status !== 0) throw new Error(account.data);
  const { openId } = account.data;
  GameDataManager.setKelmoOpenID(openId);
  GameDataManager.saveKelmoOpenID();
  await new Promise<void>((resolve) => LoginController.getInstance().getServerListData(resolve));
  const realm = parameters.get('realm') ?? '1';
  const server = GameDataManager.getServerListData().find(({ serverId }) => String(serverId) === realm);
  if (!server) throw new Error(`There is no realm ${realm}`);
  GameDataManager.resetServerAddress(server.serverAddress, server.socketAddress, server.serverId);
  const login = await HttpManager.loginGameAccount(PHONE, openId, 0);
  if (login.state !== 0) throw new Error(String(login.data));
  GameDataManager.setUserToken(login.data);
  let isNew = false;
  await HttpManager.download((reply) => {
    isNew = reply.state === 0 && !reply.data.gamedata;
  });
  const position = { mapID: MAP, mapX: X, mapY: Y };
  if (isNew) await HttpManager.requst('game/upload', { gamedata: AFTER_THE_BEGINNING, ...position });
}

const isOnMap = (): boolean => {
  const { $gameMap, $gamePlayer, $gameParty } = ObjectManager;
  const hasArrived = $gameMap?.mapId() !== placeIds.start && !$gamePlayer?.isTransferring();
  return !!$gameMap && hasArrived && !$gameMap.isEventRunning() && $gameParty.allMembers().length > 0;
};

export async function openFromAddress(start: () => Promise<void>): Promise<void> {
  const name = parameters.get('view');
  if (name) await signIn();
  await start();
  // In debug mode, the start screen continues by itself and enters the server that was played last.
  GameConfig.debug = !!name;
  const open = () => {
    if (!isOnMap()) return host.after(LOOK_AGAIN, open);
    const pages = listPages();
    if (pages[name!]) return pages[name!]!.open();
    console.error(`There is no page "${name}". There are: ${Object.keys(pages).join(', ')}`);
  };
  if (name) open();
}
