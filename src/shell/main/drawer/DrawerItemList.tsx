/*
 * Renders the side menu of wide windows from the member's routes and the drawer's state. The
 * focused route decides which entries are lit and, until the member picks a section, which
 * sections stand open. Main entries call `navigate` themselves, while links in the sections go
 * through `useOpenMoreLink`, which is given the same function. The new state then flows back in
 * and lights the new entry.
 */
import { MenuAccordion, MenuLink } from '@bwk/kit';
import { createTessalStyles, getTestID } from '@bwk/style';
import type { DrawerContentComponentProps } from '@react-navigation/drawer';
import { CommonActions } from '@react-navigation/native';
import { useState } from 'react';
import { Pressable, View } from 'react-native';
import { BrindlewickLogo } from '@/components';
import { JOBS_SCREEN } from '@/config';
import type { MoreLinksSection } from '@/navigation';
import { useNavigationLinks } from '@/navigation';
import { useLogOut, useOpenMoreLink } from '@/screens/More';
import { useBadges } from '../../tracking/useBadges';
import { Badge } from '../Badge';

/** The menu beside the screens: the main entries, the sections of the More menu and the log-out. */
export function DrawerItemList({
  state,
  navigation,
}: Pick<DrawerContentComponentProps, 'state' | 'navigation'>) {
  const { mainRoutes, moreLinks, globalRoutesKeyedByName } = useNavigationLinks();
  const { getBadgeByScreen } = useBadges();
  // Undefined lets the sections follow the focused screen. An id opens that section and closes the
  // others.
  const [chosenSection, setChosenSection] = useState<string>();
  const logOut = useLogOut();

  const focusedName = state.routes[state.index]?.name ?? '';
  const focusedGroup = globalRoutesKeyedByName[focusedName]?.navGroup;

  // The target makes the drawer's own router handle the action, and `merge` keeps the parameters a
  // screen already has, as none are given here.
  const navigate = (name: string) =>
    navigation.dispatch({
      ...CommonActions.navigate(name, undefined, { merge: true }),
      target: state.key,
    });
  const openLink = useOpenMoreLink(navigate);

  // Screens of one group light each other's entries: with a job's details open, Jobs stays lit.
  // The check for a focused group keeps two screens without one from matching as undefined and
  // undefined.
  const isActive = (name?: string) =>
    !!name &&
    (name === focusedName ||
      (!!focusedGroup && globalRoutesKeyedByName[name]?.navGroup === focusedGroup));

  const isOpen = ({ id, links }: MoreLinksSection) =>
    chosenSection ? chosenSection === id : links.some(link => isActive(link.screenLink));

  return (
    <View role="navigation">
      <Pressable
        role="button"
        aria-label="Brindlewick"
        style={styles.logo}
        onPress={() => navigation.navigate(JOBS_SCREEN)}
      >
        <BrindlewickLogo height={27} style={styles.logoPicture} />
      </Pressable>
      <View role="menu">
        {mainRoutes.map(({ name, iconName, tessalIcon }) => {
          const badge = getBadgeByScreen(name);
          return (
            <View key={name}>
              <MenuLink
                label={name}
                icon={iconName}
                tessalIcon={tessalIcon}
                hasNavigationIcon={false}
                hasBottomBorder={false}
                isActive={isActive(name)}
                onPress={() => {
                  // Drops the choice, so that the sections follow the new screen again. A link
                  // inside a section leaves the choice as it is.
                  setChosenSection(undefined);
                  navigate(name);
                }}
              />
              {badge && <Badge style={styles.badge}>{badge}</Badge>}
            </View>
          );
        })}
      </View>
      {moreLinks.map(section => (
        <MenuAccordion
          key={section.id}
          label={section.title}
          icon={section.iconName}
          isOpen={isOpen(section)}
          onPress={() => setChosenSection(section.id === chosenSection ? undefined : section.id)}
          list={section.links.map(link => ({
            label: link.label,
            isActive: isActive(link.screenLink),
            onPress: () => openLink(link),
          }))}
          testID={getTestID(section.id)}
        />
      ))}
      <View role="menu">
        <MenuLink
          label="Log out"
          icon="sign-out"
          hasNavigationIcon={false}
          hasBottomBorder={false}
          onPress={logOut}
        />
      </View>
    </View>
  );
}

/**
 * The badge's offsets count from the View around each menu entry, not from the icon itself, so
 * they depend on the layout of MenuLink.
 */
const styles = createTessalStyles(() => ({
  logo: { width: 162, height: 27, marginLeft: 28, marginTop: 40, marginBottom: 24 },
  logoPicture: { justifyContent: 'flex-start' },
  badge: { top: 15, left: 38 },
}));
