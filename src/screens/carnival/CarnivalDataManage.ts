/** Progress of the carnival, for the player and for his realm. A message may tell only a part. */
import { ItemsCfg } from '../../app/readers/ItemsCfg';
import { loadItem } from '../../app/resources/addresses';
import type { Carnival, ServerCarnival } from '../../net/routes/activities';
import { services } from '../../services';
import { perLogin } from '../../state/login';
import { ObjectManager } from '../../state/ObjectManager';
import type { CustomRewardItem } from '../../things/customRewards';

/** A record of what the server has told. A message replaces only the fields that it brings. */
export class CarnivalData<Told extends object> {
  constructor(readonly told: Partial<Told> = {}) {}
  formatData(data: Partial<Told>): void {
    Object.assign(this.told, data);
  }
}

export class CarnivalDataManage {
  static readonly getInstance = perLogin(() => new CarnivalDataManage());
  /** Time of the server, in milliseconds. */
  serverTime = 0;
  private readonly own = new CarnivalData<Carnival>();
  private readonly all = new CarnivalData<ServerCarnival>();

  formatCarnivalDataData(data: Partial<Carnival>): void {
    this.own.formatData(data);
  }
  formatCarnivalDataServer(data: Partial<ServerCarnival>): void {
    this.all.formatData(data);
  }

  getPersonalNum(): number {
    return this.own.told.carnivalNum ?? 0;
  }
  getServerNum(): number {
    return this.all.told.carnivalNum ?? 0;
  }
  isRevicePersonalRewardByPositionID(position: number): boolean {
    return !!this.own.told.stageList?.includes(position);
  }
  isReviceServerRewardByPositionID(position: number): boolean {
    return !!this.own.told.stageListAll?.includes(position);
  }
  getBeginTime(): number {
    return this.own.told.beginTime ?? 0;
  }
  getEndTime(): number {
    return this.own.told.endTime ?? 0;
  }

  getVoteListByPositionId(position: number): { ticketNum: number }[] {
    return this.all.told.voteList?.[position] ?? [];
  }
  /** Index of the reward with the most tickets. Among equals it is the first one. */
  getMaxVoteIndexByPositionId(position: number): number {
    const tickets = this.getVoteListByPositionId(position).map(({ ticketNum }) => ticketNum);
    return Math.max(0, tickets.indexOf(Math.max(...tickets)));
  }

  /** Item that is spent on votes, with the number that the player has. */
  getJoinItem(): (CustomRewardItem & { name: string }) | undefined {
    const id = this.all.told.itemList?.[0]?.items[0]?.id;
    const row = id === undefined ? undefined : ItemsCfg.getInstance().getItemById(id);
    if (!row) return undefined;
    const count = ObjectManager.$gameParty.GetItemNumberById(row.id);
    return { id: row.id, type: 'item', count, quality: row.quality, img: loadItem(row.imageid), name: row.name };
  }

  isReceiveRewardTime(): boolean {
    const { rewardBeginTime = Number.POSITIVE_INFINITY, rewardEndTime = 0 } = this.all.told;
    return rewardBeginTime <= this.serverTime && this.serverTime <= rewardEndTime;
  }
  isReceiveRewardTimeout(): boolean {
    return this.serverTime > (this.all.told.rewardEndTime ?? Number.POSITIVE_INFINITY);
  }
}

declare module '../../services' {
  interface Services {
    CarnivalDataManage: typeof CarnivalDataManage;
  }
}
services.CarnivalDataManage = CarnivalDataManage;
