/** A slot in which soldiers are trained: their number, the time that is left, and the button that enlists them. */
import { DateUtil } from '../../../../app/util/DateUtil';
import { LanguageManager } from '../../../../app/util/LanguageManager';
import { button, Component, column, primaryButton, progress, row, setOn, shownOn } from '../../../../engine/index';
import { Fact } from '../../../../things/Fact';
import { ManoeuvreDataManage } from '../../data/ManoeuvreDataManage';
import type { SoliderTraningItemData } from '../../data/SoliderTraningItemData';
import { LEAST_LEFT } from '../../quicken/QuickenUI';

const WIDTH = 504;
const HALF = 242;
/** Colours of the bar while time passes, and when it is over. */
const GREEN = 2;
const GOLD = 3;

const text = (key: string, value: unknown) => LanguageManager.getlocal(`ManoeuvreSoldierTrainItem${key}`, [value]);
const factBeside = (size: number) => new Fact({ words: 'beside', size });

export class BusySlot extends Component {
  readonly outputCount = factBeside(32);
  readonly soldierCount = factBeside(32);
  readonly singleFight = factBeside(32);
  readonly countdown = factBeside(42);
  readonly timeProgress = progress('green', { width: WIDTH, height: 44 });
  readonly quickenBtn = button('加速', { width: HALF, height: 84 });
  readonly successBtn = primaryButton('', { width: WIDTH, height: 84 });
  readonly showQuick = this.controller(
    'showQuick',
    2,
    shownOn(1, this.quickenBtn),
    setOn(1, this.successBtn, { width: HALF }),
  );

  constructor() {
    super({ width: WIDTH, height: 420 });
    this.successBtn.title = text('SuccessBtn', '');
    this.timeProgress.title.visible = false;
    this.compose(
      column({ gap: 0, align: 'start' }, this.outputCount, this.soldierCount, this.singleFight).at({
        left: 156,
        top: 44,
      }),
      this.countdown.at({ left: 0, top: 178 }),
      this.timeProgress.at({ left: 0, top: 246 }),
      row({ gap: 20 }, this.quickenBtn, this.successBtn).at({ left: 0, top: 330 }),
    );
  }

  show(recruits: SoliderTraningItemData): void {
    const { soliderID, soliderNum, trainingNum, amountTime, remindTime } = recruits;
    this.outputCount.text = text('Train', trainingNum);
    this.soldierCount.text = text('NowNum', soliderNum);
    const power = ManoeuvreDataManage.getInstance().getSingleSoldierFight(soliderID);
    this.singleFight.text = text('SinglesoldierFight', power);
    this.timeProgress.max = amountTime;
    this.showTime(recruits, remindTime <= 0);
  }

  showTime({ amountTime, remindTime }: SoliderTraningItemData, isDone: boolean): void {
    this.countdown.text = text('CD', DateUtil.getFormatBySecond(remindTime));
    this.timeProgress.value = amountTime - remindTime;
    this.showQuick.selectedIndex = remindTime > LEAST_LEFT ? 1 : 0;
    this.timeProgress.fill.state = isDone ? GOLD : GREEN;
    this.successBtn.disabled = !isDone;
  }
}
