/** Registry of the newer screens. They can be opened after the start scene has called `regClassFun`. */
import { type AnyClass, REG } from '../../engine/base/registry';
import type { Views } from '../../services';
import { lasting } from '../../state/login';
import type { View } from './ViewController';

const views = new Map<string, AnyClass<View>>();
let open = false;

/** Called beside the class: `registerView(ViewConst.Tips.EXPLAINVIEW, ExplainView)`. */
export function registerView<Id extends keyof Views>(viewId: Id, view: new () => Views[Id] & View): void {
  views.set(viewId, view);
  if (open) REG(viewId, view);
}

export class RegClassController {
  static readonly getInstance = lasting(() => new RegClassController());

  regClassFun(): void {
    open = true;
    for (const [viewId, view] of views) REG(viewId, view);
  }
}
