import type { RgbColor } from '../model/colours';

/** The values that a stepper or slider allows. */
export interface ValueRange {
  min: number;
  max: number;
  step: number;
}

export interface PictureSettings {
  backgroundColor: string;
  /** Millimetres around the drawing. */
  margin: number;
  /** The picture's height in pixels; the width follows from the drawing's proportions. Without it `pxPerMm` counts. */
  pxHeight?: number;
  pxPerMm: number;
  mimeType: string;
  quality: number;
}

interface StatusEntry {
  Value: number;
  Text: string;
  BackgroundColor: string;
  Color: string;
}

/** The settings of the editor. Lengths are in millimetres. */
interface EditorConfig {
  panel: {
    shelves: { count: ValueRange; spacing: ValueRange };
    sizes: { height: ValueRange; baseHeight: ValueRange; width: ValueRange; depth: ValueRange };
    create: { count: ValueRange };
  };
  header: { showPlanoType: boolean };
  planogram: {
    status: { editable: number[]; validated: number[]; creation: number; validation: number };
    backgroundColor: RgbColor;
    merchZoneColor: RgbColor;
    defaultMassColor: RgbColor;
    furnituresSpacing: number;
    margin: number;
    minimapMargin: number;
    useValidationControl: boolean;
    validationDeleteInvalidMass: boolean;
    export: { image: PictureSettings };
    thumbnail: { image: PictureSettings };
  };
  /** The band under each gondola, with its number. */
  furniture: { labelHeight: number; labelFontSize: number };
  /** `labelHeight`: type size of a mass's name. */
  mass: { labelHeight: number; selectBoxPadding: number; invalidCrossMarginPct: number };
  catalog: { defaultPrdcgUid: number };
  /** The family type that marks a mixed gondola in the exchange format. */
  library: { familyTypeIdMixte: string | number };
  /**
   * The address that validates a planogram, with `{name}` placeholders. Empty when saving it as validated is enough.
   */
  backend: { validateUrl: string };
  /** The address, with `{lng-code}`, of texts that complete the built-in ones; empty when there are none. */
  xliffSpeUrl: string;
  enum: { PlanogramStatus: StatusEntry[] };
}

const picture = { backgroundColor: 'white', margin: 100, pxPerMm: 1, mimeType: 'image/jpeg', quality: 0.95 };

const status = (Value: number, Text: string, BackgroundColor: string): StatusEntry => ({
  Value,
  Text,
  BackgroundColor,
  Color: 'white',
});

/** The settings in use, which all code reads here. The start of a session merges the server's file into this object. */
export const appConfig: EditorConfig = {
  panel: {
    shelves: { count: { min: 1, max: 15, step: 1 }, spacing: { min: 50, max: 1000, step: 10 } },
    sizes: {
      height: { min: 600, max: 3000, step: 10 },
      baseHeight: { min: 10, max: 500, step: 10 },
      width: { min: 200, max: 4000, step: 10 },
      depth: { min: 100, max: 1500, step: 10 },
    },
    create: { count: { min: 1, max: 20, step: 1 } },
  },
  header: { showPlanoType: true },
  planogram: {
    status: { editable: [0], validated: [2], creation: 0, validation: 2 },
    backgroundColor: { red: 250, green: 251, blue: 253 },
    merchZoneColor: { red: 242, green: 242, blue: 242 },
    defaultMassColor: { red: 0, green: 0, blue: 0 },
    furnituresSpacing: 150,
    margin: 100,
    minimapMargin: 10,
    useValidationControl: true,
    validationDeleteInvalidMass: true,
    export: { image: { ...picture } },
    thumbnail: { image: { ...picture, pxHeight: 75 } },
  },
  // Type sizes for a tablet, where a gondola of two metres is some 500 pixels high: 50 mm are 13 pixels.
  furniture: { labelHeight: 150, labelFontSize: 100 },
  mass: { labelHeight: 50, selectBoxPadding: 10, invalidCrossMarginPct: 10 },
  catalog: { defaultPrdcgUid: 1 },
  // Mixed gondolas have the type 0, because many servers return a blank number field as 0; no family has that code.
  library: { familyTypeIdMixte: '0' },
  backend: { validateUrl: '' },
  xliffSpeUrl: '',
  enum: {
    PlanogramStatus: [
      status(0, 'Brouillon', 'var(--StatusBeforeDark)'),
      status(1, 'Historisé', 'var(--StatusEndDark)'),
      status(2, 'Validé', 'var(--OTOk)'),
      status(100, 'Brouillon avec erreurs', 'var(--StatusNokDark)'),
      status(101, 'Historisé avec erreurs', 'var(--StatusNokDark)'),
      status(102, 'Validé avec erreurs', 'var(--StatusNokDark)'),
    ],
  },
};
