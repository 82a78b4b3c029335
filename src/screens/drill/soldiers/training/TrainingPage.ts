/** Training: slots that work while the player is away, each with its part of the ground above it. */
import { MessageConst } from '../../../../app/bus/MessageConst';
import { NetMessageConst } from '../../../../app/bus/NetMessageConst';
import { ViewConst } from '../../../../app/bus/ViewConst';
import { toast } from '../../../../app/popups/toast';
import { ViewController } from '../../../../app/screens/ViewController';
import { LanguageManager } from '../../../../app/util/LanguageManager';
import { definePackage } from '../../../../engine/component/packages';
import { Image, list, primaryButton, refillList, shownOn, title } from '../../../../engine/index';
import type { SoldierState } from '../../../../net/routes/drill';
import { SLOT, SLOTS } from '../../../../plans/drill/yard';
import { ManoeuvreDataManage } from '../../data/ManoeuvreDataManage';
import type { Reply } from '../../frame/DrillPage';
import { lockedCover } from '../../frame/lockedCover';
import { helpButton, roundButton } from '../../frame/parts';
import { DRILL_PACKAGE } from '../../hub/ManoeuvreUI';
import { SoldierPage } from '../SoldierPage';
import { ManoeuvreSoldierTrainItem } from './ManoeuvreSoldierTrainItem';
import { ShutSlot } from './ShutSlot';

definePackage(DRILL_PACKAGE, { soldierItem: ManoeuvreSoldierTrainItem });

const {
  MESSAGE_SOLIDER_SOLIDERTRAINING: TRAIN,
  MESSAGE_SOLIDER_SOLIDERADD: ENLIST,
  MESSAGE_SOLIDER_SOLIDERTRAININGSPEEDUP: QUICKEN,
} = NetMessageConst;
const [SHUT, OPEN] = [0, 1];

const local = LanguageManager.getlocal;
const drill = () => ManoeuvreDataManage.getInstance();

export class TrainingPage extends SoldierPage {
  readonly clList = list(ManoeuvreSoldierTrainItem, { columns: SLOTS, gap: 0, scroll: 'hidden', sideways: true });
  /** Buttons that turn to further slots. Each shows while there are some on its side. */
  private readonly turns = { back: roundButton('left'), on: roundButton('right') };
  readonly clExplainBtn = helpButton();
  readonly clUnlockTips = title({ size: 56, color: 'ink' });
  readonly goUnlock = primaryButton('', { width: 360, height: 92 });
  private readonly cover = lockedCover('training', this.clUnlockTips, this.goUnlock);
  private readonly shutSlots = Array.from({ length: SLOTS }, (_, index) => new ShutSlot(index, index === SLOTS - 1));
  readonly clState = this.controller('clState', 2, shownOn(SHUT, this.cover), shownOn(OPEN, this.clList));

  override readonly hears = {
    [TRAIN]: (reply: Reply) => this.soliderTrainingHandle(reply),
    [ENLIST]: (reply: Reply) => this.soliderAddHandle(reply),
    [QUICKEN]: (reply: Reply) => this.soliderTrainingSpeedUpHandle(reply),
  };

  constructor() {
    super();
    this.clList.wheelEnabled = false;
    this.clList.on('scroll', this, this.showTurns);
    this.turns.back.onClick(this, () => this.clList.scrollBy(-1));
    this.turns.on.onClick(this, () => this.clList.scrollBy(1));
    this.compose(
      new Image('image/drill/yard.jpg'),
      ...this.shutSlots.map((slot, index) => slot.at({ left: SLOT.left + index * SLOT.width, top: 0 })),
      this.clList.at({ left: SLOT.left, top: 0, width: SLOT.width * SLOTS, height: SLOT.height }),
      this.turns.back.at({ left: 24, top: 216 }),
      this.turns.on.at({ right: 24, top: 216 }),
      this.clExplainBtn.at({ right: 32, top: 24 }),
      this.cover.at({ centerX: 0, centerY: 0 }),
    );
  }

  override opened(): void {
    this.clUnlockTips.text = local('ManoeuvreSoldierInfoViewclUnlockTips');
    this.goUnlock.title = local('ManoeuvreSoldierInfoViewgoUnlockBtn');
    this.goUnlock.onClick(this, () => this.screen.leadTo(MessageConst.MASSAGE_MANOEURE_INTERIOR));
    this.clExplainBtn.onClick(this, this.explain);
    const slots = drill().getTrainlimit();
    this.clState.selectedIndex = slots > 0 ? OPEN : SHUT;
    for (const [index, slot] of this.shutSlots.entries()) slot.visible = slots > 0 && index >= slots;
    this.refresh();
  }

  /** Counts down all training once a second, in view or not. */
  override tick(seconds: number): void {
    const wereDone = drill()
      .getTrainingSoldierData()
      .map(({ remindTime }) => remindTime <= 0);
    drill().trainFor(seconds);
    for (const [index, isDone] of wereDone.entries()) this.clList.getCell(index)?.tick(isDone);
  }

  private refresh(): void {
    const { length: busy } = drill().getTrainingSoldierData();
    const slots = Array.from({ length: drill().getTrainlimit() });
    refillList(this.clList, slots, (slot, _, index) => slot.initItem(index, index === busy));
    this.showTurns();
  }

  private showTurns(): void {
    const { scrollValue, maxScroll } = this.clList;
    this.turns.back.visible = scrollValue > 0;
    this.turns.on.visible = scrollValue < maxScroll;
  }

  private explain(): void {
    ViewController.getInstance().openView(ViewConst.Tips.EXPLAINVIEW, {
      title: local('ManoeuvreSoldierViewCLExplainTitle'),
      explain: local('ManoeuvreSoldierViewCLExplainDesc'),
    });
  }

  private soliderTrainingHandle(reply: Reply): void {
    if (reply.state === 0) this.refresh();
    else toast(reply.data);
  }

  private soliderAddHandle({ state, data }: Reply): void {
    if (state !== 0) return toast(data);
    this.refresh();
    toast(local('ManoeuvreSoldierViewCLTips'));
  }

  /** Takes over the new times. A refusal is shown by the popup that has asked. */
  private soliderTrainingSpeedUpHandle({ state, data }: Reply): void {
    if (state !== 0) return;
    drill().formatSoliderTraningData(data as SoldierState[]);
    this.refresh();
  }
}
