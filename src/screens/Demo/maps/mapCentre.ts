export const mapCentre = { longitude: -1.1743, latitude: 52.35546 };
