/**
 * The layout for a script's question. The words are where the message window is, and the answers above them on the
 * right.
 */
import { answerMark } from '../../app/windows/message/answerMark';
import { PORTRAIT, Speaker } from '../../app/windows/message/Speaker';
import { REG } from '../../engine/base/registry';
import { area, darkPanel, Layout, label, list, part } from '../../engine/index';
import { RichText } from '../../engine/text/RichText';
import { theme } from '../../engine/theme/theme';

const DESIGN = { width: 1920, height: 1080 };
/** Size and position of the message window. */
const PANEL = { width: 1560, height: 316, bottom: 14 };
const INSET = 38;
const GAP = 36;
export const WORDS = { left: INSET + PORTRAIT + GAP, top: 90, size: 42 };

/** Scale of the list of answers. It is enlarged so that the answers are easy to read and to tap. */
const SHOWN = 1.9;
const ROW = { width: 236, height: 40 };
export const ROWS = 3;

/** An answer that can be tapped. */
export class AnswerCell extends Layout {
  /** Not enlarged with the list: its golden line would run through the text. */
  readonly choice_bg = part('buttonPlain')
    .setSize(ROW.width * SHOWN, ROW.height * SHOWN)
    .scale(1 / SHOWN);
  /** The whole list is enlarged, so the text needs no larger font on small screens. */
  readonly info = label({ color: '#ffffff' }).set({ fontSize: 21 });

  constructor() {
    super(ROW);
    const mark = answerMark().scale(0.5).at({ right: 8, centerY: 0 });
    this.compose(this.choice_bg, this.info.at({ left: 16, centerY: 0 }), mark);
  }
}

export class ChoiceBoxUI extends Layout {
  readonly face = new Speaker(GAP);
  readonly words = new RichText({ font: theme.font.text, fontSize: WORDS.size, wordWrap: true });
  readonly selection_list = list(AnswerCell, { rows: ROWS, gap: 3, scroll: 'hidden', select: true, fit: true });
  /** An arrow that is visible if there are more answers below. */
  readonly more = part('arrowDown').scale(0.6);
  readonly selection_bg = area(
    PANEL,
    darkPanel().at({ left: 0, right: 0, top: 0, bottom: 0 }),
    this.face.place(INSET, INSET),
    this.words.at({ x: WORDS.left, y: WORDS.top }),
  );
  readonly Panel_1 = new Layout(DESIGN);

  constructor() {
    super();
    this.solid = true;
    this.words.setSize(PANEL.width - WORDS.left - INSET, null);
    const place = { right: (DESIGN.width - PANEL.width) / 2, bottom: PANEL.height + PANEL.bottom + 6 };
    const answers = darkPanel({ padding: 18 }, this.selection_list.scale(SHOWN));
    answers.addChild(this.more.at({ centerX: 0, bottom: -12 }));
    this.Panel_1.addChildren(this.selection_bg.at({ centerX: 0, bottom: PANEL.bottom }), answers.at(place));
    this.compose(this.Panel_1.at({ centerX: 0, centerY: 0 }));
  }
}

REG('ui.ChoiceBoxUI', ChoiceBoxUI);
