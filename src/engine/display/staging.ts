/** Tells nodes and their scripts when they come onto the stage, when a frame passes there, and when they leave it. */
import { ComponentScript } from '../component/ComponentScript';
import { guarded } from '../host/report';
import { eachFrame } from '../time/frames';
import type { DisplayNode } from './DisplayNode';

/** Nodes on the stage that want a call in every frame. */
const updating = new Set<DisplayNode>();
/** Nodes that wait for their first frame, and scripts that were added to one which has had it. */
const starting = new Set<DisplayNode | ComponentScript>();

export function enter(node: DisplayNode): void {
  node.staged = true;
  for (const child of [...node.children]) if (!child.staged) enter(child);
  if (!node.staged) return;
  guarded(() => node.runHook('onEnable'));
  // It may have taken itself off again.
  if (!node.staged) return;
  starting.add(node);
  if (node.wantsUpdates) updating.add(node);
}

export function leave(node: DisplayNode): void {
  node.staged = false;
  starting.delete(node);
  updating.delete(node);
  for (const child of [...node.children]) if (child.staged) leave(child);
  guarded(() => node.runHook('onDisable'));
}

/** Starts a script that was added to a node on the stage. */
export function enterLater(script: ComponentScript): void {
  script.onEnable();
  if (!starting.has(script.owner)) starting.add(script);
  updating.add(script.owner);
}

eachFrame('update', () => {
  for (const one of [...starting]) {
    if (!starting.delete(one)) continue;
    if (!(one instanceof ComponentScript)) guarded(() => one.runHook('onStart'));
    // A script whose node is still to come starts with it.
    else if (one.owner.staged && !starting.has(one.owner)) guarded(() => one.onStart());
  }
  for (const node of [...updating]) if (updating.has(node)) guarded(() => node.runHook('onUpdate'));
});
