import { createTessalStyles } from '@bwk/style';

/** What the campaign screens are laid out with. */
export const layout = createTessalStyles(({ palette: { tessal }, spacing }) => {
  const centred = { width: '100%', maxWidth: 800, alignSelf: 'center' } as const;
  return {
    page: { flex: 1, backgroundColor: tessal.tokenColorPrimaryWhite },
    centred,
    column: { ...centred, paddingHorizontal: spacing(3) },
    row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
    black: { color: tessal.tokenColorBlack },
    blueGrey: { color: tessal.tokenColorBlueGrey },
    linkBlue: { color: tessal.tokenColorSystemLinkBlue },
  };
});
