/**
 * Opens the newer screens by their ids: one object for each id, made at its first opening and kept for the whole run.
 */
import { type AnyClass, getClass } from '../../engine/base/registry';
import { services, type Views } from '../../services';
import { lasting } from '../../state/login';

/** The part of a view that the registry uses. */
export interface View {
  showView(parameters?: unknown): void;
  closeView(): void;
  isShow(): boolean;
}

/** Arguments that follow the id when a screen is opened: none for screens without data. */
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
    const Known = getClass<View>(viewId) as AnyClass<View> | undefined;
    if (!Known) {
      console.log(`没有该对象类${viewId}`);
      return null;
    }
    const view = new Known();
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
