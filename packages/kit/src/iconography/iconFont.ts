/** The font to register as "Icons" before anything is drawn. */
export const iconFont: number = require('../assets/icons-app.ttf');
