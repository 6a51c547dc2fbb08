/*
 * Shows the form for a customer's details and hands back what the member changed. The fields show
 * the given customer overlaid with the edits, and the edits live in the sheet's draft. Errors
 * exist twice: one set is worked out afresh on each render, the other holds what the member gets
 * to see and follows behind it. Leaving a field or pressing "Save" copies from the first set to
 * the second. Both buttons end in the same step, which reports the fields and then closes the
 * sheet.
 */
import { Button, InputField, type InputFieldProps, Typography } from '@bwk/kit';
import { createTessalStyles, createTestIds } from '@bwk/style';
import { useState } from 'react';
import type { HomeownerDetails } from '@/schemas';
import { BLANK_CUSTOMER_DETAILS } from '../rules/newQuote';
import {
  validateCustomerDetails,
  validatePhoneNumber,
  validateSimpleEmail,
} from '../rules/validators';
import {
  ADD_CUSTOMER_TITLE,
  ADDRESS_INPUT_LABEL,
  ADDRESS_LINE2_INPUT_LABEL,
  BILLING_ADDRESS_LABEL,
  CITY_LABEL,
  CONTACT_DETAILS_LABEL,
  EMAIL_ADDRESS_LABEL,
  ERROR_LABELS,
  NAME_INPUT_LABEL,
  PHONE_NUMBER_LABEL,
  POSTCODE_LABEL,
  REMOVE_BUTTON_LABEL,
  SAVE_BUTTON_LABEL,
} from '../texts';
import { useSheetDraft } from './EditorSheet';
import { SheetBody } from './FormSheet';
import { SheetHeader } from './SheetHeader';

/**
 * Every field of the customer can be edited here, so the names double as keys for edits and
 * errors.
 */
type Field = keyof HomeownerDetails;
type Errors = Partial<Record<Field, string | false>>;

/**
 * An unchanged phone number or email passes whatever it holds, even when it is empty: given '' and
 * still '', the phone check is skipped. Change one character and the validator decides.
 * addressLine2 has no entry, so it may stay blank.
 */
function errorsOf(customer: HomeownerDetails, given: HomeownerDetails): Errors {
  const { phoneNumber, emailAddress } = customer;
  // A number that came with the lead may be a foreign one.
  const isPhoneValid = phoneNumber === given.phoneNumber || validatePhoneNumber(phoneNumber);
  const isEmailValid = emailAddress === given.emailAddress || validateSimpleEmail(emailAddress);
  return {
    name: customer.name === '' && ERROR_LABELS.MISSING_NAME,
    phoneNumber: !isPhoneValid && ERROR_LABELS.INVALID_PHONE_NUMBER,
    emailAddress: !isEmailValid && ERROR_LABELS.INVALID_EMAIL,
    address: customer.address === '' && ERROR_LABELS.MISSING_ADDRESS,
    city: customer.city === '' && ERROR_LABELS.MISSING_CITY,
    postcode: customer.postcode === '' && ERROR_LABELS.MISSING_POSTCODE,
  };
}

/**
 * A field without an error holds false or is absent, and both count as none.
 */
const hasAny = (errors: Errors) => Object.values(errors).some(Boolean);

interface Props {
  customerAddress: HomeownerDetails;
  /** Gets the changed fields. */
  onAddressEdit: (fields: Partial<HomeownerDetails>) => void;
  onBottomSheetClose: () => void;
}

const testIds = createTestIds('customer-bottom-sheet', {
  CLOSE_BUTTON: 'close-button',
  SAVE_BUTTON: 'save-button',
  REMOVE_BUTTON: 'remove-button',
});

export function AddCustomerAddressBottomSheetContent({
  customerAddress,
  onAddressEdit,
  onBottomSheetClose,
}: Props) {
  // Holds only the fields that were typed in. Typing "Leeds" as the city of an untouched form
  // gives { city: 'Leeds' }, and "Save" reports just that.
  const [edits, setEdits] = useSheetDraft<Partial<HomeownerDetails>>({});
  const customer = { ...customerAddress, ...edits };
  // Starts empty, so a new form doesn't greet the member with errors for fields not yet reached.
  const [shownErrors, setShownErrors] = useState<Errors>({});
  // Compares against customerAddress, not against the last edit, so typing the original number
  // back makes it valid again.
  const errors = errorsOf(customer, customerAddress);

  const field = (name: Field, label: string): InputFieldProps => ({
    label,
    placeholder: label,
    value: customer[name],
    error: shownErrors[name] || undefined,
    autoCapitalize: 'words',
    // Typing hides the field's error until the next blur. Both updates build on the previous
    // state, so the other fields keep their edits and errors.
    onChangeText(text) {
      setEdits(before => ({ ...before, [name]: text }));
      setShownErrors(before => ({ ...before, [name]: false }));
    },
    // Takes the error from the latest render, which already includes the typed text.
    onBlur: () => setShownErrors(before => ({ ...before, [name]: errors[name] })),
  });

  // "Save" passes the edits, and only without errors. "Remove" passes the blank customer with no
  // check at all, since blank required fields would fail it.
  const finish = (fields: Partial<HomeownerDetails>) => {
    onAddressEdit(fields);
    onBottomSheetClose();
  };

  // On a phone "Save" takes no focus, so nothing has checked the last field yet.
  const save = () => (hasAny(errors) ? setShownErrors(errors) : finish(edits));

  // Props written after a field's spread win over it: the email drops the capitalised words that
  // the other fields get.
  return (
    <>
      <SheetHeader
        title={ADD_CUSTOMER_TITLE}
        onClose={onBottomSheetClose}
        closeTestID={testIds.CLOSE_BUTTON}
      />
      <SheetBody contentContainerStyle={styles.fields} testID={testIds.ROOT}>
        <InputField {...field('name', NAME_INPUT_LABEL)} />
        <Typography use="bodySMSemiBold" style={styles.heading}>
          {CONTACT_DETAILS_LABEL}
        </Typography>
        <InputField {...field('phoneNumber', PHONE_NUMBER_LABEL)} keyboardType="phone-pad" />
        <InputField
          {...field('emailAddress', EMAIL_ADDRESS_LABEL)}
          keyboardType="email-address"
          autoCapitalize="none"
        />
        <Typography use="bodySMSemiBold" style={styles.heading}>
          {BILLING_ADDRESS_LABEL}
        </Typography>
        <InputField {...field('address', ADDRESS_INPUT_LABEL)} />
        <InputField {...field('addressLine2', ADDRESS_LINE2_INPUT_LABEL)} />
        <InputField {...field('city', CITY_LABEL)} />
        <InputField
          {...field('postcode', POSTCODE_LABEL)}
          autoCapitalize="characters"
          style={styles.lastField}
        />
        <Button
          block
          variant="secondary"
          label={SAVE_BUTTON_LABEL}
          isDisabled={!validateCustomerDetails(customer) || hasAny(shownErrors)}
          onPress={save}
          testID={testIds.SAVE_BUTTON}
        />
        <Button
          block
          variant="outline"
          label={REMOVE_BUTTON_LABEL}
          onPress={() => finish(BLANK_CUSTOMER_DETAILS)}
          testID={testIds.REMOVE_BUTTON}
        />
      </SheetBody>
    </>
  );
}

const styles = createTessalStyles(({ palette, spacing }) => ({
  fields: { gap: spacing(1.25), paddingTop: spacing(1), paddingHorizontal: spacing(3) },
  heading: { marginTop: spacing(0.5), color: palette.tessal.tokenColorNavyBlue },
  lastField: { marginBottom: spacing(1) },
}));
