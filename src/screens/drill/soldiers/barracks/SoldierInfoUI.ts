/** The layout for one kind of soldiers: on the left some of them on the field, on the right their details. */
import { LanguageManager } from '../../../../app/util/LanguageManager';
import {
  backdrop,
  Component,
  closeButton,
  column,
  DisplayNode,
  darkPanel,
  divider,
  type GlyphName,
  glyph,
  header,
  Image,
  iconPlate,
  label,
  note,
  onPage,
  paper,
  progress,
  row,
  title,
} from '../../../../engine/index';
import { MODEL, modelAddress, REVIEW } from '../../../../plans/drill/muster';
import { isLarge } from '../../../../plans/drill/troops';
import { Fact } from '../../../../things/Fact';
import { framedPaper, helpButton } from '../../frame/parts';
import { SoldierFace } from '../../frame/SoldierFace';
import { Supplies } from '../../frame/Supplies';
import { Trooper } from '../../frame/Trooper';

const DETAILS = { width: 786, height: 900 };
const WIDTH = DETAILS.width - 96;
const SKILL = 92;

/**
 * Ranks behind the foremost man, from the last to the first: their height on the field, size, and distance between men.
 */
const RANKS = [
  { y: 470, size: 0.5, apart: 124, shift: 0 },
  { y: 540, size: 0.62, apart: 150, shift: 70 },
  { y: 620, size: 0.74, apart: 178, shift: 0 },
];

/** Soldiers of one kind on the field, and a large one in front. */
class Review extends DisplayNode {
  private readonly ranks = this.addChild(new DisplayNode());
  private readonly model = this.addChild(new Image());

  show(face: string): void {
    this.ranks.destroyChildren();
    for (const { y, size, apart, shift } of RANKS) {
      const gap = apart * (isLarge(face) ? 1.5 : 1);
      for (let x = shift; x < REVIEW.width + gap / 2; x += gap) {
        this.ranks.addChild(new Trooper().dress(face, 'shu').scale(size).place(x, y));
      }
    }
    this.model.skin = modelAddress(face);
    this.model.place((REVIEW.width - MODEL.width) / 2, REVIEW.height - MODEL.height - 24);
  }
}

const limit = () => progress('green', { width: 480 });
const factBeside = () => new Fact({ words: 'beside', size: 34 });
/** A quality on the lacquer, with its icon. */
const withSign = (sign: GlyphName, quality: Fact) => row({ gap: 12 }, iconPlate(glyph(sign)), quality);
const quality = () => new Fact({ isLight: true, size: 46, fit: 100 });

export class SoldierInfoUI extends Component {
  readonly heading = title({ size: 68 }).at({ name: 'title' });
  readonly closeBtn = closeButton();
  readonly explainBtn = helpButton();
  readonly supplies = new Supplies();

  readonly review = new Review();
  readonly soldierHead = new SoldierFace(140);
  readonly soldierName = label({ size: 48 });
  readonly soldierType = factBeside();
  readonly soldierRank = factBeside();
  readonly brave = quality();
  readonly morale = quality();
  readonly organize = quality();
  readonly practice = quality();
  readonly trainCd = new Fact({ size: 38 });
  readonly practiceCost = new Fact({ size: 38 });
  readonly medicalCost = new Fact({ size: 38 });
  readonly practiceMax = label({ size: 30, color: 'inkSoft' });
  readonly practiceMaxPg = limit();
  readonly dispatchMax = label({ size: 30, color: 'inkSoft' });
  readonly dispatchMaxPg = limit();
  readonly skillLoader = new Image().at({ width: SKILL, height: SKILL });
  readonly skillName = label({ size: 34 });
  readonly skillDescTitle = note({ size: 26 });
  readonly skillDesc = note({ size: 28, width: WIDTH - SKILL - 20 });

  constructor() {
    super();
    this.heading.text = LanguageManager.getlocal('ManoeuvreSoldierInfoViewTitle');
    this.compose(
      backdrop('drill'),
      framedPaper(
        { width: REVIEW.width + 8, height: REVIEW.height + 8 },
        new Image('image/drill/review.jpg'),
        this.review,
      ).at(onPage(48, 144)),
      paper(
        { ...DETAILS, padding: 48, gap: 0, align: 'start', justify: 'between' },
        row(
          { gap: 28 },
          this.soldierHead,
          column({ gap: 6, align: 'start' }, this.soldierName, row({ gap: 36 }, this.soldierType, this.soldierRank)),
        ),
        darkPanel(
          { width: WIDTH, height: 128, padding: [0, 22, 0, 22] },
          row(
            { width: WIDTH - 44, height: 128, justify: 'between', gap: 0 },
            withSign('fist', this.brave),
            withSign('clover', this.morale),
            withSign('shield', this.organize),
            withSign('book', this.practice),
          ),
        ),
        row({ width: WIDTH, justify: 'between', gap: 0 }, this.trainCd, this.practiceCost, this.medicalCost),
        column(
          { gap: 10, align: 'start' },
          row({ gap: 3 }, this.practiceMax, this.practiceMaxPg),
          row({ gap: 3 }, this.dispatchMax, this.dispatchMaxPg),
        ),
        divider(),
        row(
          { gap: 20, align: 'start' },
          this.skillLoader,
          column({ gap: 4, align: 'start' }, row({ gap: 18 }, this.skillName, this.skillDescTitle), this.skillDesc),
        ),
        this.explainBtn.at({ right: 24, top: 24 }),
      ).at(onPage(1086, 144)),
      header(this.heading, this.supplies.at({ right: 158, top: 24 }), this.closeBtn),
    );
  }
}
