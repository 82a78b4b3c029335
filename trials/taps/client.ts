/** The client without a screen: signs a player in, and tells what he owns by the client's own account. */
import { vi } from 'vitest';
import '../../src/modules';
import type { TestPlayer } from '../../server/testing';
import { closeScreens } from '../../src/app/screens/openScreens';
import { RegClassController } from '../../src/app/screens/RegClassController';
import { LanguageManager } from '../../src/app/util/LanguageManager';
import { FormationsData } from '../../src/battle/formation/FormationsData';
import { replaceHost } from '../../src/engine/host/host';
import { serveFiles, useTestClock } from '../../src/engine/testing';
import { services } from '../../src/services';
import { DataController } from '../../src/state/DataController';
import { GameDataManager } from '../../src/state/GameDataManager';
import { forgetLogin } from '../../src/state/login';
import { ObjectManager } from '../../src/state/ObjectManager';
import { freshTables } from '../../src/state/testing';
import type { GameMode } from '../../world/offers/realms';
import { language } from '../../world/texts/language';
import { passTime } from './network';

const LOADS = 500;

/** Starts the client. `onError` hears of each error that nobody has caught. */
export function startClient(onError: (error: Error) => void): void {
  vi.stubGlobal('window', { services, GameDataManager, reportError: onError });
  vi.spyOn(console, 'log').mockImplementation(() => {});
  vi.spyOn(services.SocketManager, 'initSocket').mockImplementation(() => {});
  useTestClock(Date.now());
  serveFiles({});
  RegClassController.getInstance().regClassFun();
  LanguageManager.setData(language);
}

/** Signs a player in as the game does, and also asks for all that it asks for later. */
export async function signIn({ address, realm, token }: TestPlayer, mode: GameMode): Promise<void> {
  closeScreens();
  forgetLogin();
  const origin = address.slice(0, -1);
  replaceHost({ origin });
  GameDataManager.resetServerAddress(`${address}server${realm}/`, origin, realm);
  GameDataManager.setUserToken(token);
  Object.assign(GameDataManager, freshTables(mode));
  DataController.postProcessDatabase();
  DataController.setupNewGame();
  const pages = services.GameManagerController.getInstance();
  for (const load of [
    () => services.LoginController.getInstance().getPlayerInfo(),
    () => ObjectManager.$gameMap.updatePlayerInfo(),
    () => pages.showManoeuvre(),
    () => pages.showMagicWeaponView(),
  ]) {
    void load();
    await passTime(LOADS);
  }
  closeScreens();
}

/** Names things of one kind by their ids, with all else that `read` gives as a text. */
const listed = <Thing>(kind: string, things: readonly Thing[], read: (thing: Thing) => unknown[]) =>
  things.map((thing) => {
    const [id, ...state] = read(thing);
    return [`${kind} ${id}`, state.join()];
  });

/** All that the client takes for the player's own. */
export function owned(): Record<string, string> {
  const { gold, food, yuanbao, soulitems, civilianPostId, militaryPostId } = GameDataManager.$playerInfo;
  const { warlordState } = services.WarlordDataManage.getInstance();
  const { $gameParty: party } = ObjectManager;
  const { _manor, _farms } = GameDataManager.$gameFarms;
  const drill = services.ManoeuvreDataManage.getInstance();
  const army = services.ManoeuvreDataBranchManage.getInstance();
  return Object.fromEntries([
    ...listed('money', Object.entries({ coins: gold, food, yuanbao }), (count) => count),
    ...listed('state', Object.entries({ civilianPostId, militaryPostId, warlordState }), (state) => state),
    ...listed('shards of hero', soulitems, (one) => [one.actorid, one.count]),
    ...listed('item', party.items(), (item) => [item.name, party.numItems(item)]),
    ...listed('piece', party.equipItems(), (piece) => [piece.selfID, piece.lv]),
    ...listed('hero', party.allMembers(), (hero) => {
      const gear = hero.equips().map((piece) => piece?.selfID);
      return [hero.name, hero.level, hero._classId, hero.getGradeLV(), hero.getQuality(), hero.plusAttribute, gear];
    }),
    ...listed('line-up', FormationsData.allFormations!, (one) => [one.formationID, one.formationType, one.formation]),
    ...listed('soldiers', drill.getSoliderTraningData(), (one) => [one.soliderID, one.soliderNum, one.soliderInHurt]),
    ...listed('hunt', drill.getMissionData(), (hunt) => [hunt.taskIndex, hunt.taskID, hunt.soliderNumber]),
    ...listed('legion', army.getLegionData(), (one) => [one.legionID, one.actorID, one.soliderID, one.soliderNumber]),
    ...listed('field', _manor, (field) => [field.eventId, field.type, field.level, field.exp]),
    ...listed('farm', _farms, (farm) => [`${farm.mapId}/${farm.eventId}`, farm.actorsIds]),
  ]);
}

export const differences = (before: Record<string, string>, after: Record<string, string>): string[] =>
  Object.keys({ ...before, ...after })
    .filter((name) => before[name] !== after[name])
    .map((name) => `${name}: ${before[name]}, but ${after[name]} after a new log-in`);
