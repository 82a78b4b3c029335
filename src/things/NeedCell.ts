/** One thing that a step up costs: how much it takes, how much the player has, and whether that is enough. */
import { LanguageManager } from '../app/util/LanguageManager';
import { StringUtil } from '../app/util/StringUtil';
import { Component, column, ground, label } from '../engine/index';
import { ThingCell } from './ThingCell';

const SIZE = { width: 300, height: 140 };
const [MET, LACKING] = ['#119303', '#aa1d1d'];

export interface Need {
  id: number;
  need: number;
  have: number;
}

export class NeedCell extends Component {
  readonly item = new ThingCell({ size: 112, name: false }).at({ name: 'item' });
  readonly needTxt = label({ size: 28, fit: 156 });
  readonly haveTxt = label({ size: 28, fit: 156 });
  readonly fullTxt = label({ size: 30 });

  constructor() {
    super(SIZE);
    this.compose(
      ground('row'),
      this.item.at({ left: 14, top: 14 }),
      column({ gap: 3, align: 'start' }, this.needTxt, this.haveTxt, this.fullTxt).at({ left: 138, centerY: 0 }),
    );
  }

  /** In the words of the screen that asks for it. */
  show({ id, need, have }: Need, screen: string): void {
    const isMet = have >= need;
    const text = (key: string, ...values: unknown[]) => LanguageManager.getlocal(screen + key, values);
    this.item.show({ itemID: id, type: 'item' });
    this.needTxt.text = text('NeedTxt', StringUtil.getNumberFourByWan(need));
    this.haveTxt.text = text('HaveTxt', StringUtil.getNumberFourByWan(have));
    this.fullTxt.text = text(isMet ? 'FullTxt' : 'NotFullTxt');
    this.fullTxt.color = isMet ? MET! : LACKING!;
  }
}
