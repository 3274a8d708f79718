import {
  Box,
  button,
  create,
  Label,
  loader,
  Picture,
  type PointerInfo,
  Skeleton,
  SkeletonTemplate,
  stage,
  Tab,
} from '#engine';
import { skins } from '#src/gamePlay/ui/kit/skins';

/** Buildings of the town with the effect that stands on each. */
const houses = ['arena', 'clan', 'combine', 'summon', 'rift', 'mythshop', 'fate', 'wishing'];

const lights = ['kaishizhandou', '1001', '1004', '1006', '1008', '1017', '10030', '20000502'];

const lists = import.meta.glob<string>('/resources/**/{figures,bosses,battleEffects}.tsv', {
  query: '?raw',
  import: 'default',
  eager: true,
});

/** The cells of all rows in the lists of a name. */
const rowsOf = (name: string) =>
  Object.entries(lists)
    .filter(([file]) => file.endsWith(`/${name}.tsv`))
    .flatMap(([, list]) => list.trim().split('\n').slice(1))
    .map((row) => row.split('\t'));

const ids = [...rowsOf('figures'), ...rowsOf('bosses')].map(([id]) => id!);

const columns = 6;
const moments = 10;

/** A figure that plays as soon as its template is there. */
class Figure extends Skeleton {
  private readonly loading: SkeletonTemplate;

  constructor(id: string, type = 'avatar') {
    super();
    this.loading = new SkeletonTemplate(`${type}/${id}/${id}.sk`);
  }

  async load(): Promise<this> {
    await new Promise<void>((resolve) => {
      this.loading.on('complete', null, resolve);
      this.loading.load();
    });
    this.init(this.loading);
    return this;
  }
}

function load(path: string, type: 'font' | 'atlas'): Promise<unknown> {
  return new Promise((loaded) => loader.load(path, { type }, loaded));
}

function writing(text: string, x: number, y: number): Label {
  const label = new Label();
  label.fontSize = 18;
  label.color = '#fbefd2';
  label.text = text;
  label.pos(x, y);
  return label;
}

/** Every figure of the cast in the animation that the buttons choose. */
async function showCast(): Promise<Box> {
  const box = new Box();
  const figures = await Promise.all(
    ids.map(async (id, index) => {
      const figure = await new Figure(id).load();
      const x = 62 + (index % columns) * 125;
      const y = 290 + Math.floor(index / columns) * 205;
      box.addChild(figure).scale(0.5).pos(x, y);
      return figure;
    }),
  );
  const names = figures[0]!.template!.animations.map((clip) => clip.name);
  const tabs = create(Tab);
  tabs.item = button({
    ...skins.tab,
    looks: 2,
    width: 80,
    labelSize: 20,
    selectedLabelColor: '#4a2d1b',
  });
  tabs.labels = names;
  tabs.pos(4, 6);
  tabs.selectHandler = (index) => {
    for (const figure of figures) figure.play(names[index]!, true);
  };
  box.addChild(tabs).selectedIndex = 0;
  return box;
}

/** One figure: each animation as a strip of still pictures. */
async function showStrips(id: string): Promise<Box> {
  const box = new Box();
  const first = await new Figure(id).load();
  const clips = first.template!.animations;
  for (const [row, clip] of clips.entries()) {
    const y = 130 + row * 125;
    box.addChild(writing(`${clip.name} ${clip.length} ms`, 4, y - 120));
    for (let moment = 0; moment < moments; moment++) {
      const figure = new Skeleton();
      figure.init(first.template!);
      box
        .addChild(figure)
        .scale(0.34)
        .pos(36 + moment * 75, y);
      figure.play(clip.name, false, (clip.length * moment) / (moments - 1));
      figure.pause();
    }
  }
  return box;
}

/** The effects on the houses of the town, and one of those who walk there. */
async function showTown(): Promise<Box> {
  const box = new Box();
  for (const [index, name] of houses.entries()) {
    const house = box.addChild(new Picture());
    house.skin = `ui/zhujieperson/town_${name}.png`;
    house.on('loaded', house, function (this: Picture) {
      this.pos(190 + (index % 2) * 370 - this.width / 2, 330 + (index >> 1) * 320 - this.height);
    });
    const effect = await new Figure(`${80001 + index}`, 'effect').load();
    box.addChild(effect).pos(190 + (index % 2) * 370, 314 + (index >> 1) * 320);
    effect.play('texiao', true);
  }
  const walker = await new Figure('91204', 'effect').load();
  box.addChild(walker).scale(0.6).pos(375, 1300);
  walker.play('run', true);
  return box;
}

/** The lights that screens play. */
async function showLights(): Promise<Box> {
  const box = new Box();
  for (const [index, id] of lights.entries()) {
    const light = await new Figure(id, 'effect').load();
    box.addChild(light).pos(190 + (index % 2) * 370, 170 + (index >> 1) * 330);
    light.play('texiao', true);
  }
  return box;
}

/** Where each part of a skill happens on its figure, and how large it is shown there. */
const parts: Record<string, { scale: number; y: number; behind?: boolean }> = {
  hit: { scale: 0.4, y: -130 },
  flight: { scale: 0.4, y: -130 },
  cast: { scale: 0.4, y: 0, behind: true },
  help: { scale: 0.4, y: 0 },
  column: { scale: 0.24, y: 0, behind: true },
  field: { scale: 0.24, y: 0, behind: true },
  eruption: { scale: 0.4, y: 0, behind: true },
  fall: { scale: 0.3, y: 0, behind: true },
  status: { scale: 0.4, y: 0 },
};

const rowHeight = 170;

/** The battles' effects of one part, each as a strip of still pictures; the wheel turns the pages. */
async function showBattle(part: string): Promise<Box> {
  const box = new Box();
  const { scale, y, behind } = parts[part]!;
  const width = stage.width / moments;
  const figure = await new Figure('1202').load();
  const rows = rowsOf('battleEffects').filter((row) => row[1] === part);
  for (const [index, [id, , ...looks]] of rows.entries()) {
    const effect = await new Figure(id!, 'effect').load();
    const { length } = effect.template!.animations[0]!;
    const foot = (index + 1) * rowHeight - 16;
    for (let moment = 0; moment < moments; moment++) {
      const standing = new Skeleton();
      standing.init(figure.template!);
      const shown = new Skeleton();
      shown.init(effect.template!);
      const x = (moment + 0.5) * width;
      standing.scale(scale).pos(x, foot);
      shown.scale(scale).pos(x, foot + y * scale);
      for (const one of behind ? [shown, standing] : [standing, shown]) box.addChild(one);
      standing.play('idle', false);
      standing.pause();
      shown.play('texiao', false, (length * (moment + 0.5)) / moments);
      shown.pause();
    }
    box.addChild(
      writing(`${id} ${looks.join(' ')} ${Math.round(length)} ms`, 4, foot + 14 - rowHeight),
    );
  }
  stage.on('wheel', box, ({ delta }: PointerInfo) => {
    box.y += delta * rowHeight;
  });
  return box;
}

/**
 * Shows the cast, with "?town" the town's effects, with "?lights" those of screens, with "?hit", "?cast"
 * and the like those of battles, with "?id" one figure; tests reach it as `window.gallery`.
 */
async function start(): Promise<Box> {
  loader.basePath = '/';
  await stage.start(document.body, { background: '#6f7d6a' });
  await load('font/SIMKAI.ttf', 'font');
  await load('res/atlas/ui/baseUI.json', 'atlas');
  const choice = location.search.slice(1);
  if (choice === 'town') return stage.addChild(await showTown());
  if (choice === 'lights') return stage.addChild(await showLights());
  if (choice in parts) return stage.addChild(await showBattle(choice));
  return stage.addChild(await (choice ? showStrips(choice) : showCast()));
}

Object.assign(window, { gallery: start() });
