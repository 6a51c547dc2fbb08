/*
 * Draws the More menu as a scrolling list of headed sections, with the app version at the end. The
 * sections come ready-made from useNavigationLinks, and a press hands the whole link to openLink,
 * which logs it and picks between an address and a screen. Log out isn't among the links in that
 * data: it is added after the last link of the section whose id is 'settings', so a change of that
 * id would take the row away.
 */
import { MenuLink, Typography } from '@bwk/kit';
import { createTessalStyles } from '@bwk/style';
import { useNavigation } from '@react-navigation/native';
import { ScrollView, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { GIT_SHA, type PlainNavigation } from '@/config';
import { useNavigationLinks } from '@/navigation';
import { appVersion } from '@/services/device';
import { useCompanyContext } from '@/session';
import { useLogOut } from './useLogOut';
import { useOpenMoreLink } from './useOpenMoreLink';

export function MoreLinks() {
  const navigation = useNavigation<PlainNavigation>();
  // A section is drawn even if its list of links is empty, as only the links themselves are looped
  // over inside it.
  const { moreLinks } = useNavigationLinks();
  // The company can be missing: a summary such as 'Member ID:' then stands with nothing after it,
  // instead of ending in 'undefined'.
  const { company } = useCompanyContext();
  const openLink = useOpenMoreLink(screen => navigation.navigate(screen));
  const logOut = useLogOut();

  return (
    <SafeAreaView edges={['top', 'left', 'right']} style={styles.screen}>
      <ScrollView>
        {moreLinks.map(({ id, title, summary, links }) => (
          <View key={id} style={styles.section}>
            <View style={styles.heading}>
              <Typography use="pageHeader" isBranded>
                {title}
              </Typography>
              {summary && (
                <Typography use="bodySmall">{`${summary} ${company?.tradeId ?? ''}`}</Typography>
              )}
            </View>
            <View role="menu" aria-label={title}>
              {links.map(link => (
                <MenuLink
                  key={link.id}
                  label={link.label}
                  icon={link.iconName}
                  tessalIcon={link.tessalIcon}
                  onPress={() => openLink(link)}
                  testID={link.label}
                />
              ))}
              {id === 'settings' && (
                <MenuLink label="Log out" icon="sign-out" onPress={logOut} testID="Log out" />
              )}
            </View>
          </View>
        ))}
        <Typography use="bodySmall" style={styles.version}>
          {`App Version: ${appVersion} (${GIT_SHA || 'git-hash-not-found'})`}
        </Typography>
      </ScrollView>
    </SafeAreaView>
  );
}

const styles = createTessalStyles(({ palette: { tessal }, spacing }) => ({
  screen: { flex: 1, backgroundColor: tessal.tokenColorPrimaryWhite },
  section: { marginTop: spacing(3) },
  heading: { paddingHorizontal: spacing(3), marginBottom: spacing(1), gap: spacing(0.5) },
  version: { padding: spacing(3) },
}));
