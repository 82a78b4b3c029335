/** Layouts for flags: all flags of the player with one in detail, and one flag alone, which he can give to a legion. */
import { definePackage } from '../../../engine/component/packages';
import {
  area,
  backdrop,
  Component,
  closeButton,
  column,
  frame,
  ground,
  header,
  Image,
  itemFrame,
  label,
  list,
  note,
  onPage,
  paper,
  primaryButton,
  rich,
  row,
  scrollPane,
  shownOn,
  title,
} from '../../../engine/index';
import { Counter } from '../frame/Counter';
import { framedPaper } from '../frame/parts';
import { DRILL_PACKAGE } from '../hub/ManoeuvreUI';
import { freePole, ManoeuvreFlagItem } from './ManoeuvreFlagItem';

/** The camp in which the flags are planted. */
const YARD = { width: 1098, height: 896 };
const COLUMNS = 4;
/** Height of the traits, which reach down to the end of the sheet. */
const TRAITS = 440;

/** A longer text that scrolls. */
class Passage extends Component {
  readonly words;

  constructor(name: string, width: number, height: number, size = 28) {
    super({ width, height });
    this.name = name;
    this.words = rich('', { size, width: width - 30, leading: size * 0.4 }).at({ name: 'title' });
    this.compose(scrollPane(this.words, { width, height, scroll: 'hidden' }));
  }
}

export class ManoeuvreFlagUI extends Component {
  readonly heading = title({ size: 68 }).at({ name: 'title' });
  readonly closeBtn = closeButton();
  readonly coins = new Counter(1, { width: 318, canBuy: true });
  readonly rags = new Counter(2);
  readonly list = list(ManoeuvreFlagItem, { columns: COLUMNS, rows: 2, gap: 0, fit: true, select: true });

  readonly picture = new Image();
  readonly flagItem = itemFrame({ icon: this.picture, size: 264 }).at({ name: 'flagItem' });
  readonly flagName = label({ size: 44, color: 'seal' });
  readonly time = rich('', { size: 30 });
  readonly flagGetWay = note({ size: 28 });
  readonly flagInfo = note({ size: 34, color: 'ink', width: 600 });
  readonly flagTraits = new Passage('flagTraits', 590, TRAITS - 40, 36);
  private readonly details = column(
    { gap: 20, width: 610, align: 'start' },
    row({ gap: 28 }, this.flagItem, column({ gap: 12, align: 'start' }, this.flagName, this.time, this.flagGetWay)),
    this.flagInfo,
    area({ width: 610, height: TRAITS }, ground('row'), this.flagTraits.at({ left: 20, top: 20 })),
  );
  private readonly none = column(
    { gap: 30, width: 610, height: 700, justify: 'center' },
    new Image('image/drill/noFlag.png'),
    note('还没有旗帜。\n残破旗帜可以炼成新旗，编入军团。', { size: 32, align: 'center', width: 560, leading: 12 }),
  );
  private readonly poles = row({ gap: 0 }, ...Array.from({ length: COLUMNS }, freePole));
  readonly hasFlag = this.controller('hasFlag', 2, shownOn(0, this.none, this.poles), shownOn(1, this.details));

  constructor() {
    super();
    this.compose(
      backdrop('drill'),
      framedPaper(
        YARD,
        new Image('image/drill/legions.jpg').at({ centerX: 0, top: 0 }),
        this.poles.at({ centerX: 0, bottom: 22 }),
        this.list.at({ centerX: 0, bottom: 22 }),
      ).at(onPage(48, 144)),
      paper({ width: 690, height: YARD.height, padding: 40, align: 'start' }, this.details, this.none).at(
        onPage(1182, 144),
      ),
      header(
        this.heading,
        this.rags.at({ right: 582, top: 24 }),
        this.coins.at({ right: 192, top: 24 }),
        this.closeBtn,
      ),
    );
  }
}

export class ManoeuvreFlagInfoUI extends Component {
  readonly closeBtn = closeButton();
  readonly picture = new Image();
  readonly item = itemFrame({ icon: this.picture, size: 170 }).at({ name: 'item' });
  readonly color = this.controller('color', 7, (page) => {
    this.item.quality = page;
  });
  readonly flagName = label({ size: 42, color: 'seal' }).at({ name: 'name' });
  readonly type = label({ size: 30, color: 'inkSoft' });
  readonly flagTitle1 = label({ size: 34, color: 'seal' });
  readonly flagDetail1 = new Passage('flagDetail1', 640, 220);
  readonly flagTitle2 = label({ size: 34, color: 'seal' });
  readonly flagDetail2 = new Passage('flagDetail2', 640, 90);
  readonly confirmBtn = primaryButton('', { width: 300 });

  constructor() {
    super();
    this.compose(
      frame(
        '旗 帜',
        { width: 760, gap: 16, padding: [124, 50, 36, 50], align: 'start' },
        row({ gap: 28 }, this.item, column({ gap: 14, align: 'start' }, this.flagName, this.type)),
        this.flagTitle1,
        this.flagDetail1,
        this.flagTitle2,
        this.flagDetail2,
        row({ width: 650, justify: 'center' }, this.confirmBtn),
        this.closeBtn,
      ),
    );
  }
}

export class BarracksUI extends Component {
  readonly closeBtn = closeButton();

  constructor() {
    super();
    this.compose(frame('兵营', { width: 860, height: 560 }, this.closeBtn));
  }
}

definePackage(DRILL_PACKAGE, {
  ManoeuvreFlagView: ManoeuvreFlagUI,
  ManoeuvreFlagInfoView: ManoeuvreFlagInfoUI,
  flagitem: ManoeuvreFlagItem,
});
definePackage('BarracksView', { BarracksView: BarracksUI });
