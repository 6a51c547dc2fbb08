import { Typography } from '@bwk/kit';
import { createTessalStyles, createTestIds, useDesktopMediaQuery } from '@bwk/style';
import { useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { ErrorScreen, JobsNavigationLabel, TopTabNavigation, TopTabsScreen } from '@/components';
import { ALL_JOBS, ERROR_MESSAGE_SESSION, JOBS_SCREEN } from '@/config';
import { useUserContext } from '@/session';
import { useFeatureFlag } from '@/state';
import { getJobsTabs } from './jobsTabs';

export function Jobs() {
  const { user } = useUserContext();
  const { width } = useWindowDimensions();
  const isDesktop = useDesktopMediaQuery();
  const { top, left, right } = useSafeAreaInsets();
  const hasCallsAndSms = useFeatureFlag('enable_jobs_call_sms');

  if (!user?.idServerAuthToken) {
    return (
      <ErrorScreen
        title={ERROR_MESSAGE_SESSION}
        style={styles.screen}
        testID={testIds.ERROR_SCREEN}
      />
    );
  }

  return (
    <View
      style={[styles.screen, { paddingTop: top, paddingLeft: left, paddingRight: right }]}
      testID={testIds.ROOT}
    >
      <Typography use="header" style={styles.header}>
        Jobs
      </Typography>
      <TopTabNavigation
        initialRouteName={ALL_JOBS}
        initialLayout={{ width }}
        screenOptions={{
          lazy: false,
          tabBarScrollEnabled: true,
          tabBarStyle: styles.tabBar,
          tabBarContentContainerStyle: styles.tabs,
          tabBarItemStyle: isDesktop ? styles.desktopTab : styles.tab,
          tabBarIndicatorStyle: styles.indicator,
        }}
      >
        {getJobsTabs(hasCallsAndSms).map(({ name, label, Content }) => (
          <TopTabsScreen
            key={name}
            name={name}
            component={Content}
            options={{
              // The title of the browser's tab.
              title: JOBS_SCREEN,
              tabBarAccessibilityLabel: label,
              tabBarLabel: ({ focused }) => (
                <JobsNavigationLabel focused={focused} primaryLabel={label} />
              ),
            }}
          />
        ))}
      </TopTabNavigation>
    </View>
  );
}

const testIds = createTestIds('jobs', { ERROR_SCREEN: 'error-screen' });

const styles = createTessalStyles(({ palette: { tessal }, spacing }) => ({
  screen: { flex: 1, backgroundColor: tessal.tokenColorPrimaryWhite },
  header: { marginHorizontal: spacing(3), marginTop: spacing(2), marginBottom: spacing(1) },
  tabBar: { backgroundColor: tessal.tokenColorPrimaryWhite },
  tabs: { paddingHorizontal: spacing(1) },
  tab: { width: 'auto', minWidth: 90 },
  desktopTab: { width: 120 },
  indicator: { backgroundColor: tessal.tokenColorPrimaryBlue },
}));
