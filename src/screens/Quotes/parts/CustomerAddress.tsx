/*
 * Shows the customer as one pressable row and, where editing is allowed, opens the sheet with the
 * customer form. The outer component owns whether the sheet is open and whether it has been closed
 * before. The row only draws: it picks between the full details and a prompt, and shows an error
 * once the member has left the sheet with the address still incomplete.
 */
import { Typography } from '@bwk/kit';
import { createTessalStyles } from '@bwk/style';
import { useState } from 'react';
import { Keyboard, View } from 'react-native';
import { IconInput } from '@/components';
import type { HomeownerDetails } from '@/schemas';
import {
  ADD_BILLING_ADDRESS_LABEL,
  ADD_CUSTOMER_LABEL,
  CUSTOMER_ADDRESS_SECTION_HEADER,
  CUSTOMER_DETAILS_ACCESSABILITY_LABEL,
  ERROR_LABELS,
} from '../texts';
import { AddCustomerAddressBottomSheetContent } from './AddCustomerAddressBottomSheetContent';
import { FormSheet } from './FormSheet';
import { Section } from './Section';

interface CustomerProps {
  customerAddress: HomeownerDetails;
  /**
   * Decided by the caller. It switches the row between details and prompt, and it alone clears the
   * error.
   */
  hasFullAddress: boolean;
}

interface CustomerAddressProps extends CustomerProps {
  /** Gets the changed fields. Without it the customer is only shown. */
  onAddressEdit?: (fields: Partial<HomeownerDetails>) => void;
}

/** Whom the document is for, and the sheet in which the member enters them. */
export function CustomerAddress({ onAddressEdit, ...customer }: CustomerAddressProps) {
  // hasClosed holds back the error until the member has had a chance to fill in the form.
  const [sheet, setSheet] = useState({ isOpen: false, hasClosed: false });

  // Comes after useState, because hooks must run in the same order on each render.
  if (!onAddressEdit) return <CustomerAddressField {...customer} />;

  // Puts the keyboard away first, as another field of the page may still have the focus. The
  // spread keeps hasClosed, so an error stays while the sheet is open again.
  const open = () => {
    Keyboard.dismiss();
    setSheet({ ...sheet, isOpen: true });
  };
  // Runs for a dismissed sheet as well as after "Save" and "Remove", so each of these can bring up
  // the error.
  const close = () => setSheet({ isOpen: false, hasClosed: true });

  return (
    <>
      <CustomerAddressField {...customer} hasError={sheet.hasClosed} onPress={open} />
      <FormSheet visible={sheet.isOpen} height="85%" onDismiss={close}>
        <AddCustomerAddressBottomSheetContent
          customerAddress={customer.customerAddress}
          onAddressEdit={onAddressEdit}
          onBottomSheetClose={close}
        />
      </FormSheet>
    </>
  );
}

/**
 * Without onPress the row gets no label of its own.
 */
function CustomerAddressField({
  customerAddress: { name, phoneNumber, emailAddress, address, addressLine2, city, postcode },
  hasFullAddress,
  hasError = false,
  onPress,
}: CustomerProps & { hasError?: boolean; onPress?: () => void }) {
  // Drops empty parts, so a missing addressLine2 leaves no blank line.
  const lines = [phoneNumber, emailAddress, address, addressLine2, city, postcode].filter(Boolean);
  // A name without a full address asks for the address only. Without a name the whole customer is
  // asked for.
  const prompt = name ? ADD_BILLING_ADDRESS_LABEL : ADD_CUSTOMER_LABEL;
  // Screen readers read the label in place of the row's text, so it repeats all of that.
  const shown = [name, ...(hasFullAddress ? lines : [prompt])].filter(Boolean);
  // For the name "Zoë" without a full address, this joins the heading, "Zoë" and the billing
  // address prompt with commas.
  const label = [CUSTOMER_DETAILS_ACCESSABILITY_LABEL.CUSTOMER_DETAILS, ...shown].join(', ');
  // Follows the same split as the prompt, so the two ask for the same thing.
  const error = name ? ERROR_LABELS.MISSING_BILLING_ADDRESS : ERROR_LABELS.MISSING_CUSTOMER_DETAILS;

  return (
    <Section
      header={CUSTOMER_ADDRESS_SECTION_HEADER}
      error={hasError && !hasFullAddress ? error : undefined}
      testID="customer-address"
    >
      <IconInput
        iconName="person"
        showIcon={!name}
        onPress={onPress}
        accessibilityLabel={onPress && label}
      >
        {/* The blanks keep the lines apart when a screen reader joins them. */}
        <View style={styles.lines}>
          {name ? <Typography style={styles.name}>{`${name} `}</Typography> : null}
          {hasFullAddress ? (
            lines.map((line, index) => (
              <Typography key={index} use="bodySmall" style={styles.muted}>
                {`${line} `}
              </Typography>
            ))
          ) : (
            <Typography
              use={name ? 'bodySmall' : 'bodyRegular'}
              style={name ? styles.link : styles.muted}
            >
              {prompt}
            </Typography>
          )}
        </View>
      </IconInput>
    </Section>
  );
}

const styles = createTessalStyles(({ palette: { tessal } }) => ({
  lines: { flex: 1 },
  name: { color: tessal.tokenColorNavyBlue },
  muted: { color: tessal.tokenColorBlueGrey },
  link: { color: tessal.tokenColorSystemLinkBlue },
}));
