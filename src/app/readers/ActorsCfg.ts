/** The heroes, and the lines that their cards show. */
import { GameDataManager } from '../../state/GameDataManager';
import { TableReader } from '../../state/readers/TableReader';
import type { ActorRow } from '../../state/rows';
import { LanguageManager } from '../util/LanguageManager';

const FIRST = ['hp', 'atk', 'ints', 'burst'] as const;
const SECOND = ['mp', 'def', 'intsdef', 'fortune'] as const;

export class ActorsCfg extends TableReader<ActorRow> {
  actorsCfg: ActorRow[] = [];

  constructor() {
    super(() => GameDataManager.$dataActors);
  }

  getActorsCfg(): ActorRow[] {
    this.actorsCfg = this.all().map((row) => ({ ...row }));
    return this.actorsCfg;
  }

  getActorsItemCfgById(id: number | string): ActorRow | undefined {
    const row = this.find('id', id);
    return row && { ...row };
  }

  getActorAttribute1(id: number | string): string[] {
    return this.lines(id, FIRST);
  }

  getActorAttribute2(id: number | string): string[] {
    return this.lines(id, SECOND);
  }

  private lines(id: number | string, fields: typeof FIRST | typeof SECOND): string[] {
    const row = this.find('id', id);
    return fields
      .filter((field) => row?.[field])
      .map((field) => LanguageManager.getlocal(`common_rich-${field}`, [row![field]]));
  }
}
