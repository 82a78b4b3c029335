/** Everything that screens are built from, in the style of the game. */

export { mix } from '../theme/mix';
export type { GlyphName, PartName } from '../theme/parts';
export { theme } from '../theme/theme';
export { glyph, loadTheme, part } from '../widgets/pictures';
export * from './buttons';
export * from './fields';
export * from './items';
export * from './lists';
export * from './sheets';
export * from './Tabs';
export * from './texts';
