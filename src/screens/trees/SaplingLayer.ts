/** The page of a tree in the wild: its holder, the time for which he still has to hold it, and the fight for it. */
import { BaseLayer } from '../../app/screens/BaseLayer';
import { timer } from '../../engine/time/frames';
import { MINUTE, SECOND } from '../../engine/time/units';
import type { WildTree } from '../../net/routes/farms';
import { Functions } from '../../state/Functions';
import { GameDataManager } from '../../state/GameDataManager';
import { clockText } from '../farms/clockText';
import { UI_FarmInfoUI } from '../farms/layouts/UI_FarmInfoUI';
import type { WorkerHead } from '../farms/layouts/WorkerHead';
import type { TreeDetails } from './SaplingController';

const QUALITY = 4;
const words = (index: number, usual: string) => Functions.getMultilingualString(99, index, usual);

export class SaplingLayer extends BaseLayer {
  private readonly panel: UI_FarmInfoUI['Panel_yewai'];
  private details: TreeDetails | null = null;
  /** Time when the holder came, and the seconds for which he has to stay. */
  private beginTime = 0;
  private treeTime = 0;

  constructor(
    private readonly closeCallBack: () => void,
    private readonly challengeCallBack: (data: TreeDetails, isOccupied: boolean) => void,
    private getTreeCallBack: (() => void) | null,
  ) {
    super();
    const ui = this.addChild(new UI_FarmInfoUI());
    this.panel = ui.Panel_yewai;
    ui.showOnly(this.panel);
    this.panel.List_hero1.renderHandler = (cell, index) => this.renderHero(cell, index);
    this.panel.Button_close2.onClick(this, this.closeLayer);
  }

  setData(data: TreeDetails): void {
    this.details = data;
  }

  showUI(): void {
    if (!this.details) return;
    const { panel } = this;
    const tree = this.details.treeData;
    const holder = tree.playerData1;
    panel.Text_title.text = tree.treeData.name;
    panel.image_bg1.show(`land_wild${tree.treeData.treetype}`, QUALITY);
    panel.Text_tips1.text = '';
    panel.holder.visible = !!holder;
    panel.Text_hero_name1.text = holder?.nickname ?? '';
    if (!holder) panel.Text_time1.text = '';
    const minutes = ((tree.getTime ?? 0) * SECOND) / MINUTE;
    panel.Text_free.text = `果子熟透了，还无人看守${minutes ? `。守满${minutes}分钟便归你` : ''}`;
    panel.List_hero1.array = holder?.actorsData ?? [];
    this.stopTicking();
    if (holder) this.countDown(tree);
    this.offerFight(tree);
  }

  private countDown({ battleTime = 0, getTime = 0 }: WildTree): void {
    this.beginTime = battleTime;
    this.treeTime = getTime;
    timer.loop(SECOND, this, this.tick);
  }

  /** Offers a fight, unless another player is fighting for the tree, or the player holds it himself. */
  private offerFight({ beAttacked, playerData1: holder }: WildTree): void {
    const { Button_fight } = this.panel;
    Button_fight.label = beAttacked ? words(1, '挑战中') : '挑 战';
    Button_fight.disabled =
      !!beAttacked || (!!holder && String(holder.uid) === String(GameDataManager.$playerInfo.uid));
    Button_fight.onClick(this, this.challenge, !!holder);
  }

  challenge(isOccupied: boolean): void {
    if (this.details) this.challengeCallBack(this.details, isOccupied);
  }

  /** Shows a hero with the look that the player's own hero of that name has. */
  renderHero(cell: WorkerHead, index: number): void {
    cell.showOwn((this.panel.List_hero1.array[index] as { actorID: number }).actorID);
  }

  // -------------------------------------------------------------- remaining time

  tick(): void {
    const elapsed = Functions.getSystemTime() - this.beginTime;
    if (elapsed <= this.treeTime * SECOND) return this.displayTime(this.treeTime - Math.floor(elapsed / SECOND));
    this.stopTicking();
    const claim = this.getTreeCallBack;
    this.getTreeCallBack = null;
    claim?.();
  }

  displayTime(seconds: number): void {
    this.panel.Text_time1.text = words(2, '获取倒计时:') + clockText(seconds);
  }

  stopTicking(): void {
    timer.clear(this, this.tick);
  }

  closeLayer(): void {
    this.stopTicking();
    this.closeCallBack();
  }
}
