import { TextStyle } from 'pixi.js';
import { lineHeightOf, type TextLook } from './TextLook';

/** Behind every font, for characters that it lacks and while it is not there. */
const fallbacks = ['KaiTi', 'STKaiti', 'Noto Sans CJK SC', 'Microsoft YaHei', 'sans-serif'];

export function fontFamilies(font: string): string[] {
  return [font, ...fallbacks];
}

const styles = new Map<string, TextStyle>();

/**
 * The renderer's style of a look in one colour. Texts of one look share it, because every change of
 * a style draws its texts anew; it is never changed.
 */
export function textStyle(look: TextLook, color: string): TextStyle {
  const { font, fontSize, bold, stroke, strokeColor, align, leading, letterSpacing } = look;
  const outline = stroke > 0 ? `${stroke}${strokeColor}` : '';
  const key = `${font}|${fontSize}|${bold}|${color}|${outline}|${align}|${leading}|${letterSpacing}`;
  let style = styles.get(key);
  if (!style) {
    style = new TextStyle({
      fontFamily: fontFamilies(font),
      fontSize,
      fontWeight: bold ? 'bold' : 'normal',
      fill: color,
      stroke: stroke > 0 ? { color: strokeColor, width: stroke, join: 'round' } : undefined,
      align,
      leading,
      letterSpacing,
      lineHeight: lineHeightOf(fontSize),
      // Keeps the ends of outlined strokes inside the text's picture, and the last line, which the
      // renderer draws half of the leading too low.
      padding: Math.ceil(stroke / 2) + 1 + Math.ceil(Math.max(leading, 0) / 2),
    });
    styles.set(key, style);
  }
  return style;
}

/** Draws every living text anew, because a font has come. */
export function redrawTexts(): void {
  for (const style of styles.values()) style.update();
}
