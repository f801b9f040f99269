export { OutcomesScreen as default } from '../../screens/outcomes/OutcomesScreen';
