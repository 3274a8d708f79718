/**
 * The text of a small skeleton file. One bone turns by 90 degrees in each animation, whose length is
 * given in seconds; what it carries can be seen in the first half.
 */
export function skeletonFile(clips: Record<string, number>): string {
  const armature = {
    name: 'figure',
    bone: [{ name: 'root' }],
    slot: [{ name: 'part', parent: 'root' }],
    skin: [{ slot: [{ name: 'part', display: [{ name: 'part' }] }] }],
    animation: Object.entries(clips).map(([name, seconds]) => animation(name, seconds * 20)),
  };
  return JSON.stringify({
    skeleton: { version: '5.5', frameRate: 20, armature: [armature] },
    atlas: { imagePath: 'x.png', SubTexture: [{ name: 'part', x: 0, y: 0, width: 4, height: 4 }] },
  });
}

function animation(name: string, duration: number): object {
  const rotateFrame = [
    { duration, tweenEasing: 0, rotate: 0 },
    { duration: 0, rotate: 90 },
  ];
  const displayFrame = [
    { duration: duration / 2, value: 0 },
    { duration: duration / 2, value: -1 },
  ];
  return {
    name,
    duration,
    bone: [{ name: 'root', rotateFrame }],
    slot: [{ name: 'part', displayFrame }],
  };
}
