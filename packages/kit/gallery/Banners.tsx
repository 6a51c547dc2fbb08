import { Button, GlobalBannerDisplay, type GlobalBannerProps } from '@bwk/kit';
import { useState } from 'react';
import { Sample } from './Sample';

const banners = [
  {
    id: 'photos',
    badge: 'Important',
    primaryLabel:
      "You're missing **photos**. Upload examples of your best work to impress potential customers.",
    buttonText: 'Add photos',
  },
  {
    id: 'insurance',
    primaryLabel: 'Your **insurance** has expired.',
    desktopLabel: 'Your **public liability insurance** has expired, so your profile is hidden.',
    secondaryLabel: 'It takes two minutes.',
    buttonText: 'Upload certificate',
  },
];

/** The banner lies over the top of the gallery. */
export function Banners() {
  const [shown, setShown] = useState<(GlobalBannerProps & { id: string })[]>([]);

  const dismiss = () => setShown(([, ...others]) => others);
  const show = () =>
    setShown(banners.map(banner => ({ ...banner, onPress: dismiss, onDismiss: dismiss })));

  return (
    <>
      <Sample title="GlobalBannerDisplay">
        <Button label="Show two banners" onPress={show} />
      </Sample>
      <GlobalBannerDisplay banners={shown} />
    </>
  );
}
