/*
 * Lays out the text inputs of the kit in their empty, filled, failing, disabled and sensitive
 * states. Most samples get a fixed `value` and no change handler, since they exist to be looked
 * at. Only the e-mail and phone fields are wired to state, which makes them the ones to type in
 * when checking how a value travels out through `onChange` and back in through `value`.
 */
import { EmailInput, InputField, PhoneInput, TextArea } from '@bwk/kit';
import { useState } from 'react';
import { Sample } from './Sample';

export function Fields() {
  // Starts empty so that the placeholder is what the sample has to show first.
  const [email, setEmail] = useState('');
  // The phone sample's `validate` accepts a 0 followed by exactly ten digits, eleven characters in
  // all. The pattern is anchored at both ends, so a space or a leading +44 fails.
  const [phone, setPhone] = useState('');

  return (
    <>
      <Sample title="TextArea">
        <TextArea label="Business name" placeholder="Business name" />
        <TextArea label="Business name" value="Aire Valley Plumbing" />
        <TextArea label="Business name" value="Aire Valley Plumbing" error="That name is taken" />
        <TextArea label="Business name" value="Aire Valley Plumbing" isDisabled />
        <TextArea label="Password" value="secret words" isSensitive />
        <TextArea
          label="Notes"
          placeholder="Add your notes"
          multiline
          containerStyle={{ height: 120 }}
          inputStyle={{ height: 118 }}
        />
        <TextArea hideLabel placeholder="Without a label" />
      </Sample>
      <Sample title="InputField">
        <InputField
          label="Postcode"
          placeholder="Postcode"
          hintMessage="Where most of your work is"
        />
        <InputField label="Postcode" value="LS1 4AP" leftIcon="map-pin" showLeftIconOnBlur />
        <InputField
          label="Postcode"
          placeholder="Search"
          rightIcon="magnifying-glass"
          showRightIconOnBlur
        />
        <InputField
          label="Postcode"
          value="LS1"
          error="Not a whole postcode"
          hintMessage="For example LS1 4AP"
        />
        <InputField label="Postcode" value="LS1 4AP" isDisabled />
        <InputField label="PIN" value="4711" isSensitive />
      </Sample>
      <Sample title="EmailInput and PhoneInput">
        <EmailInput label="Email" placeholder="Email" value={email} onChange={setEmail} />
        <PhoneInput
          label="Phone"
          placeholder="Phone"
          value={phone}
          onChange={setPhone}
          validate={text => /^0\d{10}$/.test(text)}
          validateOnBlur={false}
        />
      </Sample>
    </>
  );
}
