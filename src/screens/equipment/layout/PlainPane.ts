/** A thing's picture and name, everything else below them, or that there is none. */
import { TEXT_WIDTH } from '../../../app/popups/layouts/shared';
import { type Button, Component, column, type DisplayNode, divider, note, row } from '../../../engine/index';
import type { ThingCell } from '../../things/ThingCell';

const SIZE = { width: TEXT_WIDTH, height: 808 };
const PICTURE = 144;

export class PlainPane extends Component {
  /** Everything but the buttons. */
  private readonly details = column({ align: 'start', gap: 16, width: SIZE.width });
  private actions: readonly Button[] = [];
  private readonly nothing = note('空空如也', { size: 34 });

  constructor() {
    super(SIZE);
  }

  /** Of all its buttons only these. */
  offers(...actions: readonly Button[]): void {
    for (const action of this.actions) action.visible = actions.includes(action);
  }
  /** False: there is nothing on the page. */
  showsAny(any: boolean): void {
    this.details.visible = any;
    this.nothing.visible = !any;
  }

  protected fill(
    thing: ThingCell,
    names: readonly DisplayNode[],
    more: DisplayNode | null,
    texts: readonly DisplayNode[],
    actions: readonly Button[],
  ): void {
    this.actions = actions;
    const top = row(
      { gap: 24, width: SIZE.width, height: PICTURE, align: 'start' },
      thing,
      column({ align: 'start', gap: 8 }, ...names),
      more?.at({ right: 0, top: 0 }),
    );
    this.details.addChildren(top, divider(), ...texts);
    this.compose(
      this.details.at({ left: 0, top: 0 }),
      this.nothing.at({ centerX: 0, top: 300 }),
      row({ gap: 18 }, ...actions).at({ centerX: 0, bottom: 0 }),
    );
  }
}
