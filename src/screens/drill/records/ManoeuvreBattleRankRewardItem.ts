/** List entry for the reward of a range of ranks. */
import { ComponentButton, fillList, Image, label, list, shownOn, theme } from '../../../engine/index';
import { asThing, type CustomRewardItem } from '../../../things/customRewards';
import { thingCells } from '../../../things/ThingCell';
import type { MatchgiftItemCfg } from '../data/tables/MatchgiftCfg';
import { NextStep } from '../frame/NextStep';

const SIZE = { width: 1040, height: 148 };
/** Distance of the light from the entry's edges. */
const INSIDE = 10;
/** Place of the ranks: beside a badge, or in the whole room when there is none. */
const RANK = { beside: { middle: 226, fit: 140 }, alone: { middle: 162, fit: 250 } };
const [BADGE, NONE] = [0, 1];
/** Last index in the list for each of the first backgrounds. All later entries share one more background. */
const GROUNDS = [0, 3, 6];
const BADGES = 7;

export class ManoeuvreBattleRankRewardItem extends ComponentButton {
  readonly back = new Image().at({ name: 'icon', left: 0, top: 0 });
  readonly rankbg = new Image().at({ left: 26, centerY: 0, width: 108, height: 108 });
  readonly rank = label({ size: 34, align: 'center', fit: RANK.beside.fit });
  readonly list = list(thingCells({ size: 108, name: false }), {
    columns: 6,
    gap: 12,
    scroll: 'hidden',
    sideways: true,
  });
  private readonly isShowImgCtrl = this.controller('isShowImg', 2, shownOn(BADGE, this.rankbg));
  private readonly light = new NextStep();
  _index = Number.NaN;
  _data: MatchgiftItemCfg | null = null;

  constructor() {
    super(SIZE);
    this.handCursor = false;
    this.compose(
      this.back,
      this.rankbg,
      this.rank.at({ centerY: 0 }),
      this.list.at({ right: 26, centerY: 0 }),
      this.light,
    );
  }

  initItem(index: number, data: MatchgiftItemCfg, rewards: readonly CustomRewardItem[]): void {
    this._index = index;
    this._data = data;
    this.icon = this.getBg();
    this.isShowImgCtrl.selectedIndex = this.isShowImg();
    this.rankbg.skin = this.getRankBg();
    const { middle, fit } = this.rankbg.skin ? RANK.beside : RANK.alone;
    this.rank.at({ centerX: middle - SIZE.width / 2 }).fit = fit;
    this.rank.text = data.getRankRange();
    // The first ground is red.
    this.rank.color = index ? theme.color.ink : theme.color.goldLight;
    fillList(this.list, rewards, (cell, reward) => void cell.show(asThing(reward)));
  }

  /** Puts light around the reward that the player would get now. */
  set isMine(isMine: boolean) {
    const { width, height } = SIZE;
    this.light.point(isMine ? { x: INSIDE, y: INSIDE, width: width - 2 * INSIDE, height: height - 2 * INSIDE } : null);
  }

  /** A tap on the entry does nothing. */
  itemClick(): void {}

  getBg(): string {
    const later = GROUNDS.findIndex((last) => this._index <= last);
    return `ui://ManoeuvreView/manoeuvreview_battle_rankreward_itembg${later < 0 ? GROUNDS.length : later}`;
  }
  getRankBg(): string {
    return this.isShowImg() === BADGE ? `ui://ManoeuvreView/manoeuvreview_battle_rank${this._index}` : '';
  }
  isShowImg(): number {
    return this._index < BADGES ? BADGE : NONE;
  }

  override dispose(): void {
    this._index = Number.NaN;
    super.dispose();
  }
}
