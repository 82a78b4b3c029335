/**
 * One of the items that an upgrade costs: the number needed, the number that the player has, and a stamp that says
 * whether it is enough.
 */
import { LanguageManager } from '../app/util/LanguageManager';
import { StringUtil } from '../app/util/StringUtil';
import { Component, column, ground, label, type Text } from '../engine/index';
import { Fact } from './Fact';
import { ThingCell } from './ThingCell';

const SIZE = { width: 360, height: 140 };
const MET = '#119303';
const LACKING = '#aa1d1d';

export interface Need {
  id: number;
  need: number;
  have: number;
}

/** A word in a frame that looks like a stamp. */
class Stamp extends Component {
  constructor(private readonly word: Text) {
    super({ width: 80, height: 36 });
    this.rotation = 8;
    this.compose(word.at({ centerX: 0, centerY: 0 }));
  }
  ink(color: string): void {
    this.word.color = color;
    this.graphics.clear().drawRoundRect(0, 0, this.width, this.height, 6, null, color, 3);
  }
}

export class NeedCell extends Component {
  readonly item = new ThingCell({ size: 112, name: false }).at({ name: 'item' });
  readonly needTxt = new Fact({ size: 42, fit: 200 });
  readonly haveTxt = label({ size: 26, color: 'inkSoft', fit: 200 });
  readonly fullTxt = label({ size: 24, fit: 70 });
  private readonly stamp = new Stamp(this.fullTxt);

  constructor() {
    super(SIZE);
    this.compose(
      ground('row'),
      this.item.at({ left: 14, top: 14 }),
      column({ gap: 0, align: 'start' }, this.needTxt, this.haveTxt).at({ left: 140, centerY: 0 }),
      this.stamp.at({ right: 4, top: 3 }),
    );
  }

  /** Shows an item. `screen` is the prefix of the screen's text keys. */
  show({ id, need, have }: Need, screen: string): void {
    const isMet = have >= need;
    const text = (key: string, ...values: unknown[]) => LanguageManager.getlocal(screen + key, values);
    this.item.show({ itemID: id, type: 'item' });
    this.needTxt.text = text('NeedTxt', StringUtil.getNumberFourByWan(need));
    this.haveTxt.text = text('HaveTxt', StringUtil.getNumberFourByWan(have));
    this.fullTxt.text = text(isMet ? 'FullTxt' : 'NotFullTxt');
    this.stamp.ink(isMet ? MET! : LACKING!);
  }
}
