import { Icon, Typography } from '@bwk/kit';
import { createTessalStyles } from '@bwk/style';
import { useState } from 'react';
import { View } from 'react-native';
import { PopupMenu } from '@/components';
import { DemoBox } from '../DemoBox';

const vatOptions = ['0%', '5%', '20%'];

export function PopupMenuDemo() {
  const [vatIndex, setVatIndex] = useState(0);
  const vat = vatOptions[vatIndex]!;

  return (
    <DemoBox>
      <PopupMenu label="VAT" options={vatOptions} selectedValue={vat} onSelectOption={setVatIndex}>
        <View style={styles.trigger}>
          <Typography>Popup Menu Demo - VAT: {vat}</Typography>
          <Icon name="chevron-right" size={16} />
        </View>
      </PopupMenu>
    </DemoBox>
  );
}

const styles = createTessalStyles(() => ({
  trigger: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
}));
