/** Layout of a magic weapon: its picture with its skills around it, and its effects at the right. */
import { loadSkillIcon } from '../../app/resources/addresses';
import { definePackage } from '../../engine/component/packages';
import {
  area,
  type Button,
  backdrop,
  Component,
  ComponentButton,
  closeButton,
  column,
  darkPanel,
  frame,
  ground,
  header,
  Image,
  label,
  onPage,
  primaryButton,
  progress,
  row,
  scrollPane,
  title,
} from '../../engine/index';
import { SkinFigure } from '../../map/view/figures/SkinFigure';
import { pageTab } from '../drill/frame/parts';
import { EffectLine } from './EffectLine';

export const GRAIL_PACKAGE = 'magicweaponview';
export const SKILL_ITEM = `ui://${GRAIL_PACKAGE}/skillItem`;

const FOLDER = 'res/UI/loadimg/magicweaponview/magicweaponview_';
export const weaponPicture = (type: number) => `${FOLDER}loaderbg${type}.png`;
export const energyPicture = (type: number) => `${FOLDER}loaderitemicon${type}.png`;

const MOUNT = 132;

/** A skill on the ring. The table gives the place of its middle. */
export class SkillItem extends ComponentButton {
  readonly picture = new Image().at({ name: 'icon', width: MOUNT, height: MOUNT });

  constructor() {
    super({ width: MOUNT, height: MOUNT });
    this.at({ anchorX: 0.5, anchorY: 0.5 });
    this.compose(this.picture);
  }

  show(colorface: string, isOpen: boolean): void {
    this.picture.skin = loadSkillIcon(colorface);
    this.gray = !isOpen;
  }
}

const GAINS = { width: 420, height: 560 };
/** The orchard behind the leader, as high as the room for the effects. */
const GARDEN = { width: 1125, height: GAINS.height };

/** Sum of the effects of all skills, in a line for each effect. */
class EffectLines extends Component {
  private readonly lines = Array.from({ length: 20 }, () => new EffectLine(400));
  /** The leader, whom the weapon strengthens. */
  readonly leader = new SkinFigure('wins', -2.6);
  /** The leader in the orchard, while there are no effects yet. */
  private readonly view = area(
    GAINS,
    area(GAINS, new Image('image/heroes/garden.jpg').at({ ...GARDEN, centerX: 0, top: 0 })).at({
      left: 0,
      top: 0,
      clip: true,
    }),
    this.leader.place(GAINS.width / 2, GAINS.height - 40),
    ground('frameSlim'),
  );
  private text = '';

  constructor() {
    super(GAINS);
    this.compose(scrollPane(column({ gap: 10, width: 400 }, ...this.lines), GAINS), this.view.at({ left: 0, top: 0 }));
  }

  override get title(): string {
    return this.text;
  }
  override set title(text: string) {
    this.text = text;
    this.view.visible = !text;
    const lines = text.split('<br>');
    this.lines.forEach((line, index) => void line.show(lines[index]));
  }
}

export class MagicWeaponUI extends Component {
  readonly heading = title({ size: 68 }).at({ name: 'title' });
  readonly closeBtn = closeButton();
  readonly tab_btn1 = pageTab('天魔剑', 288);
  readonly tab_btn2 = pageTab('天魔环', 288);
  readonly loaderBg = new Image();

  readonly addItemLoader = new Image();
  readonly addItemCount = label({ size: 40, color: 'goldLight', align: 'center', fit: 124 });
  readonly skillpg = progress('red', { width: 336, height: 42 });
  readonly addItemBtn: Button = primaryButton('＋', { width: 84, height: 80 });

  readonly attrAddTitle = title({ size: 56 });
  readonly attrAddCom = new EffectLines();
  /** Says that the weapon is in force already, which is why its button is off. */
  readonly inForce = label({ size: 32, color: 'jade' });
  readonly enableBtn = primaryButton('', { width: 504, height: 96 });
  readonly tab = this.controller('tab', 2).switchedBy(this.tab_btn1, this.tab_btn2);

  constructor() {
    super();
    this.skillpg.title.visible = false;
    this.compose(
      backdrop('river'),
      this.loaderBg.at(onPage(108, 108)),
      column({ gap: 24 }, this.tab_btn1, this.tab_btn2).at(onPage(48 + 143, 144)),
      darkPanel(
        { width: 690, height: 108, padding: 12 },
        row(
          { gap: 12 },
          this.addItemLoader.at({ width: 84, height: 84 }),
          this.addItemCount,
          this.skillpg,
          this.addItemBtn,
        ),
      ).at(onPage(423, 936)),
      frame(
        this.attrAddTitle,
        { width: 504, height: 780, padding: [130, 40, 30, 48], gap: 14 },
        this.attrAddCom,
        this.inForce,
      ).at(onPage(1368, 144)),
      this.enableBtn.at(onPage(1368, 948)),
      header(this.heading, this.closeBtn),
    );
  }
}

definePackage(GRAIL_PACKAGE, { MagicWeaponView: MagicWeaponUI, skillItem: SkillItem });
