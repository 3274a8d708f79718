/*
 * Checks when pictures are loaded, shown and released, for icons alone and for icons that share a
 * picture with other controls. The tests put controls on a common box on the stage, let loads
 * arrive with settle, let unused pictures expire with releaseTime, and then ask the loader what it
 * still holds. Bench, box and loader are shared by the tests, so a control left on the stage goes
 * on holding its picture in those that follow.
 */
import { expect, test } from 'vitest';
import { Box, Button, create, loader, type Picture, RichLabel, type Sprite, stage } from '#engine';
import { Image } from '#src/customUI/Image';
import { LoaderTask } from '#src/game/resource/loader/LoaderTask';
import { ScreenBench } from '#tests/ScreenBench';
import { EditorImg } from './EditorImg';
import { IconApe } from './IconApe';

const bench = new ScreenBench();
for (const name of ['sword', 'bow', 'axe', 'staff']) bench.files[`icon/${name}.png`] = '';
Object.assign(bench.files, {
  'ui/baseUI/icon_unknow.jpg': '',
  'icon/shared.png': '',
  'icon/slow.png': '',
  'ui/shop/a.png': '',
  'ui/shop/b.png': '',
});

const shop = stage.addChild(new Box());

/** Lets everything that is under way arrive. */
async function settle(): Promise<void> {
  // A load may take several asynchronous steps, each started by the one before, so a single turn
  // of the event loop could be too few.
  for (let i = 0; i < 5; i++) await new Promise((resolve) => setTimeout(resolve));
  bench.run(10);
}

/** The file name of what an image shows. */
function shown(image: Picture): string {
  // The greedy pattern cuts up to the last slash: "icon/sword.png" gives "sword.png". Without a
  // texture the result is empty.
  return image.texture?.label?.replace(/.*\//, '') ?? '';
}

/** Minutes after which the loader no longer holds a picture that nobody shows. */
function releaseTime(): void {
  bench.run(182_000);
}

test('an icon is loaded while it is shown, and given up later', async () => {
  const icon = create(IconApe, 'sword.png');
  await settle();
  // Off the stage checkLoadRes starts no load, so waiting brings nothing.
  expect(shown(icon)).toBe('');
  shop.addChild(icon);
  await settle();
  expect([shown(icon), icon.width, icon.height]).toEqual(['sword.png', 64, 32]);
  releaseTime();
  expect(loader.get('icon/sword.png')).not.toBeNull();
  icon.removeSelf();
  releaseTime();
  expect(loader.get('icon/sword.png')).toBeNull();
});

test('another id drops the old picture and its reference; a late answer is not shown', async () => {
  const icon = shop.addChild(create(IconApe, 'bow.png'));
  await settle();
  icon.resID = 'axe.png';
  // The setter clears the old picture at once, and this icon has no placeholder to put in its
  // place.
  expect(shown(icon)).toBe('');
  // The id changes again before axe.png can arrive; resLoaded drops an answer whose id is no
  // longer the current one.
  icon.resID = 'staff.png';
  await settle();
  expect(shown(icon)).toBe('staff.png');
  releaseTime();
  expect(loader.get('icon/bow.png')).toBeNull();
  icon.destroy();
});

test.each(['', '0', null, 'missing.png'])('id %j leaves the placeholder', async (id) => {
  LoaderTask.getTask('uiACBase').run('icon_unknow.jpg');
  await settle();
  const icon = shop.addChild(create(EditorImg));
  icon.size(90, 90);
  icon.resID = id;
  await settle();
  // The width stays 90 because EditorImg does not take the size of its picture.
  expect([shown(icon), icon.width]).toEqual(['icon_unknow.jpg', 90]);
  icon.destroy();
});

test('switching the kind while shown leaves no reference behind', async () => {
  const icon = shop.addChild(create(IconApe, 'sword.png'));
  await settle();
  // The setter gives up the reference under the old kind before it changes the kind. In the other
  // order, the later removal would look under the base UI and sword.png would stay held.
  icon.baseUI = true;
  icon.removeSelf();
  releaseTime();
  expect(loader.get('icon/sword.png')).toBeNull();
  icon.destroy();
});

test('images share a picture that is held as long as one of them shows it', async () => {
  const images = [create(Image, 'ui/shop/a.png'), create(Image, 'ui/shop/a.png')] as const;
  await settle();
  expect(loader.get('ui/shop/a.png')).toBeNull();
  for (const image of images) shop.addChild(image);
  await settle();
  expect(images.map(shown)).toEqual(['a.png', 'a.png']);
  images[0].removeSelf();
  releaseTime();
  expect(loader.get('ui/shop/a.png')).not.toBeNull();
  // The first image is already off the stage, so this change takes away the last user of a.png.
  images[1].skin = 'ui/shop/b.png';
  await settle();
  releaseTime();
  expect(loader.get('ui/shop/a.png')).toBeNull();
  shop.addChild(images[0]);
  await settle();
  expect(images.map(shown)).toEqual(['a.png', 'b.png']);
});

/** Controls of every kind that can show the picture of an icon, with the way to see what they show. */
const others: [string, () => Sprite, (control: Sprite) => Picture][] = [
  ['an image', () => create(Image, 'icon/shared.png'), (control) => control as Picture],
  [
    'a button',
    () => Object.assign(create(Button), { skin: 'icon/shared.png' }),
    (control) => control as Picture,
  ],
  [
    'a rich text',
    () => Object.assign(new RichLabel(), { innerHTML: "<img src='icon/shared.png'/>" }),
    (control) => (control as RichLabel).elements[0] as Picture,
  ],
];

test.each(others)('%s keeps the picture that an icon has given up', async (_name, make, of) => {
  // Compares the texture objects, not the names: a control that still draws a texture which the
  // loader has dropped or replaced counts as false.
  const isDrawn = () => loader.get('icon/shared.png') === of(control).texture;
  const control = shop.addChild(make());
  const icon = shop.addChild(create(IconApe, 'shared.png'));
  // The icon leaves while the load is still under way, which must not take the picture from the
  // control that waits for it too.
  icon.removeSelf();
  await settle();
  expect([shown(of(control)), isDrawn()]).toEqual(['shared.png', true]);
  shop.addChild(icon);
  await settle();
  icon.removeSelf();
  releaseTime();
  expect(isDrawn()).toBe(true);

  control.removeSelf();
  // With the control gone, one more showing of the icon must leave no reference over, or the
  // picture would not be released below.
  shop.addChild(icon);
  icon.removeSelf();
  releaseTime();
  expect(loader.get('icon/shared.png')).toBeNull();
  shop.addChild(control);
  await settle();
  expect(isDrawn()).toBe(true);
  control.destroy();
});

test('a held icon shows without a frame of the placeholder', async () => {
  const first = shop.addChild(create(IconApe, 'sword.png'));
  await settle();
  const second = shop.addChild(create(EditorImg, 'sword.png'));
  // No settle comes before this: checkLoadRes finds the picture held and sets it in the same call.
  // Otherwise EditorImg would begin with its placeholder.
  expect(shown(second)).toBe('sword.png');
  first.destroy();
  releaseTime();
  // The second icon took a reference of its own on the quick path, so the picture outlives the
  // first.
  expect(loader.get('icon/sword.png')).not.toBeNull();
  second.destroy();
});

test('a picture that was held at its first use is never released', async () => {
  LoaderTask.getTask('uiACBase').run('icon_unknow.jpg');
  await settle();
  const image = shop.addChild(create(Image, 'ui/baseUI/icon_unknow.jpg'));
  expect(shown(image)).toBe('icon_unknow.jpg');
  image.removeSelf();
  releaseTime();
  expect(loader.get('ui/baseUI/icon_unknow.jpg')).not.toBeNull();
});
