import { act, fireEvent, render, screen } from '@testing-library/react-native';
import type { SortableGridProps } from 'react-native-sortables';
import { idsOf } from '../rules/lists';
import { SortableRows } from './SortableRows';

type Row = { id: string };
let mockGrid: SortableGridProps<Row>;

jest.mock('react-native-sortables', () => ({
  Grid(props: typeof mockGrid) {
    mockGrid = props;
    return props.renderItem({ item: props.data[0]! } as never);
  },
}));

it('gives the library no other rows during a drag, as it would undo the drag', async () => {
  const records = Array.from({ length: 200 }, (_, index) => ({ id: `${index}` }));
  const onReorder = jest.fn();
  await render(
    <SortableRows
      records={records}
      onReorder={onReorder}
      renderThumbnail={() => null}
      renderTexts={() => null}
      rowTestID="row"
    />,
  );
  const built = mockGrid.data;
  expect(built.length).toBeLessThan(100);

  await act(() => mockGrid.onDragStart!({} as never));
  await fireEvent.scroll(screen.root!, {
    nativeEvent: { contentOffset: { y: 3000 } },
  });
  expect(mockGrid.data).toEqual(built);

  const dropped = [...built.slice(1), built[0]!];
  await act(() => mockGrid.onDragEnd!({ data: dropped } as never));
  expect(idsOf(onReorder.mock.lastCall![0])).toEqual(
    idsOf([...dropped, ...records.slice(built.length)]),
  );
  expect(mockGrid.data.length).toBeGreaterThan(built.length);
});
