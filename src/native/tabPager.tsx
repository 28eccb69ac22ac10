export {
  createMaterialTopTabNavigator as createTabPager,
  useTabAnimation,
} from '@react-navigation/material-top-tabs';
