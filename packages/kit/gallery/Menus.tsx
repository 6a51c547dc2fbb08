/*
 * Shows the navigation and disclosure parts of the kit: menu links, three kinds of accordion and
 * text links. The menu accordion is driven from here, with its open flag and its active entry
 * passed down as props and changed through callbacks. The basic accordion keeps its own open flag,
 * so it gets only content and a height. The links take a handler that does nothing, as only their
 * looks matter.
 */
import {
  BasicAccordion,
  ChecklistAccordion,
  MenuAccordion,
  MenuLink,
  TextLink,
  Typography,
} from '@bwk/kit';
import { palette } from '@bwk/style';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Sample } from './Sample';

/**
 * Lets the links be shown with a handler and without leaving the page.
 */
const nothing = () => {};

export function Menus() {
  // Starts open so that the entries are visible without a press.
  const [isOpen, setIsOpen] = useState(true);
  // Holds the label of the active entry, so labels must be unique within the list. With 'New'
  // stored, 'All jobs' and 'Booked' compare as inactive.
  const [active, setActive] = useState('New');

  // The 88 given to the basic accordions is the height of the open panel, chosen by hand, so it
  // has to be looked at again when the text or its padding changes.
  return (
    <>
      <Sample title="MenuLink: plain, active, done, disabled, long">
        <View>
          <MenuLink label="Company details" icon="storefront" onPress={nothing} />
          <MenuLink label="Reviews" icon="star" isActive onPress={nothing} />
          <MenuLink label="Insurance" icon="shield-check" hasStatusIcon onPress={nothing} />
          <MenuLink
            label="Accreditations"
            icon="medal"
            isDisabled
            hasStatusIcon
            onPress={nothing}
          />
          <MenuLink
            label="A label so long that it needs a second line on a small phone"
            icon="list"
            onPress={nothing}
          />
          <MenuLink
            label="A label so long that it is cut on a small phone, and on others too"
            icon="list"
            truncateText
            hasBottomBorder={false}
            onPress={nothing}
          />
        </View>
      </Sample>
      <Sample title="MenuAccordion">
        <MenuAccordion
          label="Jobs"
          icon="list"
          isOpen={isOpen}
          onPress={() => setIsOpen(!isOpen)}
          list={['All jobs', 'New', 'Booked'].map(label => ({
            label,
            isActive: label === active,
            // The new label makes the list be built again on the next render, which moves
            // `isActive` to the pressed entry.
            onPress: () => setActive(label),
          }))}
        />
      </Sample>
      <Sample title="BasicAccordion">
        <BasicAccordion primaryItem="Opening hours" subItemsName="5 days" height={88}>
          <Typography style={styles.content}>
            Monday to Friday, 8:00 to 17:00. On Saturdays by arrangement.
          </Typography>
        </BasicAccordion>
        <BasicAccordion primaryItem="Disabled" height={88} isDisabled />
      </Sample>
      <Sample title="ChecklistAccordion">
        <ChecklistAccordion
          primaryItem="Public liability insurance that covers all the work you do for homeowners"
          labelRight="1 of 2"
          errorMsg="Your certificate runs out in 12 days"
        >
          <Typography style={styles.content}>Upload your certificate</Typography>
        </ChecklistAccordion>
      </Sample>
      <Sample title="TextLink: regular, small, disabled, inverse">
        <TextLink label="Read our guidance" onPress={nothing} />
        <TextLink label="Read our guidance" variant="small" onPress={nothing} />
        <TextLink label="Read our guidance" isDisabled onPress={nothing} />
        <View style={styles.dark}>
          <TextLink label="Read our guidance" isInverse onPress={nothing} />
        </View>
      </Sample>
    </>
  );
}

/**
 * The content has no top padding because the basic accordion's header already leaves space under
 * its text. The dark box gives the inverse link a background to stand out from.
 */
const styles = StyleSheet.create({
  content: { padding: 16, paddingTop: 0 },
  dark: { padding: 16, backgroundColor: palette.tessal.tokenColorNavyBlue },
});
