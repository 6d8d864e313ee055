/** What differs between the tool bar of a mail and that of a news item. */
export interface ToolbarOptions {
  /** A button looks pressed while its format holds at the cursor. */
  showsPressed: boolean;
  /** In pixels. */
  fontSizes: readonly number[];
  fontFamilies: readonly { label: string; value: string }[];
  /** The placeholders of size and font can be chosen, to take either away. They are French in every language then. */
  canUnsetFont: boolean;
  showsColorHint: boolean;
  /** Of the writing area, in pixels. */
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
