/** How a mail or a news item looks, while it is written as when it is read. The sender's own styles come after it. */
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

/** The height of a line has no unit, so that it grows with the text. */
export const BODY_TEXT = `
  font: 16px / 1.4 "Montserrat Variable", Montserrat, sans-serif;
  color: #333;
  overflow-wrap: break-word;
`;
