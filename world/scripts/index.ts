/** All scripts of the game: the battles of the tactics mode with their fighters, and its stories. */
import { stages } from '../tables/tactics/stages';
import { assemble } from './assemble';
import { battleScript, fightersTable, warOf } from './battle';
import { wars } from './battles/index';
import { guandu } from './stories/guandu';

/** Script files of the battles, by their addresses among the game's resources. */
export const scriptFiles = (): ReadonlyMap<string, Uint8Array> =>
  new Map(wars.map((plan) => [`Scenes/${stages[warOf(plan)]!.scenes}.eex_new`, battleScript(plan)]));
export const fighterFiles = (): ReadonlyMap<string, unknown> =>
  new Map(wars.map((plan) => [`warheroes/${warOf(plan)}.json`, fightersTable(plan)]));

/** Script files of the stories, by the number of the story. */
export const stories: ReadonlyMap<number, Uint8Array> = new Map([[1, assemble(guandu)]]);
