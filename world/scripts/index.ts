/** Everything that is told by scripts: the battles of the tactics mode with their fighters, and its stories. */
import { stages } from '../tables/tactics/stages';
import { assemble } from './assemble';
import { battleScript, fightersTable, warOf } from './battle';
import { wars } from './battles/index';
import { guandu } from './stories/guandu';

/** By their addresses among the game's resources. */
export const scriptFiles = (): ReadonlyMap<string, Uint8Array> =>
  new Map(wars.map((plan) => [`Scenes/${stages[warOf(plan)]!.scenes}.eex_new`, battleScript(plan)]));
export const fighterFiles = (): ReadonlyMap<string, unknown> =>
  new Map(wars.map((plan) => [`warheroes/${warOf(plan)}.json`, fightersTable(plan)]));

/** By story number, the bytes of each script file. */
export const stories: ReadonlyMap<number, Uint8Array> = new Map([[1, assemble(guandu)]]);
