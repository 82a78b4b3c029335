/** Layout of the quiet room: the leader with his pupils, and at the right what he teaches them. */
import { REG } from '../../engine/base/registry';
import { stageSize } from '../../engine/display/stageSize';
import {
  area,
  Box,
  closeButton,
  column,
  header,
  Image,
  Layout,
  label,
  lacquerBand,
  note,
  onPage,
  paper,
  primaryButton,
  progress,
  row,
  space,
  theme,
  title,
} from '../../engine/index';
import { onBoard, PUPIL_ANGLES, ROOM, ROUND_BOARD } from '../../plans/teaching';
import { BoardLight } from './BoardLight';
import { BoardPlace } from './BoardPlace';

const MIDDLE = { x: 620, y: 596 };
const PANEL = { width: 624, height: 900 };
/** Width inside the frame's line. */
const INSIDE = PANEL.width - 20;
const WIDE = 528;
const PUPIL = { size: 140, letters: 29 };
const TEACHER = { size: 224, letters: 36 };

const BOARDS = 58;

/** The room behind the board. On a higher stage, its beam goes on above the picture and its floor below. */
function room(): Box {
  const { width, height } = stageSize;
  const back = new Box().at({ left: 0, top: 0, width, height, solid: true });
  back.fill = ROOM.beam;
  const below = (height + ROOM.height) / 2;
  back.graphics.drawRect(0, below - 1, width, height - below + 1, ROOM.floor);
  for (let y = below + 16; y < height; y += BOARDS) back.graphics.drawRect(0, y, width, 3, `${theme.color.ink}80`);
  const picture = new Image('image/teaching/room.jpg').at({ width: ROOM.width, height: ROOM.height });
  back.addChild(picture.at({ centerX: 0, centerY: 0 }));
  return back;
}

const pupil = () => new BoardPlace(PUPIL.size, PUPIL.letters);
const explanationText = (words: string, size = 30) => label(words, { size, color: 'inkSoft' });
const figure = (size: number, color: 'ink' | 'seal' | 'goldLight' = 'ink', fit = INSIDE / 2) =>
  label({ size, color, fit });

function verticalLine(height: number): Box {
  const line = new Box().setSize(2, height);
  line.fill = theme.color.paperLine;
  return line;
}

export class UI_TrainUI extends Layout {
  readonly Text_title = title('传 道');
  readonly Button_close = closeButton();

  readonly image_Postion1 = pupil();
  readonly image_Postion2 = pupil();
  readonly image_Postion3 = pupil();
  readonly image_Postion4 = pupil();
  readonly image_Postion5 = pupil();
  readonly image_RoduVedPosition = new BoardPlace(TEACHER.size, TEACHER.letters, 'player');
  /** Pupils in the order of the line-up, clockwise from the top. */
  readonly pupils: readonly BoardPlace[] = [
    this.image_Postion2,
    this.image_Postion1,
    this.image_Postion5,
    this.image_Postion3,
    this.image_Postion4,
  ];
  readonly light = new BoardLight();
  readonly image_site = new Image('image/teaching/board.png').at({ width: ROUND_BOARD.size, height: ROUND_BOARD.size });

  readonly Text_1 = explanationText('当前房屋等级');
  readonly Text_2 = figure(64);
  readonly Text_3 = explanationText('当前明月等级');
  readonly Text_4 = figure(64);
  readonly Text_5 = label('本次传道可获经验', { size: 32, color: 'goldLight' });
  readonly Text_6 = figure(112, 'goldLight', WIDE);
  readonly Text_7 = explanationText('今日剩余传道次数', 32);
  readonly Text_8 = figure(84, 'seal');
  readonly Text_9 = note('*每日零点刷新传功次数，每个武将收获的经验和传功总武将数无关', { size: 24, width: WIDE });
  readonly Button_stop = primaryButton('传 道', { width: WIDE, height: 116 });
  readonly ProgressBar_ep = progress('gold', { width: WIDE, height: 76, value: 0, text: '传道中...' });

  constructor() {
    super();
    this.Button_stop.labelLook = { ...this.Button_stop.labelLook, fontSize: 52 };
    this.ProgressBar_ep.title.at({ name: 'Text_number_ep' }).set({ fontSize: 36, stroke: 4 });
    const half = (words: typeof this.Text_1, value: typeof this.Text_2) =>
      column({ gap: 0, width: (INSIDE - 2) / 2 }, words, value);
    this.compose(
      room(),
      this.board().at(onPage(MIDDLE.x - ROUND_BOARD.size / 2, MIDDLE.y - ROUND_BOARD.size / 2)),
      new Image('image/teaching/incense.png').at({ ...onPage(0, 542), mouseEnabled: false }),
      new Image('image/teaching/lamp.png').at({ ...onPage(990, 612), mouseEnabled: false }),
      paper(
        { ...PANEL, padding: [46, 10, 0, 10], gap: 0 },
        row({ gap: 0, height: 148 }, half(this.Text_1, this.Text_2), verticalLine(104), half(this.Text_3, this.Text_4)),
        lacquerBand(INSIDE, 236, column({ gap: 0 }, this.Text_5, this.Text_6).at({ centerX: 0, centerY: 0 })),
        space(34),
        this.Text_7,
        this.Text_8,
        space(24),
        area(
          { width: WIDE, height: 120 },
          this.Button_stop.at({ left: 0, top: 0 }),
          this.ProgressBar_ep.at({ left: 0, centerY: 0 }),
        ),
        space(22),
        this.Text_9,
      ).at(onPage(1248, 144)),
      header(this.Text_title, this.Button_close),
    );
  }

  private board(): Image {
    const middle = ROUND_BOARD.size / 2;
    this.image_site.addChild(this.light);
    for (const [index, place] of this.pupils.entries()) {
      const [x, y] = onBoard(PUPIL_ANGLES[index]!, ROUND_BOARD.pupils);
      this.image_site.addChild(place.place(middle + x, middle + y - 19));
    }
    this.image_site.addChild(this.image_RoduVedPosition.place(middle, middle - 19));
    return this.image_site;
  }
}

REG('ui.UI_TrainUI', UI_TrainUI);
