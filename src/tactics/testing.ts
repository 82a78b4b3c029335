/** The sample world's campaign for tests of the tactics rules, with some of its tables or rules replaced. */
import { vi } from 'vitest';
import { tablesOf } from '../../world/index';
import { GameDataManager } from '../state/GameDataManager';
import { Chess } from './Chess';
import { SRPGApp } from './SRPGApp';
import type { ModConst } from './settings/ModConst';

export function loadTables(tables: Record<string, unknown> = {}, rules: Partial<ModConst> = {}): void {
  vi.spyOn(console, 'log').mockImplementation(() => {});
  Object.assign(GameDataManager, structuredClone(tablesOf('tactics')), tables);
  new Chess().didFinishLaunching();
  Object.assign(SRPGApp.modConst, rules);
}

/** Every hero has a unit afterwards, none of them on a side. */
export function newCampaign(tables?: Record<string, unknown>, rules?: Partial<ModConst>): typeof SRPGApp.history {
  loadTables(tables, rules);
  SRPGApp.history.InitHistory();
  return SRPGApp.history;
}
