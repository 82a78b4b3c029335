/** Measures how long a log-in takes to put the downloaded tables into place. */
import { services } from '../src/services';
import '../src/state/Functions';
import { GameDataManager } from '../src/state/GameDataManager';
import { download } from '../world/index';

export async function costOfTables(): Promise<number> {
  const downloads = [1, 2, 3, 4].map((number) => {
    const reply = { state: 0, data: download(number, 'map') };
    return [`downloadGameData${number}`, async () => reply] as const;
  });
  Object.assign(services, { HttpManager: Object.fromEntries(downloads) });
  const start = performance.now();
  GameDataManager.clearJsonData();
  await GameDataManager.loadRemoteDatabase((error) => {
    if (error) throw new Error(error);
  });
  return performance.now() - start;
}
