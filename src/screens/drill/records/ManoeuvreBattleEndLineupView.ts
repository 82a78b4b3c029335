/** The legions of one side in a fight that is over. */
import { ViewConst } from '../../../app/bus/ViewConst';
import { loadSoldierface } from '../../../app/resources/addresses';
import { BaseView } from '../../../app/screens/BaseView';
import { registerView } from '../../../app/screens/RegClassController';
import { LanguageManager } from '../../../app/util/LanguageManager';
import { definePackage } from '../../../engine/component/packages';
import {
  button,
  Component,
  ComponentButton,
  fillList,
  frame,
  headFrame,
  Image,
  list,
  note,
  title,
} from '../../../engine/index';
import { mainSoldierFace } from '../data/legions/LegionItemData';
import { type SeenLegion, seenLegions } from '../data/legions/seenLegions';
import { DRILL_PACKAGE } from '../hub/ManoeuvreUI';

const SIZE = 150;
const MOST = 5;

class LegionFace extends ComponentButton {
  readonly face = new Image().at({ name: 'icon' });

  constructor() {
    super({ width: SIZE, height: SIZE });
    this.handCursor = false;
    this.compose(headFrame({ icon: this.face, quality: 0, size: SIZE }));
  }
}

class ManoeuvreBattleEndLineupUI extends Component {
  readonly heading = title().at({ name: 'title' });
  readonly list = list(LegionFace, { columns: MOST, gap: 16, fit: true });
  readonly nobody = note('无人应战', { size: 32 });
  readonly closeBtn = button('');

  constructor() {
    super();
    const inside = { width: 920, height: 400, gap: 36, justify: 'center' } as const;
    this.compose(frame(this.heading, { ...inside, padding: [104, 36, 36, 36] }, this.list, this.nobody, this.closeBtn));
  }
}

definePackage(DRILL_PACKAGE, { ManoeuvreBattleEndLineupView: ManoeuvreBattleEndLineupUI });

const text = (key: string) => LanguageManager.getlocal(`ManoeuvreBattleEndLineupView${key}`);

export class ManoeuvreBattleEndLineupView extends BaseView<{ isAttack: boolean; legionData: (SeenLegion | null)[] }> {
  override getResourceList(): string[] {
    return [...super.getResourceList(), DRILL_PACKAGE];
  }

  override initView(): void {
    const { isAttack, legionData } = this.viewData;
    const ui = this.showInMiddle(
      this.createComponent<ManoeuvreBattleEndLineupUI>(DRILL_PACKAGE, 'ManoeuvreBattleEndLineupView'),
    );
    ui.heading.text = text(isAttack ? 'Title1' : 'Title2');
    ui.closeBtn.title = text('CloseBtn');
    ui.closeBtn.onClick(this, this.closeView);
    const legions = seenLegions(legionData);
    ui.nobody.visible = !legions.length;
    ui.list.visible = legions.length > 0;
    fillList(ui.list, legions, (cell, { soliderData }) => {
      cell.icon = loadSoldierface(mainSoldierFace(soliderData));
    });
  }
}

declare module '../../../services' {
  interface Views {
    ManoeuvreBattleEndLineupView: ManoeuvreBattleEndLineupView;
  }
}
registerView(ViewConst.Popup.MANOEUVREBATTLEENDLINEUPVIEW, ManoeuvreBattleEndLineupView);
