/** What most screens need from the engine. The rest is imported from its own file. */
export { Clip } from './component/Clip';
export { Component, ComponentButton, componentSettings } from './component/Component';
export { type Controller, setOn, shownOn } from './component/Controller';
export { ItemPool } from './component/ItemPool';
export { Pooler } from './component/PoolManager';
export {
  createObject,
  createObjectFromUrl,
  definePackage,
  loadPackage,
  setExtension,
} from './component/packages';
export type { Transition } from './component/Transition';
export { viewRoot } from './component/viewRoot';
export * from './controls/index';
export { DisplayNode, findDeep, type HitArea, type Placing } from './display/DisplayNode';
export type { Point, Rect } from './display/NodePlace';
export { root, stage } from './display/stage';
export type { PressEvent } from './input/PressEvent';
export { pointer } from './input/pointer';
export { area, column, grid, grow, row, space, stretch } from './layout/flow';
export { Layout } from './layout/Layout';
export { loader } from './loader/loader';
export { Skeleton } from './skeleton/Skeleton';
export { loadSkeleton, type SkeletonTemplate } from './skeleton/SkeletonTemplate';
export { RichText } from './text/RichText';
export { Text } from './text/Text';
export { ease, stopTween, stopTweens, tween } from './time/tween';
export { Box, Graph, Panel } from './widgets/Box';
export { Button } from './widgets/Button';
export { CheckBox } from './widgets/CheckBox';
export { ComboBox } from './widgets/ComboBox';
export { Image } from './widgets/Image';
export { List } from './widgets/List';
export { ProgressBar } from './widgets/ProgressBar';
export { ScrollPane } from './widgets/ScrollPane';
export { Slider } from './widgets/Slider';
export { TextInput } from './widgets/TextInput';
