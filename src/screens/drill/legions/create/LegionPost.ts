/** The place of a legion's general or flag: picture, name and worth. A tap chooses another one. */
import {
  ComponentButton,
  caption,
  column,
  darkPanel,
  headFrame,
  Image,
  itemFrame,
  shownOn,
  theme,
  title,
} from '../../../../engine/index';
import { cross } from '../../frame/vacant';

export const POST = { width: 462, height: 160 };
const PICTURE = 132;
const CROSS = 52;
const EDGE = 14;
const TEXTS = POST.width - PICTURE - EDGE * 2 - 20;
const QUALITIES = 7;
const [FILLED, EMPTY] = [0, 1];
const [FLAG, GENERAL] = [0, 1];

export class LegionPost extends ComponentButton {
  private readonly picture = new Image().at({ name: 'icon' });
  private readonly words = title({ size: 54, fit: TEXTS }).at({ name: 'title' });
  private readonly office = caption({ color: 'paperLine' });
  private readonly worth = caption({ color: 'jadeLight', fit: TEXTS });
  private readonly cross = cross(CROSS, theme.color.gold);
  readonly isNone = this.controller('isNone', 2, shownOn(EMPTY, this.cross));
  readonly isFlag = this.controller('isFlag', 2, (page) => {
    this.office.text = page === GENERAL ? '统帅' : '军旗';
  });
  readonly quality: ReturnType<LegionPost['controller']>;

  constructor(kind: 'actor' | 'flag') {
    super(POST);
    const framed = (kind === 'actor' ? headFrame : itemFrame)({ icon: this.picture, size: PICTURE });
    this.quality = this.controller(`${kind}Quality`, QUALITIES, (page) => {
      framed.quality = page;
    });
    this.isFlag.selectedIndex = kind === 'actor' ? GENERAL : FLAG;
    this.compose(
      darkPanel(POST).at({ left: 0, top: 0, mouseEnabled: false }),
      framed.at({ left: EDGE, top: EDGE }),
      this.cross.at({ left: EDGE + (PICTURE - CROSS) / 2, top: EDGE + (PICTURE - CROSS) / 2 }),
      column({ gap: 2, align: 'start' }, this.office, this.words, this.worth).at({
        left: EDGE + PICTURE + 18,
        centerY: 0,
      }),
    );
  }

  show(name: string, picture: string, quality: number, worth: string): void {
    this.isNone.selectedIndex = FILLED;
    this.fill(name, picture, quality, worth);
  }
  /** Shows a free place; `name` is that of the place itself. */
  showNone(name: string): void {
    this.isNone.selectedIndex = EMPTY;
    this.fill(name, '', 0, '点此选择');
  }

  private fill(name: string, picture: string, quality: number, worth: string): void {
    this.title = name;
    this.icon = picture;
    this.quality.selectedIndex = quality;
    this.worth.text = worth;
    this.office.visible = this.isNone.selectedIndex === FILLED;
  }
}
