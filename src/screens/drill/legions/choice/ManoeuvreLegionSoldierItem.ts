/** List entry for soldiers of one kind: how many are free for the legion, or how many of them have been chosen. */
import { ViewConst } from '../../../../app/bus/ViewConst';
import { loadSoldierface } from '../../../../app/resources/addresses';
import { ViewController } from '../../../../app/screens/ViewController';
import { caption, headFrame, Image, label } from '../../../../engine/index';
import type { CustomLegionSoliderData } from '../../data/legions/CustomLegionSoliderData';
import { ManoeuvreDataManage } from '../../data/ManoeuvreDataManage';
import { MemberCard, PICTURE, TEXTS } from './MemberCard';

export class ManoeuvreLegionSoldierItem extends MemberCard<CustomLegionSoliderData> {
  private readonly face = headFrame({ icon: new Image().at({ name: 'icon' }), size: PICTURE }).at({ name: 'item' });
  private readonly men = label({ size: 28, fit: TEXTS });
  private readonly bonus = caption({ color: 'jade' });

  constructor() {
    super();
    this.show(this.face, this.men, this.bonus);
  }

  protected override draw({ id, faceName, name, quality, count, flagCount }: CustomLegionSoliderData): void {
    this.title = name;
    this.icon = loadSoldierface(faceName);
    this.face.count.text = String(count);
    this.quality.selectedIndex = quality;
    const total = ManoeuvreDataManage.getInstance().getSoldierTraningDataById(id)?.soliderNum ?? count;
    this.men.text = this.isSelect ? `上阵${count}人` : `空闲${count}/${total}人`;
    this.bonus.visible = flagCount > 0;
    this.bonus.text = `军旗+${flagCount}`;
  }

  protected override pick(legionSolider: CustomLegionSoliderData): void {
    const { isSelect } = this;
    ViewController.getInstance().openView(ViewConst.Popup.MANOEUVRELEGIONCHANGESOLDIERVIEW, {
      legionSolider,
      isSelect,
    });
  }
}
