/** The ladder and its season, and the hospital in which its wounded lie. */
import { LanguageManager } from '../../../app/util/LanguageManager';
import type { DefenceRecord, HospitalPlace, LadderEntry, LadderFight, SoldierState } from '../../../net/routes/drill';
import { isSeasonOpen, seasonAt } from '../../../state/drill/season';
import type { ManoeuvreDataBranchManage } from './ManoeuvreDataBranchManage';
import { refill } from './refill';
import { SoliderTraningItemData } from './SoliderTraningItemData';

export type RankItemData = LadderEntry;

/** Today's opponents and attempts, and the last fight. */
export type PVPFightData = Partial<LadderFight>;

const rankItem = (row: Partial<LadderEntry>): RankItemData => ({ defenseLegion: [], ...row }) as RankItemData;

export const LadderData = {
  formatRankData(rows: readonly LadderEntry[] | null): void {
    refill(this.rankData, rows, rankItem);
  },
  formatRankMeData(change: Partial<LadderEntry> | null): void {
    if (change) this.rankMeData = Object.assign(this.rankMeData ?? rankItem({}), change);
  },
  formatPVPEnemyData(change: PVPFightData | null): void {
    if (change) this.fightData = Object.assign(this.fightData ?? {}, change);
  },
  formatRecordData(records: readonly DefenceRecord[] | null): void {
    refill(this.recordData, records, (record) => ({ ...record }));
  },

  getRankData(): RankItemData[] {
    return this.rankData;
  },
  /** The player's own entry; null before he has signed up. */
  getRankMeData(): RankItemData | null {
    return this.rankMeData;
  },
  getPVPFightData(): PVPFightData | null {
    return this.fightData;
  },
  getRecordData(): DefenceRecord[] {
    return this.recordData;
  },

  // ---------------------------------------------------------------- season

  isEnter(): boolean {
    return isSeasonOpen(this.gameServerTime);
  },
  getManoeuvreSeasonTime(): string {
    const { start, end } = seasonAt(this.gameServerTime);
    const values = [start, end].flatMap((time) => [time.getMonth() + 1, time.getDate(), time.getHours()]);
    return LanguageManager.getlocal('ManoeuvreViewdBattleSeasonTime', values);
  },

  // ---------------------------------------------------------------- hospital

  formatMedicalPositionData(places: readonly HospitalPlace[] | null): void {
    refill(this.medicalPositionData, places, (bed) => ({ ...bed }));
  },
  formatMedicalSoliderData(rows: readonly SoldierState[] | null): void {
    refill(this.medicalSoliderData, rows, (row) => new SoliderTraningItemData(row));
  },
  getMedicalPositionData(): HospitalPlace[] {
    return this.medicalPositionData;
  },
  /** Counts the treatments down by so many seconds. */
  healFor(seconds: number): void {
    for (const bed of this.medicalPositionData) {
      if (bed.treatNow) bed.RemindTime = Math.max(0, bed.RemindTime - seconds);
    }
  },
  getMedicalSoliderData(): SoliderTraningItemData[] {
    return this.medicalSoliderData;
  },
  /** Id of a free bed; 0 when every bed is taken. */
  getEmptyMedicalPositionId(): number {
    return this.medicalPositionData.find(({ treatNow }) => !treatNow)?.positionID ?? 0;
  },
} satisfies ThisType<ManoeuvreDataBranchManage>;
