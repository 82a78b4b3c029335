/** The tables of heroes and formulas, for code that needs both. */
import { services } from '../../services';
import type { ActorRow, FormulaRow, Table } from '../rows';

export class BattlerFormula {
  static $dataHeros: Table<ActorRow> | null = null;
  static $dataGongshi: Table<FormulaRow> | null = null;

  static setActorsData(table?: Table<ActorRow> | null): void {
    if (table) BattlerFormula.$dataHeros = table;
  }
  static setGongshiData(table?: Table<FormulaRow> | null): void {
    if (table) BattlerFormula.$dataGongshi = table;
  }

  static getActorById(id: number): ActorRow | undefined {
    return BattlerFormula.$dataHeros?.find((row) => row?.id === id) ?? undefined;
  }

  // These do nothing: formulas are evaluated where they are needed.
  static getExpFormula(): void {}
  static getFormula(): void {}
}

declare module '../../services' {
  interface Services {
    BattlerFormula: typeof BattlerFormula;
  }
}
services.BattlerFormula = BattlerFormula;
