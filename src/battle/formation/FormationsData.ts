/** The player's line-ups: the current one, the saved teams, and one that may have been chosen for a single battle. */
import { keepShares } from '../../party/player/keepShares';
import { services } from '../../services';
import { GameDataManager } from '../../state/GameDataManager';
import { USUAL_FORMATION } from '../../state/ids';
import { staticsPerLogin } from '../../state/login';
import { ObjectManager } from '../../state/ObjectManager';
import type { FormationRecord, FormationTypeRow, UnlockRow } from '../../state/rows';

type Layout = number[][];

const CURRENT = 0;
/** Subtracted from the id of rows with a team, so that these are sorted first. */
const UNLOCKED = 100;

export const emptyLayout = (): Layout => [0, 1, 2].map(() => [0, 0, 0]);

/** An empty line-up that is used until the server's list has been loaded. */
const nobody = (): FormationRecord => ({
  formationID: CURRENT,
  formationType: 1,
  formationName: '',
  formation: emptyLayout(),
});

export class FormationsData {
  /** All line-ups, with the current one first. Pages change these objects directly. */
  static allFormations: FormationRecord[] | null = null;
  static isTmpFormation = false;
  static tmpFormationType = USUAL_FORMATION;
  static tmpFormation: Layout = emptyLayout();
  static _allowEmpty = false;
  /**
   * Type of the farm for which heroes are being chosen (see `state/farmTypes.ts`), or 0 for other battles. The picker
   * sets it, and the next battle command of the story reads it. If the player closes the picker without a choice, the
   * value stays, and the battle command skips its battle. `forgetFarm` resets it afterwards, and before heroes are
   * chosen for something else.
   */
  static isFarm = 0;
  static FarmEventId = 0;

  static getAllFormations(): FormationRecord[] | null {
    return FormationsData.allFormations;
  }
  static getCurrentFormation(): FormationRecord {
    if (!FormationsData.allFormations?.length) FormationsData.allFormations = [nobody()];
    return FormationsData.allFormations[0]!;
  }
  static getFormations(): FormationRecord[] {
    return (FormationsData.allFormations ?? []).filter(({ formationID }) => formationID !== CURRENT);
  }
  static addFormation(record: FormationRecord): void {
    FormationsData.allFormations = [...(FormationsData.allFormations ?? []), record];
  }
  static setFormation(formation: Layout, formationType: number, formationID: number, formationName: string): void {
    const record = FormationsData.allFormations?.find((candidate) => candidate.formationID === formationID);
    if (record) Object.assign(record, { formation, formationType, formationName });
  }
  static updateFormation(formationID: number, formation: Layout, formationType: number, formationName: string): void {
    FormationsData.setFormation(formation, formationType, formationID, formationName);
  }

  /** Sorts the table itself: rows with a team first, then the others. */
  static sortFormations(): UnlockRow[] {
    const teams = FormationsData.getFormations();
    const table = GameDataManager.$zhenrong;
    table.splice(0, table.length, ...table.filter(Boolean));
    const rows = table as UnlockRow[];
    for (const row of rows) row.formationData = teams.find(({ formationID }) => formationID === row.id);
    const rank = ({ id, formationData }: UnlockRow) => (formationData ? id - UNLOCKED : id);
    return rows.sort((a, b) => rank(a) - rank(b));
  }
  static getTempFormationData(type: number): FormationTypeRow | undefined {
    return GameDataManager.$gameFormations[type] ?? undefined;
  }

  // -------------------------------------------------------------- for the next battle only

  static isTmp(): boolean {
    return FormationsData.isTmpFormation;
  }
  static setTmp(flag: boolean): void {
    FormationsData.isTmpFormation = flag;
  }
  /**
   * Drops the line-up for a single battle when that is over or has been cancelled. The current line-up is used again.
   */
  static dropTmp(): void {
    if (!FormationsData.isTmpFormation) return;
    const party = ObjectManager.$gameParty;
    keepShares(() => {
      for (const hero of party.battleMembers()) hero.resetFormationBuff();
      services.BattleManager.setHeroFormation(null);
      FormationsData.isTmpFormation = false;
      party.setBattleMembers();
      party.updatePartyFormationBuff();
    });
    ObjectManager.$gamePlayer.refresh();
  }
  static setTmpFormation(type: number, formation: Layout, farmType: number): void {
    FormationsData.tmpFormationType = type;
    FormationsData.tmpFormation = formation;
    FormationsData.setFarmType(farmType);
  }
  static getTmpFormation(): Layout {
    return FormationsData.tmpFormation;
  }
  static getTmpFormationType(): number {
    return FormationsData.tmpFormationType;
  }
  static getAllowEmpty(): boolean {
    return FormationsData._allowEmpty;
  }
  static setAllowEmpty(flag: boolean): void {
    FormationsData._allowEmpty = flag;
  }
  static getFarmType(): number {
    return FormationsData.isFarm;
  }
  static setFarmType(type: number): void {
    FormationsData.isFarm = type;
  }
  static forgetFarm(): void {
    FormationsData.isFarm = 0;
  }
  static getFarmEventID(): number {
    return FormationsData.FarmEventId;
  }
  static setFarmEventID(id: number): void {
    FormationsData.FarmEventId = id;
  }
}

staticsPerLogin(FormationsData);

declare module '../../services' {
  interface Services {
    FormationsData: typeof FormationsData;
  }
}
services.FormationsData = FormationsData;
