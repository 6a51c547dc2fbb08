import { Button, Icon, TextLink, Typography } from '@bwk/kit';
import { createTessalStyles, createTestIds, tessal } from '@bwk/style';
import { useNavigation } from '@react-navigation/native';
import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { ContactType, ContentSheet, formatPhoneNumber, handlePhoneContact } from '@/components';
import { INSIGHTS_SCREEN, IS_WEB, TEL_AVAILABILITY_NUMBER } from '@/config';

const testIds = createTestIds('availability-bottom-sheet-content', {
  CONTACT_US_BUTTON: 'contact-us-button',
});

const call = () => handlePhoneContact(ContactType.call, TEL_AVAILABILITY_NUMBER);

/** Covers the page while the directory hides the business, which only a call can change. */
export function LockedSheet({ isVisible }: { isVisible: boolean }) {
  const navigation = useNavigation();
  const { bottom } = useSafeAreaInsets();

  function goBack() {
    if (navigation.canGoBack()) navigation.goBack();
    else navigation.navigate(INSIGHTS_SCREEN);
  }

  return (
    <ContentSheet
      visible={isVisible}
      style={{ paddingBottom: bottom }}
      sheetProps={{ enablePanDownToClose: false, handleComponent: null }}
    >
      <View style={styles.content} testID={testIds.ROOT}>
        <Icon name="info-fill" size={50} color={tessal.tokenColorSystemOrange} />
        <Typography use="subHeader" isCentred>
          You're hidden from search
        </Typography>
        <Typography isCentred>
          If you would like to discuss your account status please get in touch
          {IS_WEB ? ' by calling us on' : '.'}
        </Typography>
        {IS_WEB ? (
          <TextLink label={formatPhoneNumber(TEL_AVAILABILITY_NUMBER) ?? ''} onPress={call} />
        ) : (
          <Button
            label="Contact us"
            variant="secondary"
            block
            onPress={call}
            testID={testIds.CONTACT_US_BUTTON}
          />
        )}
        <Button label="Go back" variant="muted" block onPress={goBack} />
      </View>
    </ContentSheet>
  );
}

const styles = createTessalStyles(({ spacing }) => ({
  content: { alignItems: 'center', gap: spacing(2), padding: spacing(3) },
}));
