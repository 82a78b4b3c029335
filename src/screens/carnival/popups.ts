/**
 * Layouts of the vote's popups: the three rewards with their tickets, and the number of tickets that the player gives.
 */
import { QUESTION } from '../../app/popups/layouts/shared';
import { definePackage } from '../../engine/component/packages';
import {
  area,
  Component,
  closeButton,
  column,
  frame,
  ground,
  label,
  list,
  note,
  primaryButton,
  row,
} from '../../engine/index';
import { CountField } from '../../things/CountField';
import { BagStage } from '../../things/shelves/BagStage';
import { thingCells } from '../../things/ThingCell';
import { CARNIVAL_PACKAGE } from './CarnivalUI';

const CARD = { width: 340, height: 480 };

/** One of the three rewards: its contents, its tickets, and the button that votes for it. */
class ChoiceCard extends Component {
  readonly list = list(thingCells({ size: 140, color: 'ink' }), { columns: 1, rows: 1, fit: true });
  readonly carnivalTitle = label({ size: 30 });
  readonly carnivalCount = label({ size: 40, color: 'seal' });
  readonly joinBtn = primaryButton('投 票', { width: 240 });

  constructor(index: number) {
    super(CARD);
    for (const name of ['list', 'carnivalTitle', 'carnivalCount', 'joinBtn'] as const) this[name].name = name + index;
    this.compose(
      ground('row'),
      column(
        { gap: 24, width: CARD.width },
        area({ width: CARD.width, height: 230 }, this.list.at({ centerX: 0, centerY: 0 })),
        row({ gap: 10 }, this.carnivalTitle, this.carnivalCount),
        this.joinBtn,
      ).at({ left: 0, top: 30 }),
    );
  }
}

export class CarnivalRewardUI extends Component {
  readonly closeBtn = closeButton();
  readonly choices = [0, 1, 2].map((index) => new ChoiceCard(index));

  constructor() {
    super();
    this.compose(
      frame(
        '三选一',
        { ...QUESTION, width: 1160, gap: 24 },
        note('投票决定全服的奖励，活动结束后发放票数最高的一项', { size: 28 }),
        row({ gap: 28 }, ...this.choices),
        this.closeBtn,
      ),
    );
  }
}

export class CarnivalUseUI extends Component {
  readonly closeBtn = closeButton();
  readonly item = new BagStage('goods').at({ name: 'item' });
  readonly itemName = label({ size: 34 });
  readonly itemCount = label({ size: 34 });
  /** Tells where tickets come from, for players without any. */
  readonly source = note('', { size: 28 });
  readonly count = new CountField('input', 0);
  readonly confirmBtn = primaryButton('', { width: 280 });

  constructor() {
    super();
    const facts = column({ gap: 4 }, this.itemName, this.itemCount, this.source);
    const choice = column({ gap: 30 }, facts, this.count, this.confirmBtn);
    this.compose(frame('投 票', { padding: [86, 40, 8, 8] }, row({ gap: 40 }, this.item, choice), this.closeBtn));
  }
}

definePackage(CARNIVAL_PACKAGE, { CarnivalRewardView: CarnivalRewardUI, CarnivalUseView: CarnivalUseUI });
