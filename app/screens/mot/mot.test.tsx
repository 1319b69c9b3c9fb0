import { render, screen } from '@testing-library/react-native';

import { VehicleTable } from './MotReport';
import { MotSingleReportScreen } from './MotSingleReportScreen';

const valuesShown = () => screen.getAllByTestId('value').map(({ props }) => String(props.children));

test('what nobody knows reads "-" in a fresh look-up and nothing in a saved one', () => {
  const { rerender } = render(<VehicleTable look="found" vehicle={{ engineCapacity: null }} />);
  const found = valuesShown();
  expect(found).toHaveLength(15);
  expect(found.filter(value => value !== '-')).toEqual(['- CC', 'No', '', '- kg']);
  rerender(<VehicleTable look="saved" vehicle={{}} />);
  expect(valuesShown().filter(Boolean)).toEqual([' CC', '-', '-', 'No', ' kg']);
});

test('a saved look-up without the day of its MOT shows how the MOT stood', () => {
  const item = { registrationNumber: 'AB12CDE', motStatus: 'Not valid', taxStatus: 'Untaxed' };
  render(<MotSingleReportScreen route={{ params: { item } }} />);
  screen.getByText('MOT & TAX (AB12CDE)');
  screen.getByText('Mot Due: Not valid');
  screen.getByText('Tax Due: -');
  expect(screen.getAllByText('Untaxed')).toHaveLength(2);
});
