/** The options by which the text editor of a mail differs from that of a news item. */
export interface ToolbarOptions {
  /** Makes a button look pressed while its format holds at the cursor. */
  showsPressed: boolean;
  /** The font sizes to choose from, in pixels. */
  fontSizes: readonly number[];
  fontFamilies: readonly { label: string; value: string }[];
  /** Lets the user choose the placeholder of size or font, which removes it. They are French in every language then. */
  canUnsetFont: boolean;
  showsColorHint: boolean;
  /** The least height of the writing area, in pixels. */
  minHeight: number;
}

export const MAIL_OPTIONS: ToolbarOptions = {
  showsPressed: true,
  fontSizes: [8, 10, 12, 14, 18, 24, 36],
  fontFamilies: ['Arial', 'Times New Roman', 'Courier New'].map((value) => ({ label: value, value })),
  canUnsetFont: false,
  showsColorHint: true,
  minHeight: 180,
};

export const NEWS_OPTIONS: ToolbarOptions = {
  showsPressed: false,
  fontSizes: [12, 14, 16, 18, 24],
  fontFamilies: [
    { label: 'Arial', value: 'Arial' },
    { label: 'Times', value: 'Times New Roman' },
    { label: 'Courier', value: 'Courier New' },
  ],
  canUnsetFont: true,
  showsColorHint: false,
  minHeight: 200,
};
