/** The styles of a mail or news item, in the editor and for its readers. The sender's own styles come later and win. */
export const BODY_LOOK = `
  p, ul, ol { margin: 0 0 0.5em; }
  p:empty::before { content: '\\00a0'; }
  li > p { margin: 0; }
  h1, h2 { margin: 0.4em 0; line-height: 1.25; }
  h1 { font-size: 1.75em; }
  h2 { font-size: 1.35em; }
  img, video, svg { max-width: 100% !important; }
  img { height: auto; object-fit: contain; }
  pre { white-space: pre-wrap; }
  a { color: #0c66e4; }
`;

/** The font of a mail or news item. The line height has no unit, so that it grows with the font size. */
export const BODY_TEXT = `
  font: 16px / 1.4 "Montserrat Variable", Montserrat, sans-serif;
  color: #333;
  overflow-wrap: break-word;
`;
