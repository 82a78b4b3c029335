/** Popup with rules or help: a title and a scrolling text. */
import { definePackage } from '../../engine/component/packages';
import { scrollPane } from '../../engine/controls/lists';
import { Component, column, frame, rich, title } from '../../engine/index';
import { ViewConst } from '../bus/ViewConst';
import { BaseView } from '../screens/BaseView';
import { registerView } from '../screens/RegClassController';
import { closeHint } from './layouts/shared';

const PACKAGE = 'view/explainview/explainview';

/** Longer texts scroll. */
const HIGHEST = 600;

class ExplainUI extends Component {
  readonly heading = title();
  readonly explain = rich('', { size: 28, width: 900, leading: 10 });
  private readonly pane = scrollPane(this.explain, { width: 930, height: HIGHEST });

  constructor() {
    super({ width: 1020, height: 780 });
    this.heading.name = 'title';
    this.compose(
      column({ gap: 24 }, frame(this.heading, { width: 1020, padding: [112, 24, 48, 24] }, this.pane), closeHint()),
    );
  }

  write(heading: string, text: string): void {
    this.heading.text = heading;
    this.explain.text = text;
    this.pane.height = Math.min(this.explain.textHeight, HIGHEST);
  }
}

definePackage('explainview', { ExplainView: ExplainUI });

export class ExplainView extends BaseView<{ title: string; explain: string }> {
  override getResourceList(): string[] {
    return [...super.getResourceList(), PACKAGE];
  }

  override initView(): void {
    const popup = this.showInMiddle(this.createComponent<ExplainUI>(PACKAGE, 'ExplainView'));
    popup.write(this.viewData.title, this.viewData.explain);
    this.mask?.onClick(this, this.closeView);
  }
}

declare module '../../services' {
  interface Views {
    ExplainView: ExplainView;
  }
}
registerView(ViewConst.Tips.EXPLAINVIEW, ExplainView);
