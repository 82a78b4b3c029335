/** Global access to the campaign, the tables and the rules of the tactics mode, and to the addresses of its files. */
import { stageSize } from '../engine/display/stageSize';
import { host } from '../engine/host/host';
import { loader } from '../engine/loader/loader';
import { services } from '../services';
import { GameDataManager } from '../state/GameDataManager';
import { noneYet } from '../state/store/GameData';
import type { SRPGHistory } from './campaign/SRPGHistory';
import type { ChessData } from './data/ChessData';
import { ruleVariables } from './data/ruleVariables';
import type { FunctionConst } from './settings/FunctionConst';
import type { ModConst } from './settings/ModConst';

/** Messages of battles by their keys. "%s" is replaced by an item or a unit, "%d" by a level. */
const TEXTS: Readonly<Record<string, string>> = {
  dedaos: '得到%s',
  sshengweidji: '%s升为%d级',
  sjiangweidji: '装备等级下降',
  swulishangshengd: '武力上升',
  syidonglishangshengd: '移动力上升',
  sbingzhongshengweid: '兵种晋升',
};

export class SRPGApp {
  // Null until the tactics mode starts. In the map mode they always are.
  static history = noneYet<SRPGHistory>();
  static trData = noneYet<ChessData>();
  static modConst = noneYet<ModConst>();
  static funConst = noneYet<FunctionConst>();

  /** Creates the tables, the rules and a new campaign each time the player enters a tactics server. */
  static Main(): void {
    services.Chess.start();
  }

  /** Name of the current stage. One edition adds a number to it. */
  static getCurrentSenceTitle(): string {
    const { game_scene, var2 } = SRPGApp.history;
    const name = SRPGApp.trData.GkInfo.get(game_scene)?.name ?? '';
    return SRPGApp.modConst.BRAVOK_AI ? name.replace('#', String(var2[ruleVariables.stageNumber])) : name;
  }

  static LL(id: string): string {
    return TEXTS[id] ?? id;
  }

  static get screen_size_x(): number {
    return stageSize.width;
  }
  static get screen_size_y(): number {
    return stageSize.height;
  }

  static getRootPath(url: string): string {
    return SRPGApp.getResPath(GameDataManager.resourceAddress(url));
  }
  static getResPath(url: string): string {
    return host.isNative ? url.replace('.mp3', '.ogg') : url;
  }
  static getGameAssetsPath(url: string): string {
    return SRPGApp.getRootPath(url);
  }
  static getGlobalResPath(url: string): string {
    return SRPGApp.getRootPath(`img/globalres/${url}`);
  }
  /** Returns a file if it has already been loaded, otherwise null. */
  static getGameRes<Content>(url: string): Content | null {
    return loader.getRes<Content>(SRPGApp.getGameAssetsPath(url));
  }
}

declare module '../services' {
  interface Services {
    SRPGApp: typeof SRPGApp;
  }
}
services.SRPGApp = SRPGApp;
