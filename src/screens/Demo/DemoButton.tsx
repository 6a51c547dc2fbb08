import { Button, type ButtonProps } from '@bwk/kit';

export const DemoButton = (props: Pick<ButtonProps, 'label' | 'onPress' | 'isDisabled'>) => (
  <Button variant="secondary" block {...props} />
);
