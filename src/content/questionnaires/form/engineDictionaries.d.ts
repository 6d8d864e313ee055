// The engine's dictionaries come without types.
declare module 'survey-core/i18n/*';
