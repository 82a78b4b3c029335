/** A graph of the maps and the passages between them. */
import { toast } from '../../app/popups/toast';
import { Functions } from '../../state/Functions';
import { GameDataManager } from '../../state/GameDataManager';
import { perLogin } from '../../state/login';
import type { MapLinkRow } from '../../state/rows';

interface Node {
  _value: number;
  _edges: Edge[];
  _parent: Node | null;
}

export interface Edge {
  _from: Node;
  _to: Node;
  /** The passage, with the tile of the first map at which it starts. */
  _value: MapLinkRow['value'];
}

const MESSAGES = ['当前地图不能寻路!', '目标地图不能寻路!', '没有找到从当前地图到目标地图的路径!'];

function reportNoWay(reason: 1 | 2 | 3): Edge[] {
  toast(Functions.getMultilingualString(118, reason, MESSAGES[reason - 1]!));
  return [];
}

export class MapGraphic {
  static readonly getInstance = perLogin(() => new MapGraphic());
  private readonly nodes = new Map<number, Node>();

  private constructor() {
    for (const row of GameDataManager.$mapConfig ?? []) {
      if (!row || row.value.isVar) continue;
      const [from, to] = row.key.split('_').map((id) => this.node(Number.parseInt(id, 10))) as [Node, Node];
      from._edges.push({ _from: from, _to: to, _value: row.value });
    }
  }

  private node(mapId: number): Node {
    let node = this.nodes.get(mapId);
    if (!node) {
      node = { _value: mapId, _edges: [], _parent: null };
      this.nodes.set(mapId, node);
    }
    return node;
  }

  /** Passages that lead from one map to the other. Empty if both maps are the same, or if they are not connected. */
  dijkstra(startMapId: number, endMapId: number): Edge[] {
    if (startMapId === endMapId) return [];
    const [start, end] = [this.nodes.get(startMapId), this.nodes.get(endMapId)];
    if (!start) return reportNoWay(1);
    if (!end) return reportNoWay(2);
    for (const node of this.nodes.values()) node._parent = null;
    // Among equally distant maps, the one that was found first is visited first.
    const distances = new Map([[start, 0]]);
    const passed = new Set<Node>();
    for (;;) {
      let current: Node | undefined;
      for (const [node, distance] of distances) {
        if (!passed.has(node) && (!current || distance < distances.get(current)!)) current = node;
      }
      if (!current) return reportNoWay(3);
      const next = distances.get(current)! + 1;
      for (const { _to: to } of current._edges) {
        if ((distances.get(to) ?? next) >= next) to._parent = current;
        distances.set(to, Math.min(distances.get(to) ?? next, next));
        if (to === end) return routeTo(end, start);
      }
      passed.add(current);
    }
  }
}

function routeTo(end: Node, start: Node): Edge[] {
  const route: Edge[] = [];
  for (let node = end; node !== start; node = node._parent!) {
    route.unshift(node._parent!._edges.find(({ _to }) => _to === node)!);
  }
  return route;
}
