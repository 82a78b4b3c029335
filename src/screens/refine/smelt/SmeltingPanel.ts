/** The layout of the furnace's page: both possible results at the left, chances and buttons at the right. */
import {
  area,
  button,
  Component,
  combo,
  darkPanel,
  divider,
  ground,
  Image,
  label,
  primaryButton,
  progress,
  type RichText,
  rich,
  slip,
  theme,
} from '../../../engine/index';
import { Furnace } from './Furnace';

const CARD = 380;

/** A name, its amount and a bar, on lacquer. */
export class AmountBar extends Component {
  constructor(
    readonly words = label({ size: 26, color: 'paperLine', fit: 200 }),
    readonly value = label({ size: 36, color: 'goldLight' }),
    readonly bar = progress('gold', { width: 332, height: 38 }),
  ) {
    super({ width: CARD, height: 138 });
    const board = darkPanel(
      { width: CARD, height: 138, padding: 0 },
      words.at({ left: 24, top: 26 }),
      value.at({ right: 24, top: 18 }),
      bar.at({ left: 24, top: 76 }),
    );
    this.compose(board.at({ left: 0, top: 0 }));
  }
}

/** One of the two results: its picture, and the gains below. */
const resultCard = (picture: string, gains: RichText) =>
  slip(
    { width: CARD, height: 357, padding: 0 },
    new Image(`image/forge/${picture}.png`).at({ left: 8, top: 8, width: 364, height: 170 }),
    ground('frameSlim').at({ mouseEnabled: false }),
    gains.at({ left: 20, top: 192 }),
  );

const gains = () => rich('', { width: CARD - 40, align: 'center', size: 32, leading: 8 });

export class SmeltingPanel extends Component {
  readonly furnace = new Furnace();
  readonly smeltSucceed = gains();
  readonly smeltFailure = gains();
  readonly currentRed = label({ size: 26, color: 'paperLine', fit: 210 });
  readonly currentRedCount = label({ size: 36, color: 'goldLight', fit: 116 });
  readonly rightProgress = progress('red', { width: 332, height: 38 });
  readonly comboBox = combo([], 332);
  readonly upOraderProbability = rich('', { size: 34, align: 'center', fit: 332 });
  readonly upRedProbability = rich('', { size: 30, fit: 340 });
  readonly speedChangeBtn = button('快速选择', { width: CARD, height: 96 });
  readonly smeltBtn = primaryButton('熔炼', { width: CARD, height: 150, plain: true });

  constructor() {
    super({ width: 1920, height: 1080 });
    this.comboBox.titleNode.set({ fontSize: 34, font: theme.font.strong });
    this.smeltBtn.labelLook = { ...this.smeltBtn.labelLook, font: theme.font.title, fontSize: 84 };
    const chances = slip(
      { width: CARD, height: 430, padding: 0 },
      this.comboBox.at({ left: 24, top: 28 }),
      this.upOraderProbability.at({ centerX: 0, top: 126 }),
      area({ width: 316, height: 2 }, divider().at({ left: 0, right: 0, top: 0 })).at({ left: 32, top: 334 }),
      this.upRedProbability.at({ centerX: 0, top: 360 }),
    );
    this.compose(
      this.furnace.at({ x: 560, y: 108 }),
      resultCard('success', this.smeltSucceed).at({ x: 192, y: 306 }),
      resultCard('failure', this.smeltFailure).at({ x: 192, y: 687 }),
      new AmountBar(this.currentRed, this.currentRedCount, this.rightProgress).at({ x: 1492, y: 144 }),
      chances.at({ x: 1492, y: 306 }),
      this.speedChangeBtn.at({ x: 1492, y: 766 }),
      this.smeltBtn.at({ x: 1492, y: 894 }),
    );
  }
}
