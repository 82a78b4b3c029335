/**
 * List entry for a flag that the legion may carry. A tap opens its details, where the player gives it to the legion or
 * takes it back.
 */
import { MessageConst } from '../../../../app/bus/MessageConst';
import { MessageHelper } from '../../../../app/bus/MessageHelper';
import { ViewConst } from '../../../../app/bus/ViewConst';
import { loadItem } from '../../../../app/resources/addresses';
import { ViewController } from '../../../../app/screens/ViewController';
import { caption, Image, itemFrame } from '../../../../engine/index';
import { FlagCfg } from '../../../../state/readers/FlagCfg';
import type { FlagItemData } from '../../data/legions/FlagItemData';
import { flagGains } from '../flagGains';
import { MemberCard, PICTURE } from './MemberCard';

export class ManoeuvreLegionFlagItem extends MemberCard<FlagItemData> {
  private readonly gains = caption({ color: 'jade' });

  constructor() {
    super('flag');
    this.show(itemFrame({ icon: new Image().at({ name: 'icon' }), size: PICTURE }).at({ name: 'item' }), this.gains);
  }

  protected override draw(flag: FlagItemData): void {
    const row = FlagCfg.getInstance().getItemCfgById(flag.flagID);
    this.title = row?.name ?? '';
    this.icon = row ? loadItem(row.imageid) : '';
    this.quality.selectedIndex = flag.quality;
    this.gains.text = flagGains(flag).join('\n');
  }

  protected override pick(flagData: FlagItemData): void {
    const { isSelect } = this;
    ViewController.getInstance().openView(ViewConst.Popup.MANOEUVREFLAGINFOVIEW, {
      flagSelfId: flagData.selfID,
      isSelect,
      handle: this,
      callback: () => MessageHelper.event(MessageConst.MASSAGE_MANOEURE_LEGION_FLAG, { flagData, isSelect }),
    });
  }
}
