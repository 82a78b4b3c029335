/** Asks before a purchase: the thing at the left, what it costs and how much of it one has at the right. */
import {
  Box,
  column,
  type DisplayNode,
  dimmed,
  divider,
  label,
  paper,
  part,
  qualityInk,
  theme,
} from '../../engine/index';
import { ConfirmPanel } from '../../things/ConfirmPanel';
import { PriceLine } from '../../things/PriceLine';
import { looksOf, type Thing } from '../../things/thing';
import { WareStage } from './WareStage';

const WIDTH = 900;
const HEIGHT = 620;
const TEXTS = { width: 470, gap: 18 };
/** The bar with the player's money stays lit. */
const BAR = 110;

/** A sheet with the thing at its left; the frame lies over both. */
export const besideWare = (width: number, stage: WareStage, ...right: readonly DisplayNode[]): DisplayNode =>
  paper(
    { width, height: HEIGHT, padding: 0 },
    stage.at({ left: 8, top: 8 }),
    part('frame').at({ left: 0, right: 0, top: 0, bottom: 0, mouseEnabled: false }),
    ...right,
  );

export class PurchasePanel extends ConfirmPanel {
  private readonly stage: WareStage;
  private readonly thingName: ReturnType<typeof label>;
  private readonly price: PriceLine;
  private readonly cost: DisplayNode;

  constructor(name: string) {
    const stage = new WareStage();
    const thingName = label({ size: 46, fit: TEXTS.width });
    const price = new PriceLine({ size: 64 });
    const cost = column({ gap: 12, width: TEXTS.width }, divider(), price, divider());
    super('购 买', (panel) => [
      new Box().at({ left: 0, right: 0, top: 0, bottom: 0, solid: true }),
      dimmed(0.74).at({ top: BAR }),
      besideWare(
        WIDTH,
        stage,
        column(
          { ...TEXTS, height: 420, justify: 'center' },
          panel.Text_SellPrice,
          thingName,
          cost,
          panel.Text_SellPrice_1,
        ).at({ left: 384, top: 44 }),
        panel.answers.at({ left: 378, bottom: 54 }),
      ),
    ]);
    this.name = name;
    this.stage = stage;
    this.thingName = thingName;
    this.price = price;
    this.cost = cost;
    this.Text_SellPrice.set({ font: theme.font.title, fontSize: 64, color: theme.color.seal });
    this.Text_SellPrice.width = this.Text_SellPrice_1.width = TEXTS.width;
  }

  /** Without a price the question tells it. */
  offer(thing: Thing, question: string, confirmed: () => void, { price, more }: { price?: Thing; more?: string } = {}) {
    const { name, quality } = looksOf(thing);
    this.stage.show(thing);
    this.thingName.text = name;
    this.thingName.color = qualityInk(quality);
    this.cost.visible = !!price;
    if (price) this.price.show(price);
    this.ask(question, confirmed, more);
  }
}
