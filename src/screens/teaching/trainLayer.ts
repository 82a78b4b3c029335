/** The screen on which the leader passes experience on to the heroes of his line-up. */
import { BaseLayer } from '../../app/screens/BaseLayer';
import { number } from '../../engine/expr';
import { timer } from '../../engine/time/frames';
import { SECOND } from '../../engine/time/units';
import { GameDataManager } from '../../state/GameDataManager';
import { LEADER } from '../../state/ids';
import { ObjectManager } from '../../state/ObjectManager';
import type { HeroRecord } from '../../state/rows';
import { UI_TrainUI } from './UI_TrainUI';

/** Part of the bar that fills in a second. */
const STEP = 0.1;

const rowOf = (id: number) => GameDataManager.getActorsData(id);
export const levelRow = (level: number) => GameDataManager.$zhuangYuanLevelUpControl[level];

/** Number of lessons that the leader can still give today. */
export const passesLeft = (level: number, used: number): number =>
  number(levelRow(level)?.chuandaoCountFormula, { vipLevel: GameDataManager.$playerInfo.vip_lv }) - used;

export class trainLayer extends BaseLayer {
  private readonly ui = this.addChild(new UI_TrainUI());
  private level = 0;
  private useCount = 0;
  private taught: readonly HeroRecord[] = [];
  private progress = 0;

  constructor(pass: () => void, close: () => void) {
    super();
    this.ui.Button_stop.onClick(this, pass);
    this.ui.Button_close.onClick(this, close);
  }

  // -------------------------------------------------------------- before a lesson

  showInfo(level: number): void {
    const { ui } = this;
    const names = { RoduVedLevel: ObjectManager.$gameActors.getLeaderLevel(), level };
    this.level = level;
    ui.Text_2.text = String(level);
    ui.Text_4.text = String(names.RoduVedLevel);
    ui.Text_6.text = String(number(levelRow(level)?.chuandaoExpFormula, names));
    this.showBar(false);
  }

  showCount(level: number, count: number): void {
    this.ui.Text_8.text = String(passesLeft(level, count));
  }

  /** Shows the heroes at the board. The leader sits in the middle, and his place in the line-up stays free. */
  showHeroIfon(): void {
    const { pupils, image_RoduVedPosition, light } = this.ui;
    const team = ObjectManager.$gameParty.battleMembers();
    for (const [index, place] of pupils.entries()) {
      const id = team[index]?.actorId() ?? LEADER;
      const row = id === LEADER ? undefined : rowOf(id);
      if (row) place.show(row, ObjectManager.$gameActors.getActorLevel(id));
      else place.empty();
    }
    const leader = rowOf(LEADER);
    if (leader) image_RoduVedPosition.show(leader, ObjectManager.$gameActors.getLeaderLevel());
    light.leadTo(pupils.map(({ isFree }) => !isFree));
  }

  // -------------------------------------------------------------- during a lesson

  /** Locks both buttons until the lesson is over. */
  closeButton(): void {
    this.letPress(false);
  }
  openButton(): void {
    this.letPress(true);
  }
  private letPress(may: boolean): void {
    const { Button_close, Button_stop } = this.ui;
    for (const button of [Button_close, Button_stop]) button.mouseEnabled = may;
  }

  setData(count: number, data: readonly HeroRecord[]): void {
    this.useCount = count;
    this.taught = data;
  }

  /** Shows a lesson. The heroes have gained their experience already. */
  begin(): void {
    this.ui.light.run();
    timer.loop(SECOND, this, this.giveExp);
  }

  giveExp(): void {
    const { ProgressBar_ep } = this.ui;
    this.progress = Math.min(this.progress + STEP, 1);
    if (!ProgressBar_ep.visible) this.showBar(true);
    ProgressBar_ep.animateTo(this.progress, SECOND);
    if (this.progress < 1) return;
    this.stop();
    this.openButton();
    this.showBar(false);
    this.refreshInfo();
  }

  private showBar(isPassing: boolean): void {
    const { Button_stop, ProgressBar_ep } = this.ui;
    Button_stop.visible = !isPassing;
    ProgressBar_ep.visible = isPassing;
    ProgressBar_ep.value = 0;
  }

  /** Ends the lesson, also when the screen is closed in the middle of it. */
  stop(): void {
    timer.clear(this, this.giveExp);
    this.ui.light.rest();
    this.progress = 0;
  }

  refreshInfo(): void {
    this.showCount(this.level, this.useCount);
    const team = ObjectManager.$gameParty.battleMembers().map((hero) => hero.actorId());
    for (const { actorID, lv } of this.taught) {
      const place = this.ui.pupils[team.indexOf(actorID)];
      if (place && !place.isFree) place.learns(rowOf(actorID)?.name ?? '', lv);
    }
  }
}
