/**
 * The older bag's window for recasting. It shows that page of the workshop alone, where fixed effects can be recast as
 * well.
 */
import { MessageHelper } from '../../../app/bus/MessageHelper';
import { BaseLayer } from '../../../app/screens/BaseLayer';
import { closeButton, dimmed, Layout } from '../../../engine/index';
import type { EquipsItemData } from '../../bag/queries/types';
import { workshop } from '../../refine/layouts';
import { PieceBoard } from '../../refine/PieceBoard';
import { RecastPage } from '../../refine/pages/RecastPage';
import { RecastPanel } from '../../refine/panels/RecastPanel';

class RecastLayout extends Layout {
  readonly board = new PieceBoard();
  readonly recast = new RecastPanel();
  readonly closeBtn = closeButton();

  constructor() {
    super();
    this.board.itemCommpent.melts = true;
    this.compose(dimmed(0.7), workshop('重铸', this.board, [this.recast], this.closeBtn));
  }
}

export class RecastUI extends BaseLayer {
  private readonly ui = this.addChild(new RecastLayout());
  private readonly page: RecastPage;

  constructor(
    private readonly piece: EquipsItemData,
    close: () => void,
  ) {
    super();
    this.page = new RecastPage(this.ui, piece, true);
    this.ui.closeBtn.onClick(null, () => {
      // The window closes only after the answer to a recast, which it has to take.
      if (!this.page.isAsking) close();
    });
    this.draw();
  }
  override onDestroy(): void {
    MessageHelper.offAllCaller(this.page);
  }

  draw(): void {
    this.ui.board.show(this.piece);
    this.page.draw();
  }
}
