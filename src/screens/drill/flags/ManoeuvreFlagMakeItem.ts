/** List entry for a flag of the batch that is being made. A new one arrives with a little jump and a mark. */
import { ViewConst } from '../../../app/bus/ViewConst';
import type { FlagRecord } from '../../../app/popups/flagTexts';
import { loadItem } from '../../../app/resources/addresses';
import { registerItem, UIExtensionConst } from '../../../app/screens/UIExtensionController';
import { ViewController } from '../../../app/screens/ViewController';
import { ComponentButton, Image, itemFrame, label } from '../../../engine/index';
import { FlagCfg } from '../../../state/readers/FlagCfg';
import { SealMark } from '../../../things/SealMark';
import type { FlagStateData } from '../data/legions/FlagsData';

type PoolFlag = FlagStateData['flagItem'][number];

/** Id of the plainest flag, which has no details to show. */
const PLAIN = 1;

export class ManoeuvreFlagMakeItem extends ComponentButton {
  private readonly picture = new Image();
  readonly flagItem = itemFrame({ icon: this.picture, size: 148 }).at({ name: 'flagItem' });
  readonly words = label({ size: 30, color: 'paper', align: 'center', fit: 170 }).at({ name: 'title' });
  readonly newTxt = new SealMark(52);
  readonly quality = this.controller('quality', 7, (page) => {
    this.flagItem.quality = page;
  });
  readonly isNew = this.controller('isNew', 2, (page) => this.newTxt.show(page ? '新' : ''));
  readonly newFlag = this.transition('newFlag', {
    tracks: [
      {
        node: this.flagItem,
        prop: 'scaleX',
        keys: [
          [0, 0.2],
          [260, 1.12],
          [400, 1],
        ],
      },
      {
        node: this.flagItem,
        prop: 'scaleY',
        keys: [
          [0, 0.2],
          [260, 1.12],
          [400, 1],
        ],
      },
    ],
  });
  private flag: PoolFlag | null = null;

  constructor() {
    super({ width: 170, height: 206 });
    this.compose(
      this.flagItem.at({ x: 85, y: 78, anchorX: 0.5, anchorY: 0.5 }),
      this.words.at({ centerX: 0, top: 162 }),
      this.newTxt.at({ left: 2, top: 0 }),
    );
  }

  initItem(index: number, flag: PoolFlag, plays: boolean, newIndex: number): void {
    const row = FlagCfg.getInstance().getItemCfgById(flag.flagID);
    this.flag = flag;
    this.words.text = row?.name ?? '';
    this.picture.skin = row ? loadItem(row.imageid) : '';
    this.quality.selectedIndex = flag.flagquality;
    this.isNew.selectedIndex = Number(index === newIndex);
    if (plays) this.newFlag.play();
  }

  onItemClick(): void {
    if (!this.flag || this.flag.flagID === PLAIN) return;
    // Every flag but the plainest has all fields that the popup shows.
    const flag = this.flag as PoolFlag & FlagRecord;
    ViewController.getInstance().openView(ViewConst.Popup.COMMONINFOVIEW, {
      itemId: this.flag.flagID,
      itemType: 'flag',
      flagStateData: { ...flag, quality: flag.flagquality },
    });
  }
}

registerItem(UIExtensionConst.UI_MANOEUVREVIEW_FLAGMAKEITEM, ManoeuvreFlagMakeItem);
