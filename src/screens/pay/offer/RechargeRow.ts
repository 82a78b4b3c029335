/** Row for a reward for recharging: the sum that it takes, the sum that the player has reached, and what it brings. */
import { StringUtil } from '../../../app/util/StringUtil';
import { area, Box, Layout, label, list, primaryButton, setPrimary, theme } from '../../../engine/index';
import type { RechargeTier } from '../../../net/routes/activityPages';
import { Functions } from '../../../state/Functions';
import { CLAIMED, NOT_YET, READY } from '../../../state/rewardStates';
import { fillThings, thingCells } from '../../../things/ThingCell';

export const ROW = { width: 712, height: 200 };
const BAR = 60;
const SEEN = 4;

const text = (index: number, usual: string) => Functions.getMultilingualString(21, index, usual);
const short = (amount: number) => StringUtil.getNumberFourByWan(amount);

const names = { picture: 'image_item', count: 'Text_number_0', sign: 'Image_debris', frame: 'image_border3' };

const sheet = (fill: string, placing: object): Box => {
  const box = new Box().at({ left: 0, right: 0, ...placing });
  box.fill = fill;
  return box;
};

export class RechargeRow extends Layout {
  readonly noteText_bg = sheet(theme.color.lacquer, { top: 0, height: BAR });
  readonly image = sheet(theme.color.paper, { top: BAR, bottom: 0 });
  readonly Text_rewardName = label({ size: 34, color: 'goldLight', fit: 420 });
  readonly Text_rewardCount = label({ size: 34, color: 'paper' });
  readonly List_moreReward = list(thingCells({ size: 112, name: false, names }), {
    columns: SEEN,
    gap: 10,
    sideways: true,
    scroll: 'arrows',
  });
  readonly Panel_List = area({ width: SEEN * 122 - 10, height: 112 }, this.List_moreReward);
  readonly Button_get = primaryButton('', { width: 172, height: 76 });
  readonly Text_get = this.Button_get.labelNode;

  constructor() {
    super(ROW);
    this.compose(
      this.image,
      this.noteText_bg,
      this.Text_rewardName.at({ left: 28, top: 10 }),
      this.Text_rewardCount.at({ right: 28, top: 10 }),
      this.Panel_List.at({ left: 20, top: BAR + 14 }),
      this.Button_get.at({ right: 18, top: BAR + 32 }),
    );
  }

  show({ state, reward }: RechargeTier, total: number): void {
    const { name = '', number = 0 } = reward;
    const entries = Functions.getRewardItems(reward);
    this.Text_rewardName.text = name;
    this.Text_rewardCount.text = `${short(Math.min(total, number))}/${short(number)}`;
    this.image.fill = state === READY ? '#f7e7b4' : theme.color.paper;
    this.Text_get.text = state === NOT_YET ? text(4, '充值') : state === READY ? text(5, '领取') : text(6, '已领取');
    // Only a reward that can be taken has a red button.
    setPrimary(this.Button_get, state === READY);
    this.Button_get.disabled = state === CLAIMED;
    this.Button_get.gray = false;
    this.List_moreReward.repeatX = Math.max(SEEN, entries.length);
    fillThings(this.List_moreReward, entries);
  }
}
