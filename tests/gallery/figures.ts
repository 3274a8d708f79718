import { Box, create, Label, loader, Skeleton, SkeletonTemplate, stage, Tab } from '#engine';
import cast from '../../resources/art/figures.tsv?raw';

const ids = cast
  .trim()
  .split('\n')
  .slice(1)
  .map((row) => row.split('\t')[0]!);

const columns = 6;
const moments = 10;

/** A figure that plays as soon as its template is there. */
class Figure extends Skeleton {
  private readonly loading: SkeletonTemplate;

  constructor(id: string) {
    super();
    this.loading = new SkeletonTemplate(`avatar/${id}/${id}.sk`);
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
  tabs.labels = names;
  tabs.pos(10, 10);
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

/** Shows the cast, or with "?id" in the address one figure; tests reach it as `window.gallery`. */
async function start(): Promise<Box> {
  loader.basePath = '/';
  await stage.start(document.body, { background: '#6f7d6a' });
  const id = location.search.slice(1);
  return stage.addChild(await (id ? showStrips(id) : showCast()));
}

Object.assign(window, { gallery: start() });
