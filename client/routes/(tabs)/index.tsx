export { HomeJoinScreen as default } from '../../screens/home/HomeJoinScreen';
