import { classes } from '../core/ClassRegistry';
import { BmpFontLabel } from '../display/BmpFontLabel';
import { Box } from '../display/Box';
import { Label } from '../display/Label';
import { Picture } from '../display/Picture';
import { RichLabel } from '../display/RichLabel';
import { Sprite } from '../display/Sprite';
import { TextInput } from '../display/TextInput';
import { Button } from '../ui/Button';
import { CheckBox } from '../ui/CheckBox';
import { HBox } from '../ui/HBox';
import { List } from '../ui/List';
import { Panel } from '../ui/Panel';
import { ProgressBar } from '../ui/ProgressBar';
import { Slider } from '../ui/Slider';
import { Tab } from '../ui/Tab';
import { VBox } from '../ui/VBox';
import { View } from './View';

/** The classes behind the stock builders. The program may put its own in their places. */
const stock = {
  Sprite,
  Box,
  Image: Picture,
  Label,
  BmpFontLabel,
  RichLabel,
  TextInput,
  Button,
  CheckBox,
  Tab,
  List,
  Panel,
  HBox,
  VBox,
  Slider,
  ProgressBar,
  View,
};

for (const [name, type] of Object.entries(stock)) classes.register(name, type);
