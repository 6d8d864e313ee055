import type { RgbColor } from '../model/colours';

/** What a stepper or slider allows. */
export interface ValueRange {
  min: number;
  max: number;
  step: number;
}

export interface PictureSettings {
  backgroundColor: string;
  /** Millimetres around the drawing. */
  margin: number;
  /** When given, the width follows from the drawing's proportions; else `pxPerMm` counts. */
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

/** Lengths are millimetres. */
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
  /** Address with `{name}` placeholders that validates a planogram; empty: saving it as validated is enough. */
  backend: { validateUrl: string };
  /** Address, with `{lng-code}`, of texts that complete the built-in ones; empty: none. */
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

/** The one configuration, read directly; the start of a session merges the server's file into this very object. */
export const appConfig: EditorConfig = {
  panel: {
    shelves: { count: { min: 1, max: 15, step: 1 }, spacing: { min: 50, max: 1000, step: 10 } },
    // No length goes down to 0: the steppers stand still at 0.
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
  // A gondola of two metres is some 500 pixels high on a tablet: 50 mm are 13 pixels there.
  furniture: { labelHeight: 150, labelFontSize: 100 },
  mass: { labelHeight: 50, selectBoxPadding: 10, invalidCrossMarginPct: 10 },
  catalog: { defaultPrdcgUid: 1 },
  // A number field left blank comes back from many servers as 0; no family has that code.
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
