/**
 * Runs the hooks of nodes and their scripts: when they are added to the stage, in every frame, when they are removed.
 */

import { guarded } from '../host/report';
import { eachFrame } from '../time/frames';
import { ComponentScript } from './ComponentScript';
import type { DisplayNode } from './DisplayNode';

/** Nodes on the stage whose `onUpdate` runs in every frame. */
const updating = new Set<DisplayNode>();
/** Nodes whose `onStart` has not run yet, and scripts that were added to a node later than that. */
const starting = new Set<DisplayNode | ComponentScript>();

export function enter(node: DisplayNode): void {
  node.staged = true;
  for (const child of [...node.children]) if (!child.staged) enter(child);
  if (!node.staged) return;
  guarded(() => node.runHook('onEnable'));
  // A hook may have removed the node again.
  if (!node.staged) return;
  starting.add(node);
  if (node.wantsUpdates) updating.add(node);
}

export function leaveStage(node: DisplayNode): void {
  node.staged = false;
  starting.delete(node);
  updating.delete(node);
  for (const child of [...node.children]) if (child.staged) leaveStage(child);
  guarded(() => node.runHook('onDisable'));
}

/** Starts a script that was added to a node on the stage. */
export function startScript(script: ComponentScript): void {
  script.onEnable();
  if (!starting.has(script.owner)) starting.add(script);
  updating.add(script.owner);
}

eachFrame('update', () => {
  for (const entry of [...starting]) {
    if (!starting.delete(entry)) continue;
    if (!(entry instanceof ComponentScript)) guarded(() => entry.runHook('onStart'));
    // If the node of a script has not started yet, the script starts with it.
    else if (entry.owner.staged && !starting.has(entry.owner)) guarded(() => entry.onStart());
  }
  for (const node of [...updating]) if (updating.has(node)) guarded(() => node.runHook('onUpdate'));
});
