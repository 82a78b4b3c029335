/** Layout of the posts at court: the civil and the military post of the player, and the next one of the chosen line. */
import { answerButtons } from '../../../app/popups/layouts/shared';
import { loadItem } from '../../../app/resources/addresses';
import { REG } from '../../../engine/base/registry';
import {
  area,
  Button,
  backdrop,
  button,
  closeButton,
  type DisplayNode,
  darkPanel,
  dimmed,
  divider,
  frame,
  ground,
  header,
  Image,
  Layout,
  label,
  leftTab,
  leftTabs,
  list,
  onPage,
  paper,
  primaryButton,
  rich,
  theme,
  title,
} from '../../../engine/index';
import { ease, tween } from '../../../engine/time/tween';
import { PAGE_SHEET } from '../../../plans/page';
import { thingCells } from '../../../things/ThingCell';

const picture = (name: string) => `image/menu/${name}.png`;
const PARAMETERS = 8;

/** Line for what a post adds to one parameter. */
class Increase extends Layout {
  readonly Text_content: ReturnType<typeof rich>;

  constructor(width: number, height: number, size: number, color: 'ink' | 'inkSoft') {
    super({ width, height });
    this.Text_content = rich('', { size, color });
    this.compose(this.Text_content.at({ left: 56 }));
  }

  /** Writes the line, with its number in another colour. */
  show(words: string): void {
    this.Text_content.text = words.replace(/-?\d+$/, `<font color="${theme.color.jade}">$&</font>`);
  }
}
function increaseList(width: number, height: number, size: number, color: 'ink' | 'inkSoft') {
  const increases = list(() => new Increase(width, height, size, color), {
    rows: PARAMETERS,
    rowGap: 0,
    scroll: 'hidden',
    empty: '暂无加成',
  });
  increases.placeholder!.at({ centerY: null, top: 24 });
  return increases;
}

const POST = { width: 552, height: 100 };

/** Row for one post of the line. */
export class PostCell extends Layout {
  readonly Text_content = rich('', { size: 38 });
  readonly image_guanyin = new Image().at({ width: 88, height: 88 });
  readonly image_hook = new Image('image/UI_Public2_PList.Dir/border.png').at({ width: 52, height: 52 });
  private readonly back = ground('row');

  constructor() {
    super(POST);
    this.image_hook.states = 2;
    this.image_hook.state = 1;
    this.compose(
      this.back,
      this.image_guanyin.at({ left: 28, centerY: 0 }),
      this.Text_content.at({ centerY: 0 }),
      this.image_hook.at({ right: 30, centerY: 0 }),
    );
  }

  show(number: number, name: string, seal: string, isHeld: boolean): void {
    this.Text_content.text = `<font color="${theme.color.seal}">${number}</font> ${name}`;
    // Names begin below each other, even when a number is shorter.
    this.Text_content.left = number < 10 ? 155 : 134;
    this.image_guanyin.skin = seal;
    this.image_hook.visible = isHeld;
    this.back.state = isHeld ? 1 : 0;
  }
}

const costs = (size: number) =>
  list(
    thingCells({
      size,
      name: false,
      glow: true,
      names: { frame: 'image_border', picture: 'image_item', count: 'Text_number_0', sign: 'Image_debris' },
    }),
    { columns: 4, rows: 1, gap: 22, sideways: true, scroll: 'hidden', fit: true },
  );

function enlargeLabel(pressed: Button, fontSize: number): Button {
  pressed.labelLook = { ...pressed.labelLook, fontSize };
  return pressed;
}

/** Arrow that moves towards the next post, again and again. */
class Arrow extends Image {
  override onUpdate(): void {
    const forward = Math.sin(performance.now() / 320);
    this.place(976 + 7 * forward, 176);
  }
}

/** Seal of a post at the foot of its sheet. While the post adds nothing, the seal fills the sheet. */
class PostSeal extends Image {
  show(image: string, increases: number): void {
    const size = increases ? 108 : 236;
    this.at({ width: size, height: size, centerX: 0, bottom: increases ? 18 : 84 }).skin = image && loadItem(image);
  }
}

/** Row for a post that the player holds. */
const heldPostRow = (line: DisplayNode, name: DisplayNode) =>
  area(
    { width: 356, height: 84 },
    ground('row'),
    line.at({ left: 24, centerY: 0 }),
    name.at({ right: 24, centerY: 0 }),
  );

export class UI_Guanzhi1UI extends Layout {
  readonly Button_Wu = leftTab('武\n将');
  readonly Button_Wen = leftTab('文\n官');
  readonly Panel_btn = leftTabs(this.Button_Wu, this.Button_Wen);

  readonly text_3 = title('当前官职', { size: 58, color: 'seal' });
  readonly Text_wen = label('文官:', { size: 32, color: 'inkSoft' });
  readonly Text_wen_1 = label({ size: 38, fit: 200 });
  readonly Text_wu = label('武将:', { size: 32, color: 'inkSoft' });
  readonly Text_wu_1 = label({ size: 38, fit: 200 });
  readonly List_present = increaseList(356, 52, 38, 'ink');
  /** An official and an officer, who fill the sheet until one of the player's posts adds something. */
  readonly image_novices = area(
    { width: 364, height: 300 },
    ...['official', 'general'].map((line, index) =>
      new Image(picture(line)).at({ left: index * 146, top: 32, width: 220, height: 279 }),
    ),
  );
  readonly Panel_left = paper(
    { width: 420, height: 828, padding: 0 },
    new Image('image/activities/hills.png').at({ left: 8, right: 8, bottom: 8, height: 150 }),
    this.image_novices.at({ left: 28, bottom: 36 }),
    this.text_3.at({ centerX: 0, top: 34 }),
    heldPostRow(this.Text_wen, this.Text_wen_1).at({ left: 32, top: 120 }),
    heldPostRow(this.Text_wu, this.Text_wu_1).at({ left: 32, top: 216 }),
    divider().at({ left: 32, right: 324, top: 349 }),
    divider().at({ left: 324, right: 32, top: 349 }),
    label('属性加成总览', { size: 30, color: 'seal' }).at({ centerX: 0, top: 330 }),
    this.List_present.at({ left: 32, top: 384 }),
  );

  readonly Text_name_1 = title('升职预览', { size: 50 });
  readonly Buttton_info = new Button(picture('postList'), 2);

  readonly Text_current = title({ size: 60, color: 'inkSoft' });
  readonly List_present1 = increaseList(336, 45, 36, 'inkSoft');
  readonly image_currentSeal = new PostSeal();
  readonly image_current = area(
    { width: 396, height: 546 },
    new Image(picture('postNow')).at({ left: 0, top: 0 }),
    this.image_currentSeal,
    this.Text_current.at({ centerX: 0, top: 30 }),
    this.List_present1.at({ left: 30, top: 116 }),
  );
  readonly image_arrow = new Arrow(picture('arrow')).at({ mouseEnabled: false });
  /** Figure on the steps: an officer or an official. */
  readonly climber = new Image().at({ left: 894, top: 254, mouseEnabled: false });
  readonly Text_next = title({ size: 72, color: 'seal' });
  readonly List_next = increaseList(364, 45, 40, 'ink');
  readonly image_seal = new PostSeal();
  readonly Text_top = label('已升到最高职位', { size: 40, color: 'seal' });
  readonly image_next = area(
    { width: 460, height: 546 },
    new Image(picture('postNext')).at({ left: 0, top: 0 }),
    this.Text_next.at({ centerX: 0, top: 26 }),
    this.List_next.at({ left: 48, top: 114 }),
    this.image_seal,
    this.Text_top.at({ centerX: 0, top: 118 }),
  );

  readonly Text_award = title('升职\n消耗', { size: 46, leading: 4 });
  readonly List_award = costs(124);
  readonly Button_confirm = enlargeLabel(primaryButton('升 级', { width: 350, height: 116 }), 50);
  readonly Panel_price = darkPanel(
    { width: 1176, height: 172, padding: 0 },
    this.Text_award.at({ left: 36, centerY: 0 }),
    this.List_award.at({ left: 160, top: 24 }),
    this.Button_confirm.at({ right: 30, centerY: 2 }),
  );
  readonly image_right = area(
    PAGE_SHEET,
    darkPanel(
      { width: 1176, height: 92, padding: 0 },
      this.Text_name_1.at({ centerX: 0, centerY: 0 }),
      this.Buttton_info.at({ right: 22, centerY: 0 }),
    ).at({ left: 480, top: 36 }),
    this.image_current.at({ left: 480, top: 140 }),
    this.climber,
    this.image_arrow,
    this.image_next.at({ left: 1196, top: 140 }),
    this.Panel_price.at({ left: 480, top: 692 }),
  );
  readonly Button_close = closeButton();
  readonly Panel_bg = area(
    {},
    backdrop('court'),
    this.Panel_btn.at(onPage(48, 168)),
    area(
      PAGE_SHEET,
      new Image('image/menu/audience.jpg').at({ left: 0, top: 0, solid: true }),
      this.Panel_left.at({ left: 36, top: 36 }),
      this.image_right.at({ left: 0, top: 0 }),
    ).at(onPage(180, 144)),
    header('官职', this.Button_close),
  );

  readonly Text_title = title('', { size: 56 });
  readonly List_detail = list(PostCell, { columns: 2, rows: 6, gap: 12, rowGap: 8, scroll: 'hidden' });
  readonly Button_close_1 = closeButton();
  readonly image_detail = area(
    {},
    dimmed(0.72),
    frame(
      this.Text_title,
      { width: 1204, height: 808, padding: [114, 44, 54, 44] },
      this.List_detail,
      this.Button_close_1,
    ).at({ centerX: 0, centerY: 0 }),
  );

  /** Price that the player is about to pay. */
  readonly List_price = costs(124);
  readonly Text_SellPrice = title('是否升职', { size: 84, color: 'seal' });
  readonly Button_Sell = enlargeLabel(primaryButton('确 认', { width: 290, height: 96 }), 42);
  readonly Text_Sell = this.Button_Sell.labelNode.at({ name: 'Text_Sell' });
  readonly Button_notSell = enlargeLabel(button('取 消', { width: 290, height: 96 }), 42);
  readonly Text_notSell = this.Button_notSell.labelNode.at({ name: 'Text_notSell' });
  readonly Panel_AccepSell = area(
    {},
    dimmed(0.72),
    paper(
      { width: 800, gap: 40, padding: [54, 50, 54, 50] },
      this.Text_SellPrice,
      this.List_price,
      answerButtons(this.Button_Sell, this.Button_notSell),
    ).at({ centerX: 0, centerY: 0 }),
  );

  constructor() {
    super();
    const whole = { left: 0, right: 0, top: 0, bottom: 0 };
    this.compose(this.Panel_bg.at(whole), this.image_detail.at(whole), this.Panel_AccepSell.at(whole));
  }

  /** Lets the figure leap for joy over a new post. */
  celebrate(): void {
    tween(this.climber, { top: 196 }, 180, ease.quadOut, { replace: true });
    tween(this.climber, { top: 254 }, 220, ease.quadIn, { delay: 180 });
  }
}

REG('ui.UI_Guanzhi1UI', UI_Guanzhi1UI);
