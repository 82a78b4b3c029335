/**
 * Opens the newer screens by id. Each has a single object, which is created at first use and kept until the program
 * ends.
 */
import { type AnyClass, getClass } from '../../engine/base/registry';
import { services, type Views } from '../../services';
import { lasting } from '../../state/login';

/** The part of a view that `ViewController` uses. */
export interface View {
  showView(parameters?: unknown): void;
  closeView(): void;
  isShow(): boolean;
}

/** Arguments after the id: the data of the screen, if it has any. */
type Opening<Id extends keyof Views> = Views[Id] extends { viewData: infer Data }
  ? undefined extends Data
    ? [parameters?: Data]
    : [parameters: Data]
  : [];

export class ViewController {
  static readonly getInstance = lasting(() => new ViewController());
  readonly viewList = new Map<string, View>();

  openView<Id extends keyof Views>(viewId: Id, ...[parameters]: Opening<Id>): void {
    if (!viewId) return;
    const view = this.viewList.get(viewId) ?? this.make(viewId);
    if (!view) return;
    console.log(`打开界面:${viewId}`);
    view.showView(parameters);
  }

  closeView(viewId: string): void {
    this.viewList.get(viewId)?.closeView();
  }

  closeAll(): void {
    for (const view of this.viewList.values()) if (view.isShow()) view.closeView();
  }

  hasViewShow(): boolean {
    return [...this.viewList.values()].some((view) => view.isShow());
  }

  private make(viewId: string): View | null {
    const ViewClass = getClass<View>(viewId) as AnyClass<View> | undefined;
    if (!ViewClass) {
      console.log(`没有该对象类${viewId}`);
      return null;
    }
    const view = new ViewClass();
    this.viewList.set(viewId, view);
    return view;
  }
}

declare module '../../services' {
  interface Services {
    ViewController: typeof ViewController;
  }
}
services.ViewController = ViewController;
