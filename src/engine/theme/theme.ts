/** Colours, fonts and sizes of all screens. */
import type { Hex } from './mix';

export const theme = {
  color: {
    paper: '#f1e6cc',
    paperDeep: '#e3d2ab',
    paperLine: '#c8b184',
    ink: '#2a1c14',
    inkSoft: '#5b4636',
    lacquer: '#3a1e17',
    lacquerLight: '#5e3427',
    gold: '#c79f48',
    goldLight: '#f0d88f',
    seal: '#a9322a',
    jade: '#3f7d5b',
    /** Increased values on dark backgrounds. */
    jadeLight: '#98b294',
    /** Decreased values and what is missing, on dark backgrounds. */
    sealLight: '#ff9a85',
    night: '#24394a',
    mist: '#cfd8d3',
  },
  /** Frame colours of the qualities 0 to 6. */
  quality: ['#8f8a80', '#4e9749', '#3b74bd', '#8650bb', '#d77f2a', '#e2b73d', '#c5372f'] as readonly Hex[],
  camp: { 魏: '#3c5f93', 蜀: '#3d8155', 吴: '#b04a34', 群: '#7a5c94' },
  font: {
    /** Font of texts that name none. */
    text: 'KaiTi',
    /** The same font with thicker strokes, for names, buttons and important numbers. */
    strong: 'cukai',
    title: 'LiSu',
  },
  size: { title: 64, text: 30, caption: 24, button: 34, smallButton: 28 },
  /** Usual distance between two controls. */
  step: 12,
};
