/** Reader for the table of heroes, and the attribute lines of their cards. */
import { GameDataManager } from '../../state/GameDataManager';
import type { ActorRow } from '../../state/rows';
import { LanguageManager } from '../util/LanguageManager';
import { RowCopies } from './RowCopies';

const FIRST = ['hp', 'atk', 'ints', 'burst'] as const;
const SECOND = ['mp', 'def', 'intsdef', 'fortune'] as const;

export class ActorsCfg extends RowCopies<ActorRow> {
  actorsCfg: ActorRow[] = [];

  constructor() {
    super(() => GameDataManager.$dataActors);
  }

  getActorsCfg(): ActorRow[] {
    this.actorsCfg = this.copies();
    return this.actorsCfg;
  }

  getActorsItemCfgById(id: number | string): ActorRow | undefined {
    return this.copyOf(id);
  }

  getActorAttribute1(id: number | string): string[] {
    return this.lines(id, FIRST);
  }

  getActorAttribute2(id: number | string): string[] {
    return this.lines(id, SECOND);
  }

  private lines(id: number | string, fields: typeof FIRST | typeof SECOND): string[] {
    const row = this.copyOf(id);
    return fields
      .filter((field) => row?.[field])
      .map((field) => LanguageManager.getlocal(`common_rich-${field}`, [row![field]]));
  }
}
