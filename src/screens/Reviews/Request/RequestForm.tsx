import { Button, EmailInput, PhoneInput, TextArea } from '@bwk/kit';
import { createTessalStyles, createTestIds } from '@bwk/style';
import { useAtom } from 'jotai';
import { useState } from 'react';
import { useWindowDimensions, View } from 'react-native';
import { Loader, useSingleAction, useUnsavedWork } from '@/components';
import { validatePhoneNumber } from '@/screens/Quotes';
import { memberAtom } from '@/services/sessionEnd';
import { EVENT_TYPE } from '@/services/telemetry';
import type { ReviewRequestInput } from '../rules/requests';
import { reportOutcome } from './reportOutcome';
import { Section } from './Section';

const REQUEST_REVIEW_HEADER_COPY = 'Request A Review';
const REQUEST_REVIEW_SUBHEADER_COPY =
  "We'll ask for a review on your behalf, simply enter your customer's details";

const TEST_IDS = createTestIds('request-form', {
  FULL_NAME: 'full-name',
  EMAIL: 'email',
  PHONE: 'phone',
  SEND: 'send',
});

const named = (label: string) => ({ label, placeholder: label, hideLabel: true });

const NOBODY = { name: '', email: '', phone: '' };

/** Kept here because the first review puts tabs in the place of the screen around the form. */
const customerAtom = memberAtom(NOBODY);

interface RequestFormProps {
  sendReviewRequest: (input: ReviewRequestInput) => Promise<void>;
  isWide?: boolean;
}

/** Asks any customer, by name and one way to reach them. */
export function RequestForm({ sendReviewRequest, isWide }: RequestFormProps) {
  const { height } = useWindowDimensions();
  const [customer, setCustomer] = useAtom(customerAtom);
  const { name, email, phone } = customer;
  const change = (details: Partial<typeof NOBODY>) =>
    setCustomer(current => ({ ...current, ...details }));
  const [isEmailValid, setIsEmailValid] = useState(true);
  const [isPhoneValid, setIsPhoneValid] = useState(true);
  // The atom outlives the screen, but not a reload; and a changed flag could close the form in mid-word.
  useUnsavedWork(Object.values(customer).some(Boolean));
  const isReachable = (email !== '' && isEmailValid) || (phone !== '' && isPhoneValid);

  const [send, isSending] = useSingleAction(async () => {
    const wasSent = await reportOutcome(sendReviewRequest(customer), {
      event: EVENT_TYPE.REVIEWS_REQUEST_SENT,
      success: 'The request has been sent successfully',
      failure: 'Unable to send a request, please try again',
    });
    // Clear the form only if it still holds the customer that was sent.
    if (wasSent) setCustomer(current => (current === customer ? NOBODY : current));
  });

  if (isSending) {
    return (
      <View style={{ height: height - 280 }} testID={TEST_IDS.ROOT}>
        <Loader />
      </View>
    );
  }

  return (
    <Section
      title={REQUEST_REVIEW_HEADER_COPY}
      description={REQUEST_REVIEW_SUBHEADER_COPY}
      isWide={isWide}
      testID={TEST_IDS.ROOT}
    >
      <View style={styles.fields}>
        <TextArea
          {...named('Full name')}
          value={name}
          onChangeText={text => change({ name: text })}
          testID={TEST_IDS.FULL_NAME}
        />
        <EmailInput
          {...named('Email address')}
          value={email}
          onChange={text => change({ email: text })}
          onValidate={setIsEmailValid}
          validateOnBlur={false}
          testID={TEST_IDS.EMAIL}
        />
        <PhoneInput
          {...named('Phone number')}
          value={phone}
          onChange={text => change({ phone: text })}
          validate={validatePhoneNumber}
          onValidate={setIsPhoneValid}
          validateOnBlur={false}
          testID={TEST_IDS.PHONE}
        />
        <Button
          label="Send"
          block
          isDisabled={name === '' || !isReachable}
          onPress={() => send()}
          testID={TEST_IDS.SEND}
        />
      </View>
    </Section>
  );
}

const styles = createTessalStyles(({ spacing }) => ({ fields: { gap: spacing(1.5) } }));
