/*
 * Plays two accounts through the floors on one server and prints how far they get. Each sets a
 * team and sends its strongest living member against one foe after another. The run of an account
 * ends when nobody is left alive, when a floor does not advance, or after more than 400 fights.
 */
import teams from './sandbox/features/adventureTeams';
import land from './sandbox/features/dreamland';
import places from './sandbox/features/dreamPlaces';
import battles from './sandbox/features/battles';
import { foesOf, dreams } from './sandbox/players/dreams';
import { heroesOf, templates } from './sandbox/players/heroes';
import { idOf } from './sandbox/players/people';
import { powerOf } from './sandbox/players/strength';
import { Sandbox } from './sandbox/Sandbox';
import { Guest } from './sandbox/testing/Guest';
import { membersOf, lifeOf } from './sandbox/players/adventureTeams';
import { everybody, powerOf as pp } from './sandbox/players/people';
const server = new Sandbox();
for (const f of [teams, land, places, battles]) server.add(f);
const powers = everybody(server).map(p=>Math.round(pp(p)));
console.log('residents', powers.sort((a,b)=>a-b).filter((_,i)=>i%10===0).join(' '));
for (const name of ['rich','t1']) {
  const guest = new Guest(server, name);
  const p = guest.player;
  const best = heroesOf(p).sort((a,b)=>powerOf(p,b)-powerOf(p,a));
  const signs = new Set(), team: any[] = [];
  // Heroes come strongest first, so of those with the same 英雄标识 the strongest is taken, up to five
  // in all.
  for (const h of best) { const s = templates.get(h.cardid)!.英雄标识; if (!signs.has(s) && team.length<5) { signs.add(s); team.push(h);} }
  console.log(name, team.map(h=>`${h.cardid}:L${h.lev}:${Math.round(powerOf(p,h))}`).join(' '));
  guest.ask('7.4','pbSetFullDataFormation',{formationtype:2,setinfos:team.map((h,i)=>({playeronlyid:idOf(p),cardonlyid:h.cardonlyid,cardpos:i}))});
  console.log(guest.heard.map(([c,b]:any)=>c+':'+(b.code??'')).join(' '));
  const dream = () => dreams.of(p);
  let fights = 0;
  out: for (;;) {
    for (const foe of foesOf(dream())) {
      // Only a stored 0 ends this loop; a foe without an entry is still fought.
      while (dream().foes.get(foe) !== 0) {
        // Life weighs the power: 0.5 of 1000 counts 500 and stands behind 1 of 600.
        const alive = membersOf(p,2).map(m=>({m, l: lifeOf(p,2,m)*powerOf(p,m.hero)})).filter(x=>x.l>0).sort((a,b)=>b.l-a.l);
        if (!alive.length) break out;
        guest.ask('9.26','stFdlQueryBattle',{cardOnlyId: alive[0]!.m.hero.cardonlyid, monsterId: foe});
        fights++;
        guest.ask('7.12','pbQueryFightResult',{});
        if (fights>400) break out;
      }
    }
    console.log('floor',dream().done+1,'fights',fights, membersOf(p,2).map(m=>lifeOf(p,2,m).toFixed(2)).join(' '));
    const d = dream().done;
    guest.ask('9.33');
    // The same count as before the request means that no further floor was reached, and going on
    // would repeat forever.
    if (dream().done===d) { console.log(JSON.stringify(guest.heard)); break; }
  }
  console.log('end', dream().done, fights);
}
process.exit(0);
