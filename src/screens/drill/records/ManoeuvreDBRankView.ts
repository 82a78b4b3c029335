/** The best players of the ladder, and the player's own rank. */
import { ViewConst } from '../../../app/bus/ViewConst';
import { BaseView } from '../../../app/screens/BaseView';
import { registerView } from '../../../app/screens/RegClassController';
import { LanguageManager } from '../../../app/util/LanguageManager';
import { definePackage } from '../../../engine/component/packages';
import {
  Component,
  closeButton,
  darkPanel,
  fillList,
  frame,
  headFrame,
  Image,
  label,
  list,
  row,
  space,
  title,
} from '../../../engine/index';
import { headOf } from '../../../login/player/facts';
import { GameDataManager } from '../../../state/GameDataManager';
import { Fact } from '../../../things/Fact';
import { ManoeuvreDataBranchManage } from '../data/ManoeuvreDataBranchManage';
import { emptyScene } from '../frame/emptyScene';
import { DRILL_PACKAGE } from '../hub/ManoeuvreUI';
import { ManoeuvreBattleDBRankItem } from './ManoeuvreBattleDBRankItem';

const WIDTH = 1010;
/** The part of the ladder's picture that an empty ranking shows. */
const GATE = { width: WIDTH, height: 600, left: -410, top: -60 };

class ManoeuvreRankUI extends Component {
  readonly heading = title().at({ name: 'title' });
  readonly closeBtn = closeButton();
  readonly head = new Image();
  readonly battleRank = new Fact({ words: 'beside', isLight: true });
  readonly fightTitle = label({ size: 28, color: 'paperLine' });
  readonly battleFightNum = label({ size: 38, color: 'paper' });
  readonly list = list(ManoeuvreBattleDBRankItem, { rows: 5, gap: 10, width: WIDTH });

  constructor() {
    super();
    const picture = new Image('image/drill/ladder.jpg').at({ x: GATE.left, y: GATE.top });
    this.list.placeholder = emptyScene(GATE, '榜上尚无一人', picture);
    this.compose(
      frame(
        this.heading,
        { gap: 18, padding: [104, 36, 36, 36] },
        this.list,
        darkPanel(
          { width: WIDTH, height: 128, padding: [12, 36, 12, 36] },
          row(
            { width: WIDTH - 72, gap: 24 },
            headFrame({ icon: this.head, quality: 5, size: 100 }),
            this.battleRank,
            space(),
            this.fightTitle,
            this.battleFightNum,
          ),
        ),
        this.closeBtn,
      ),
    );
  }
}

definePackage(DRILL_PACKAGE, { ManoeuvreRankView: ManoeuvreRankUI, dbrankitem: ManoeuvreBattleDBRankItem });

const text = (key: string, values?: readonly unknown[]) =>
  LanguageManager.getlocal(`ManoeuvreDBRankView${key}`, values);

export class ManoeuvreDBRankView extends BaseView {
  override getResourceList(): string[] {
    return [...super.getResourceList(), DRILL_PACKAGE];
  }

  override initView(): void {
    const ui = this.showInMiddle(this.createComponent<ManoeuvreRankUI>(DRILL_PACKAGE, 'ManoeuvreRankView'));
    const drill = ManoeuvreDataBranchManage.getInstance();
    const { rankNum = '-', strengthAll = 0 } = drill.getRankMeData() ?? {};
    ui.heading.text = text('Title');
    ui.head.skin = headOf(GameDataManager.$playerInfo);
    ui.battleRank.text = text('dBattleRank', [rankNum]);
    ui.fightTitle.text = text('dBattleFightTitle');
    ui.battleFightNum.text = String(strengthAll);
    ui.closeBtn.onClick(this, this.closeView);
    fillList(ui.list, drill.getRankData(), (cell, entry, index) => cell.initItem(index, entry));
  }
}

declare module '../../../services' {
  interface Views {
    ManoeuvreDBRankView: ManoeuvreDBRankView;
  }
}
registerView(ViewConst.Common.MANOEUVREDBRANKVIEW, ManoeuvreDBRankView);
