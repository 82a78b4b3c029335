/** Opens a scene by its file name and attaches its scripts. */
import { type AnyClass, getClass } from '../../engine/base/registry';
import type { ComponentScript } from '../../engine/display/ComponentScript';
import type { DisplayNode } from '../../engine/display/DisplayNode';
import { root } from '../../engine/display/stage';

const scenes = new Map<string, { layout: string; scripts: readonly string[] }>();

/** `layout` and `scripts` are names in the class registry. */
export function registerScene(file: string, layout: string, ...scripts: readonly string[]): void {
  scenes.set(file, { layout, scripts });
}

export function openScene(file: string): DisplayNode | null {
  const entry = scenes.get(file);
  const SceneLayout = entry && getClass<DisplayNode>(entry.layout);
  if (!SceneLayout) {
    console.warn(`There is no scene ${file}`);
    return null;
  }
  const scene = new SceneLayout();
  for (const name of entry.scripts) {
    const Script = getClass<ComponentScript>(name) as AnyClass<ComponentScript> | undefined;
    if (Script) scene.addComponent(Script);
  }
  return root.addChild(scene);
}
