import { StackActions, useNavigation } from '@react-navigation/native';
import { ALBUM_SCREEN } from '@/config';

/** Opens an album in the place of the form's own screen, so that going back skips the form. */
export function useLeaveForAlbum(how: 'replace' | 'popTo') {
  const navigation = useNavigation();

  return (albumId: string) => {
    // The member has gone elsewhere while the write was under way.
    if (!navigation.isFocused()) return;
    if (navigation.getState()?.type === 'stack') {
      navigation.dispatch(StackActions[how](ALBUM_SCREEN, { albumId }));
      return;
    }
    if (navigation.canGoBack()) navigation.goBack();
    navigation.navigate(ALBUM_SCREEN, { albumId });
  };
}
