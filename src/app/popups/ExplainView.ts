/** Rules and help: a heading over a text that scrolls. */
import { definePackage } from '../../engine/component/packages';
import { Component, frame, rich, title } from '../../engine/index';
import { scrollPane } from '../../engine/theme/lists';
import { ViewConst } from '../bus/ViewConst';
import { BaseView } from '../screens/BaseView';
import { registerView } from '../screens/RegClassController';

const PACKAGE = 'view/explainview/explainview';

class ExplainUI extends Component {
  readonly heading = title();
  readonly explain = rich('', { size: 28, width: 900, leading: 10 });

  constructor() {
    super({ width: 1020, height: 780 });
    this.heading.name = 'title';
    const text = scrollPane(this.explain, { width: 930, height: 600 });
    this.compose(frame(this.heading, { width: 1020, height: 780 }, text));
  }
}

definePackage('explainview', { ExplainView: ExplainUI });

export class ExplainView extends BaseView<{ title: string; explain: string }> {
  override getResourceList(): string[] {
    return [...super.getResourceList(), PACKAGE];
  }

  override initView(): void {
    const popup = this.showInMiddle(this.createComponent<ExplainUI>(PACKAGE, 'ExplainView'));
    popup.heading.text = this.viewData.title;
    popup.explain.text = this.viewData.explain;
    this.mask?.onClick(this, this.closeView);
  }
}

registerView(ViewConst.Tips.EXPLAINVIEW, ExplainView);
