import { act, fireEvent, render, screen } from '@testing-library/react-native';
import type { SortableGridProps } from 'react-native-sortables';
import { idsOf } from '../rules/lists';
import { SortableRows } from './SortableRows';

type Row = { id: string };
let mockGrid: SortableGridProps<Row>;

jest.mock('react-native-sortables', () => ({
  Grid(props: typeof mockGrid) {
    const { View } = require('react-native');
    mockGrid = props;
    const ends = [props.data[0]!, props.data.at(-1)!];
    return ends.map(item => <View key={item.id}>{props.renderItem({ item } as never)}</View>);
  },
}));

const records = Array.from({ length: 200 }, (_, index) => ({ id: `${index}` }));
const onReorder = jest.fn();

const drawRows = () =>
  render(
    <SortableRows
      records={records}
      onReorder={onReorder}
      renderThumbnail={() => null}
      renderTexts={() => null}
      rowTestID="row"
    />,
  );

it('draws further rows during a drag, and a row that is dropped then stays where it is', async () => {
  await drawRows();
  const drawn = idsOf(mockGrid.data);
  expect(drawn.length).toBeLessThan(100);

  const dragged = [...drawn.slice(1), drawn[0]!];
  await act(() => mockGrid.onDragStart!({ indexToKey: drawn } as never));
  await act(() => mockGrid.onOrderChange!({ indexToKey: dragged } as never));
  await fireEvent.scroll(screen.root!, {
    nativeEvent: { contentOffset: { y: 3000 } },
  });
  expect(mockGrid.data.length).toBeGreaterThan(drawn.length);

  await act(() => mockGrid.onDragEnd!({ indexToKey: idsOf(mockGrid.data) } as never));
  expect(onReorder.mock.lastCall![0]).toEqual([...dragged, ...idsOf(records.slice(drawn.length))]);
});

it('moves a row by the actions of a screen reader', async () => {
  await drawRows();
  const choose = (actionName: string, row = 0) =>
    fireEvent(screen.getAllByTestId('row').at(row)!, 'accessibilityAction', {
      nativeEvent: { actionName },
    });
  await choose('down');
  expect(onReorder.mock.lastCall![0].slice(0, 3)).toEqual(['1', '0', '2']);

  onReorder.mockClear();
  await choose('up');
  expect(onReorder).not.toHaveBeenCalled();

  // Past the last row that is drawn it would be gone, and the focus with it.
  const drawn = mockGrid.data.length;
  await choose('down', -1);
  expect(mockGrid.data.length).toBeGreaterThan(drawn);
});
