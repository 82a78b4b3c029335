/** List entry for a building of the camp: its hero, its two stores, and its next level. */
import { loadBackground, loadFace } from '../../../app/resources/addresses';
import { DateUtil } from '../../../app/util/DateUtil';
import { StringUtil } from '../../../app/util/StringUtil';
import { stageSize } from '../../../engine/display/stageSize';
import {
  area,
  button,
  Component,
  column,
  darkPanel,
  divider,
  fillList,
  headFrame,
  Image,
  label,
  list,
  onPage,
  paper,
  primaryButton,
  progress,
  rich,
  row,
  setPrimary,
  slip,
} from '../../../engine/index';
import type { CampRow } from '../../../state/rows';
import { Fact } from '../../../things/Fact';
import { ThingCell } from '../../../things/ThingCell';
import { ownedOf } from '../../../things/thing';
import type { CampItemData } from '../data/records';

const YARD = { width: 1920, height: 1080 };
const ARROW = 'res/UI/loadimg/common/uparrows.png';
const GAIN = '#1d882f';
const LIMIT = '#aa1d1d';

type Slot = 0 | 1;

/**
 * Reads a store's values from the table: its goods, the seconds for a portion, and how both amounts rise by the level.
 */
export const outputOf = (building: CampRow, slot: Slot) =>
  slot
    ? {
        item: building.Secondaryresourcesid,
        seconds: building.Secondaryresourcestime,
        amount: [building.Secondaryresourcesnumber, building.Secondaryresourcesnumberup],
        limit: [building.Secondaryresourcesnumberlimit, building.Secondaryresourcesnumberlimitup],
      }
    : {
        item: building.Mainresourcesid,
        seconds: building.Mainresourcestime,
        amount: [building.Mainresourcesnumber, building.Mainresourcesnumberup],
        limit: [building.Mainresourcesnumberlimit, building.Mainresourcesnumberlimitup],
      };

/** Text that stands only once, above all costs. */
const COST_WORDS = '当前需要材料';

const itemOf = (itemID: number) => ({ itemID, type: 'item' }) as const;

/** A store of the building. It fills while the player watches. */
class Store extends Component {
  readonly reward = new ThingCell({ size: 108, name: false });
  readonly uparrows = new Image(ARROW);
  readonly rewardCount = rich('', { size: 34 });
  readonly rewardMaxCount = rich('', { size: 26 });
  readonly countDownProgress;
  readonly countdown = label({ size: 32, color: 'inkSoft' });
  readonly receiveReward = primaryButton('领取', { width: 138, height: 90 });

  constructor(number: number) {
    super({ width: 510, height: 256 });
    this.countDownProgress = progress(number === 1 ? 'green' : 'gold', { width: 462, height: 40 });
    const parts = [
      'reward',
      'uparrows',
      'rewardCount',
      'rewardMaxCount',
      'countDownProgress',
      'countdown',
      'receiveReward',
    ] as const;
    for (const name of parts) this[name].name = name + number;
    this.compose(
      slip({ width: 510, height: 256, padding: 0 }, area({ width: 0, height: 0 })),
      this.reward.at({ left: 24, top: 22 }),
      column(
        { gap: 2, align: 'start' },
        row({ gap: 8 }, this.rewardCount, this.uparrows.at({ width: 30, height: 34 })),
        this.rewardMaxCount,
      ).at({ left: 146, top: 26 }),
      this.receiveReward.at({ right: 22, top: 28 }),
      this.countDownProgress.at({ left: 24, top: 148 }),
      row({ gap: 12 }, new Image('image/drill/hourglass.png'), this.countdown).at({ centerX: 0, top: 200 }),
    );
  }

  show(building: CampRow, camp: CampItemData, slot: Slot): void {
    const { item, seconds } = outputOf(building, slot);
    const isRaised = (camp.campAddition?.add ?? 0) > 0;
    const amount = StringUtil.getNumberFourByWan(camp.campAdd[slot]);
    this.reward.show(itemOf(item));
    this.uparrows.visible = isRaised;
    this.rewardCount.text =
      (isRaised ? `<font color='${GAIN}'>${amount}</font>` : amount) + DateUtil.getFormatBySecond2(seconds);
    this.rewardMaxCount.text = `<font color='${LIMIT}'>最大产出:${StringUtil.getNumberFourByWan(camp.campItemMax[slot])}</font>`;
    this.count(camp, slot);
  }

  /** Refreshes the parts that change every second. */
  count(camp: CampItemData, slot: Slot): void {
    const [held, most] = [camp.campItem[slot], camp.campItemMax[slot]];
    setPrimary(this.receiveReward, held > 0);
    this.countDownProgress.value = most ? Math.min(1, held / most) : 0;
    this.countDownProgress.title.text = `${held}/${most}`;
    this.countdown.text = DateUtil.getFormatBySecond(camp.remindTime[slot]);
  }
}

/** Output and limit of a store, now and at the next level. */
class Rise extends Component {
  readonly upgradeReward = new ThingCell({ size: 108, name: false });
  readonly nowCount = label({ size: 28 });
  readonly nowMaxCount = label({ size: 28 });
  readonly upgradeCount = label({ size: 34, color: 'jade', align: 'right', width: 110 });
  readonly upgradeMaxCount = label({ size: 34, color: 'jade', align: 'right', width: 110 });

  constructor(number: number) {
    super({ width: 480, height: 112 });
    const parts = ['upgradeReward', 'nowCount', 'nowMaxCount', 'upgradeCount', 'upgradeMaxCount'] as const;
    for (const name of parts) this[name].name = name + number;
    const arrow = () => label('»', { size: 36, color: 'inkSoft' });
    this.compose(
      this.upgradeReward.at({ left: 0, top: 2 }),
      column({ gap: 12, align: 'start' }, this.nowCount, this.nowMaxCount).at({ left: 132, top: 14 }),
      column({ gap: 4 }, arrow(), arrow()).at({ right: 118, top: 8 }),
      column({ gap: 6, align: 'end' }, this.upgradeCount, this.upgradeMaxCount).at({ right: 0, top: 10 }),
    );
  }

  show(building: CampRow, level: number, slot: Slot): void {
    const { item, amount, limit } = outputOf(building, slot);
    const at = ([first, up]: readonly number[], reached: number) => String(first! + (reached - 1) * up!);
    this.upgradeReward.show(itemOf(item));
    this.nowCount.text = `产出提升:${at(amount, level)}`;
    this.nowMaxCount.text = `上限提升:${at(limit, level)}`;
    this.upgradeCount.text = at(amount, level + 1);
    this.upgradeMaxCount.text = at(limit, level + 1);
  }
}

/** One item that the next level costs. Its amount is red while the player has less. */
class UpgradeCost extends Component {
  readonly item = new ThingCell({ size: 104, name: false }).at({ name: 'item' });
  private readonly desc = new Fact({ words: 'none', size: 36, fit: 156 });

  constructor() {
    super({ width: 160, height: 150 });
    this.compose(column({ gap: 4, width: 160 }, this.item, this.desc));
  }

  show(id: number, count: number): void {
    const needed = Math.ceil(count);
    this.item.show(itemOf(id));
    this.desc.text = `${COST_WORDS}${needed}个`;
    this.desc.color = ownedOf(itemOf(id)) < needed ? 'seal' : 'ink';
  }
}

export class CampItem extends Component {
  readonly compbgLoader = new Image();
  readonly compDesc = label({ size: 32, color: 'goldLight' });
  readonly actorLoader = new Image();
  readonly actorHead = headFrame({ icon: this.actorLoader, size: 132 }).at({ name: 'actorHead' });
  readonly changeActor = button('更换', { width: 146, height: 76 });
  readonly stores = [new Store(1), new Store(2)] as const;
  readonly rises = [new Rise(1), new Rise(2)] as const;
  readonly upgradeList = list(UpgradeCost, { columns: 3, gap: 2 });
  readonly upgradeBtn = button('升 级', { width: 300, height: 92 });

  constructor() {
    super({ width: stageSize.width, height: stageSize.height });
    const scale = Math.max(stageSize.width / YARD.width, stageSize.height / YARD.height);
    this.compose(
      // In a high window the yard's picture is wider than the page, and would cover the next building.
      area(
        stageSize,
        this.compbgLoader.at({ centerX: 0, centerY: 0, width: YARD.width * scale, height: YARD.height * scale }),
      ).at({ clip: true }),
      darkPanel({ padding: [10, 28, 10, 28] }, this.compDesc).at(onPage(48, 136)),
      slip({ width: 188, height: 256, padding: 20, gap: 14 }, this.actorHead, this.changeActor).at(onPage(48, 786)),
      this.stores[0].at(onPage(252, 786)),
      this.stores[1].at(onPage(780, 786)),
      paper(
        { width: 560, height: 640, padding: [30, 36, 26, 36], gap: 18 },
        ...this.rises,
        divider(),
        column({ gap: 8 }, label(COST_WORDS, { size: 26, color: 'inkSoft' }), this.upgradeList),
        this.upgradeBtn,
      ).at(onPage(1312, 402)),
    );
  }

  show(building: CampRow, camp: CampItemData): void {
    this.compbgLoader.skin = loadBackground(building.background);
    this.compDesc.text = building.explain;
    const hero = camp.campAddition?.actor;
    this.actorLoader.skin = hero ? hero.FaceName() : loadFace(String(camp.actorsid));
    this.actorHead.quality = hero?.getQuality() ?? 0;
    for (const slot of [0, 1] as const) {
      this.stores[slot].show(building, camp, slot);
      this.rises[slot].show(building, camp.level, slot);
    }
    fillList(this.upgradeList, camp.levelupcost, (cell, { id, count }) => cell.show(id, count));
  }

  count(camp: CampItemData): void {
    for (const slot of [0, 1] as const) this.stores[slot].count(camp, slot);
  }
}
