import {
  Button,
  Checkbox,
  CheckboxItem,
  createSliderIntegerRange,
  DocStatusType,
  DocumentStatus,
  Dropdown,
  DropdownSearch,
  IconLabel,
  Slider,
  ToggleSwitch,
  Typography,
  useDropdownSearchState,
} from '@bwk/kit';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Sample } from './Sample';

const trades = [
  'Bathroom fitter',
  'Builder',
  'Carpenter',
  'Electrician',
  'Gardener',
  'Handyperson',
  'Joiner',
  'Landscaper',
  'Locksmith',
  'Painter',
  'Plasterer',
  'Plumber',
  'Roofer',
  'Tiler',
  'Window cleaner',
];
const budgets = createSliderIntegerRange(50, 500);

export function Choices() {
  const [isOn, setIsOn] = useState(false);
  const [budget, setBudget] = useState(200);

  return (
    <>
      <Sample title="Checkbox">
        <View style={styles.row}>
          <Checkbox accessibilityLabel="Tick" isChecked={isOn} onPress={() => setIsOn(!isOn)} />
          <Checkbox isChecked />
          <Checkbox disabled />
          <Checkbox disabled isChecked />
        </View>
      </Sample>
      <Sample title="CheckboxItem">
        <CheckboxItem label="Boiler repairs" isChecked={isOn} onPress={() => setIsOn(!isOn)} />
        <CheckboxItem
          label="Gas safety checks, with a name so long that it needs a second line on a phone"
          isChecked
          iconRightId="chevron-right"
        />
        <CheckboxItem
          label="Radiators"
          disabled
          isChecked
          warningText="Choose at least one area first"
        />
        <CheckboxItem
          label="Add your logo"
          iconLeftId="check-circle-fill"
          isChecked={isOn}
          onPress={() => setIsOn(!isOn)}
          warningText="Homeowners look for it"
        />
      </Sample>
      <Sample title="ToggleSwitch">
        <View style={styles.row}>
          <ToggleSwitch
            isChecked={isOn}
            onToggle={() => setIsOn(!isOn)}
            accessibilityLabel="Push sound"
          />
          <ToggleSwitch isChecked={false} isDisabled />
          <ToggleSwitch isChecked isDisabled />
        </View>
      </Sample>
      <Sample title="Slider">
        <Typography use="bodyMedium">£{budget} a month</Typography>
        <Slider
          minimumValue={50}
          maximumValue={500}
          steps={budgets}
          value={budget}
          onChange={setBudget}
          tapToSeek
          accessibilityName="Monthly budget"
        />
      </Sample>
      <Sample title="Dropdown">
        <TradePicker />
        <SearchableTradePicker />
      </Sample>
      <Sample title="DocumentStatus">
        {Object.values(DocStatusType).map(status => (
          <View key={status} style={styles.row}>
            <DocumentStatus documentStatus={status} />
          </View>
        ))}
        <View style={styles.row}>
          <DocumentStatus
            documentStatus={DocStatusType.EXPIRED}
            labelOverride="Expired **3 days ago**"
          />
        </View>
      </Sample>
      <Sample title="IconLabel">
        <IconLabel icon="map-pin" label="Works in **Leeds** and Wakefield" />
        <IconLabel icon="map-pin" isDisabled label="Disabled" />
      </Sample>
    </>
  );
}

function TradePicker() {
  const [isPresented, setIsPresented] = useState(false);
  const [trade, setTrade] = useState<string | null>('Builder');
  return (
    <Dropdown
      presented={isPresented}
      onChangePresented={setIsPresented}
      options={trades}
      value={trade}
      onChange={setTrade}
      keyGetter={name => name}
      displayGetter={name => name}
      renderTrigger={() => (
        <Button
          variant="outlineMuted"
          label={trade ?? 'Choose a trade'}
          onPress={() => setIsPresented(true)}
        />
      )}
    />
  );
}

function SearchableTradePicker() {
  const [isPresented, setIsPresented] = useState(false);
  const [trade, setTrade] = useState<string | null>(null);
  const [search, setSearch, searchRef] = useDropdownSearchState();
  const [renderHeader] = useState(() => () => (
    <DropdownSearch onChange={setSearch} inputSearchRef={searchRef} autoFocus />
  ));
  return (
    <Dropdown
      isDetached
      snapPoints={['50%', '90%']}
      presented={isPresented}
      onChangePresented={setIsPresented}
      options={trades.filter(name => name.toLowerCase().includes(search.toLowerCase()))}
      value={trade}
      onChange={setTrade}
      keyGetter={name => name}
      displayGetter={name => name}
      renderHeader={renderHeader}
      renderTrigger={() => (
        <Button
          variant="outlineMuted"
          iconStart="magnifying-glass"
          label={trade ?? 'Search for a trade'}
          onPress={() => setIsPresented(true)}
        />
      )}
    />
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 24, alignItems: 'center' },
});
