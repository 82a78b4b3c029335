/**
 * Layout of the question before a purchase: the thing at the left, its price and the number that the player has at the
 * right.
 */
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
  rich,
  theme,
} from '../../engine/index';
import { ConfirmPanel } from '../../things/ConfirmPanel';
import { PriceLine } from '../../things/PriceLine';
import { isFragmentType, looksOf, type Thing, tableKind } from '../../things/thing';
import { describe } from '../details/describe';
import { WareStage } from './WareStage';

const WIDTH = 900;
const HEIGHT = 620;
const TEXTS = { width: 470, gap: 12 };
/** Height of the bar with the player's money, which isn't darkened. */
const BAR = 110;

/** Sheet with the thing at its left, under one frame. */
export const besideWare = (width: number, stage: WareStage, ...right: readonly DisplayNode[]): DisplayNode =>
  paper(
    { width, height: HEIGHT, padding: 0 },
    stage.at({ left: 8, top: 8 }),
    part('frame').at({ left: 0, right: 0, top: 0, bottom: 0, mouseEnabled: false }),
    ...right,
  );

/** Facts about a piece of equipment: its most important values, and who can wear it. Other things have none. */
function factsOf({ itemID, type }: Thing): string {
  const { values = [], sections = [] } = describe(itemID, tableKind(type), isFragmentType(type)) ?? {};
  if (!values.length) return '';
  const wearers = sections.at(-1)?.text.replace(/\s+/g, ' ') ?? '';
  const worth = values.map(([name, value]) => `${name} <font color="${theme.color.jade}">+${value}</font>`);
  return `${worth.join('　')}<br><font color="${theme.color.inkSoft}" face="">${wearers}</font>`;
}

export class PurchasePanel extends ConfirmPanel {
  private readonly stage: WareStage;
  private readonly thingName: ReturnType<typeof label>;
  private readonly price: PriceLine;
  private readonly cost: DisplayNode;
  /** Text on what the thing does and who can use it. */
  private readonly facts: ReturnType<typeof rich>;

  constructor(name: string) {
    const stage = new WareStage();
    const thingName = label({ size: 46, fit: TEXTS.width });
    const price = new PriceLine({ size: 56 });
    const cost = column({ gap: 8, width: TEXTS.width }, divider(), price, divider());
    const facts = rich('', { size: 28, width: TEXTS.width, align: 'center', leading: 6 });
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
          facts,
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
    this.facts = facts;
    this.Text_SellPrice.set({ font: theme.font.title, fontSize: 64, color: theme.color.seal });
    this.Text_SellPrice.width = this.Text_SellPrice_1.width = TEXTS.width;
  }

  /** Asks whether to buy a thing. Without `price`, the question itself has to name it. */
  offer(thing: Thing, question: string, confirmed: () => void, { price, more }: { price?: Thing; more?: string } = {}) {
    const { name, quality } = looksOf(thing);
    this.stage.show(thing);
    this.thingName.text = name;
    this.thingName.color = qualityInk(quality);
    this.facts.text = thing.image ? '' : factsOf(thing);
    this.facts.visible = this.facts.text !== '';
    this.cost.visible = !!price;
    if (price) this.price.show(price);
    this.ask(question, confirmed, more);
  }
}
